#pragma once

#include "CalendarEventData.h"
#include "DelayedActionCollector.h"

#include <QMap>

class TopicClass;

/// One topic of the theory lessons, and how often the student has been there.
class TopicItem : public DelayedActionCollector
{
    Q_OBJECT

public:
    TopicItem(const pugi::xml_node &element, TopicClass *owner);

    QString licenseClass() const { return m_licenseClass; }
    QString topicId() const { return m_topicId; }
    double lessonCount() const { return m_lessonCount; }
    /// Adds lessons that the student has attended.
    void addLessonCount(double count);
    /// In the language that the student reads best; the id of a topic without a name.
    QString name() const;
    const CalendarEvents &upcomingTheoreticalLessons() const { return m_upcomingTheoreticalLessons; }

    /// The student marks it as attended, for applySelection() to count.
    bool selected() const { return m_selected; }
    void setSelected(bool selected) { m_selected = selected; }
    /// Counts the mark or not, and takes it away.
    void applySelection(bool apply);

    /// Shows what the service does not know yet.
    void setLessonCount(double count);

private:
    QString m_licenseClass;
    QString m_topicId;
    double m_lessonCount;
    QMap<QString, QString> m_names;
    CalendarEvents m_upcomingTheoreticalLessons;
    bool m_selected = false;
};

/// The theory topics of one licence class, or those that all classes have in common.
class TopicClass : public DelayedActionCollector
{
    Q_OBJECT

public:
    /// Stands for the topics of all classes.
    static constexpr QLatin1String Basic{"G"};

    explicit TopicClass(const pugi::xml_node &element);

    QString licenseClass() const { return m_licenseClass; }
    const QList<std::shared_ptr<TopicItem>> &topicItemList() const { return m_topicItemList; }
    double lessonCount() const;
    /// 0 while the school does not tell.
    double mandatoryLessonCount() const;
    /// Whole percent, at most 100.
    int percentage() const;

private:
    QString m_licenseClass;
    QList<std::shared_ptr<TopicItem>> m_topicItemList;
};
