#pragma once

#include <QList>

#include "DelayedActionCollector.h"
#include "Translations.h"

/// A practical package as the menu offers it.
struct PracticalPackageInfo
{
    double id;
    QString text;
    /// NaN without a picture.
    double pictureId;
    /// Reached so far; NaN before the first time.
    double points;
    double maximumPoints;

    bool isPlayed() const { return !qIsNaN(points); }
    bool isComplete() const { return points >= maximumPoints; }
};

/// Packages under one heading.
struct PracticalPackageGroup
{
    QString id;
    QString text;
    QList<PracticalPackageInfo> packages;

    qsizetype countPlayed() const;
};

/// The practical packages that there are, by group.
class PracticalPackageOverviewContainer : public DelayedActionCollector
{
    Q_OBJECT

public:
    using DelayedActionCollector::DelayedActionCollector;

    /// Throws for anything that an overview does not have; it is empty then.
    void loadPracticalPackageOverviewDataFromXML(const pugi::xml_node &overview);
    void cleanup();

    /// Those that the student may open, in the active language. A school may hold groups back until it allows
    /// them; one with results stays open.
    QList<PracticalPackageGroup> groups() const;

private:
    QList<PracticalPackageGroup> m_groups;
    Translations m_groupTexts;
    Translations m_packageTexts;
    Translations m_mediaItems;
};
