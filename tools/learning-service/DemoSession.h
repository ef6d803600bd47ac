#pragma once

#include "AirMediaCache.h"
#include "LearningService.h"
#include "QuickFolder.h"
#include "StringTableCache.h"
#include "StringTableSymbols.h"

/// A demo student logged in, as the program does it: for whoever shows or tests single screens. Application
/// storage and the service's data stand in a folder that goes with the session.
class DemoSession
{
public:
    /// Returns on the start screen, or where the student chooses a product. Without a login it is the student
    /// who has learnt for weeks.
    explicit DemoSession(const QString &login = {});
    ~DemoSession();

    /// Answers the requests of this session.
    LearningService &service() { return m_service; }

private:
    QuickFolder m_folder;
    StringTableCache m_texts{StringTableSymbols(), false};
    StringTableCache m_editionTexts{MeridanSymbols(), true};
    AirMediaCache m_media;
    LearningService m_service{m_folder.filePath(QStringLiteral("service"))};
};
