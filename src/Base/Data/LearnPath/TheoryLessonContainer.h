#pragma once

#include <QDateTime>
#include <QHash>

#include <memory>

#include <pugixml.hpp>

#include "BaseNodeData.h"
#include "DelayedActionCollector.h"

/// The root of the selection: open, it stands for the student's own choice of lessons.
class TheoryLessonList : public BaseNodeData
{
public:
    TheoryLessonList();
    QString text() const override;
};

/// A theory lesson that the student may choose for the guided learning path.
class TheoryLesson : public BaseNodeData
{
public:
    TheoryLesson(const pugi::xml_node &element, INodeData *parent);
    QString text() const override;
    double id() const { return m_id; }

private:
    double m_id;
    QString m_name;
    QString m_licenseClass;
};

/// The theory lessons in the account's languages, and when the student last chose among them.
class TheoryLessonContainer : public DelayedActionCollector
{
    Q_OBJECT

public:
    using Lessons = QList<std::shared_ptr<TheoryLesson>>;

    explicit TheoryLessonContainer(QObject *parent = nullptr);

    /// Reads the lessons of one language.
    void loadFromXML(const pugi::xml_node &element);
    void cleanup();
    bool isLoaded() const { return !m_lessons.isEmpty(); }

    /// In the active language, else in the fallback language.
    Lessons lessons() const;
    std::shared_ptr<TheoryLessonList> theoryLessonList() const { return m_root; }

    /// It is time for the student to choose again.
    bool isExpired() const;
    void lastSelectionReset();

    /// What the service is told: the chosen lessons, or none for the default.
    pugi::xml_document selectionXML() const;

private:
    /// By language key.
    QMap<QString, Lessons> m_lessons;
    std::shared_ptr<TheoryLessonList> m_root;
    QDateTime m_lastSelection;
};
