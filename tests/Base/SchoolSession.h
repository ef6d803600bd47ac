#pragma once

#include "DateUtil.h"
#include "FrameClock.h"
#include "RecordingScreen.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "Student.h"
#include "TestApplication.h"
#include "TestDataCache.h"
#include "TestDataProvider.h"
#include "TestStorage.h"
#include "TestXml.h"

/// A student of a driving school, whose service answers as the test tells it. The clock stands still.
class SchoolSession
{
public:
    SchoolSession()
    {
        FrameClock::instance().setManual(true);
        DateUtil::setClock([this] { return now; });
        TestDataCache::install();
        logIn(1);
    }
    ~SchoolSession()
    {
        SessionData::reset(false);
        DateUtil::setClock({});
    }

    /// Ends the session before. What it has not sent stays on the device.
    void logIn(int accountId)
    {
        service = new TestDataProvider;
        RequestManager::instance().setDataProvider(service);
        SessionData::reset(false);
        SessionData::student().loadFromXML(
            TestXml("<StudentData AccountId='" + QByteArray::number(accountId) + "' QMV='1'/>"));
        QCoreApplication::processEvents();
    }

    /// The last request; null while none is under way.
    QString sent() const { return service->isBusy ? service->documents.last() : QString(); }
    void answer(const QByteArray &elements)
    {
        service->answer("<ResultList DataFileTimestamp='t0'>" + elements + "</ResultList>");
    }

    QDateTime now{QDate(2026, 3, 20), QTime(10, 0)};
    TestDataProvider *service = nullptr;
    TestStorage storage;
    RecordingScreen screen;
    TestApplication application;
};
