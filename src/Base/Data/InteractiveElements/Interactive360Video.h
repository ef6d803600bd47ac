#pragma once

#include <QHash>
#include <QList>
#include <QMap>
#include <QString>

#include <pugixml.hpp>

/// Something to look at in time: a part of the picture during a part of the video.
class Interactive360VideoEvent
{
public:
    explicit Interactive360VideoEvent(const pugi::xml_node &element);

    double timeFrom;
    double timeTo;
    double xFrom;
    double xTo;
    double yFrom;
    double yTo;

    bool passed() const { return m_passed; }
    void setPassed(bool passed);

private:
    bool m_passed = false;
};

/// What a language says to the result.
struct Interactive360VideoEventResult
{
    QString passed;
    QString failed;
};

/// A video that the student looks round in. Whoever plays it tells when it begins and what was seen.
class Interactive360Video
{
public:
    explicit Interactive360Video(const pugi::xml_node &element);

    QString source;
    QString image;
    QString title;
    double type;
    QString hash;
    double size;
    QList<Interactive360VideoEvent> eventList;

    /// The end of the source, from its last dot.
    QString extension() const;

    bool started() const { return m_started; }
    void setStarted(bool started);
    /// Everything was seen.
    bool correct() const;

    /// Null where there is nothing to see, or no text for it.
    QString resultMessage() const;
    QString instructionMessage() const;

private:
    QMap<QString, Interactive360VideoEventResult> m_results;
    QMap<QString, QString> m_instructions;
    bool m_started = false;
};
