#pragma once

#include <QList>

#include <functional>
#include <memory>

#include <pugixml.hpp>

#include "IPracticalPackageElement.h"

class Translations;
class VideoMenuElement;
struct VideoMenu;

/// A place in the picture to choose. It leads to a span of the film and from there to the next menu.
struct VideoMenuEntry
{
    // In per cent of the picture's width and height
    double x;
    double y;
    double width;
    double height;
    // Where the span begins and ends, in seconds
    double startTimestamp;
    double endTimestamp;
    /// "transparent": only the film shows the place.
    QString style;

    QString label() const;
    /// Null where the film ends after the span. Throws when the film has no such menu.
    const VideoMenu *showMenu() const;

    const VideoMenuElement *element;
    QString textLabel;
    QString menuId;
};

/// A moment at which the film stops and asks what happens next.
struct VideoMenu
{
    QString id;
    /// In seconds.
    double timestamp;
    QList<VideoMenuEntry> entryList;
};

/// The film of a practical package, which goes on as the student chooses.
class VideoMenuElement : public IPracticalPackageElement
{
public:
    /// The callback runs once, when the element is answered.
    VideoMenuElement(const pugi::xml_node &element, std::shared_ptr<const Translations> texts,
                     std::shared_ptr<const Translations> items, std::function<void()> onAnswered = {});
    Q_DISABLE_COPY_MOVE(VideoMenuElement)

    const QList<VideoMenu> &menuList() const { return m_menuList; }
    /// NaN without a film.
    double videoId() const;
    QString text(const QString &key) const;

    double id() const override { return m_id; }
    QString elementType() const override;
    bool hideStatus() const override { return m_hideStatus; }
    double points() const override { return m_points; }
    bool answered() const override { return m_answered; }
    /// The student has chosen a way through the film, or seen one that leaves no choice.
    void answer();
    /// There is no wrong way through a film.
    bool correct() const override { return m_answered; }
    bool allowZoom() const override { return false; }

private:
    double m_id;
    double m_points;
    bool m_hideStatus;
    bool m_answered = false;
    QString m_itemVideo;
    QList<VideoMenu> m_menuList;
    std::shared_ptr<const Translations> m_texts;
    std::shared_ptr<const Translations> m_items;
    std::function<void()> m_onAnswered;
};
