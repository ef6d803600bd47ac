#pragma once

#include <QHash>
#include <QList>
#include <QPointF>

#include <memory>

#include <pugixml.hpp>

#include "Translations.h"

/// A picture of the traffic with places to find that could become dangerous.
class PracticalModule
{
public:
    /// The kind of its pictures, for the image cache.
    static constexpr QLatin1String PictureType{"PracticalModules"};

    struct Place
    {
        /// In per cent of the picture's width and height.
        QPointF center;
        /// In per cent of the picture's width.
        double radius;
        QString textKey;
        /// The student has found it.
        bool isFound = false;
    };

    /// Reads the document that the service sent under the key. Without one there is nothing to find.
    PracticalModule(const QString &key, const std::shared_ptr<const pugi::xml_document> &data);

    QString key() const { return m_key; }
    QString picture() const { return m_picture; }
    QString text(const Place &place) const { return m_texts.find(place.textKey); }

    /// In the order in which the student finds them; behind these the others.
    const QList<Place> &places() const { return m_places; }
    int countFound() const;
    /// All places may be seen: they were found, or the student has given up.
    bool isRevealed() const { return m_isRevealed; }

    /// The student taps the picture, at a point in per cent; its height is this share of its width. False
    /// where nothing could become dangerous.
    bool tap(const QPointF &point, double ratio);
    void reveal() { m_isRevealed = true; }
    void restart();

private:
    QString m_key;
    QString m_picture;
    Translations m_texts;
    QList<Place> m_places;
    bool m_isRevealed = false;
};

/// The modules that there are, by group.
class PracticalModuleMenuData
{
public:
    struct Module
    {
        QString key;
        QString picture;
        QString textKey;
    };
    struct Group
    {
        QString textKey;
        QList<Module> modules;
    };

    PracticalModuleMenuData() = default;
    explicit PracticalModuleMenuData(const std::shared_ptr<const pugi::xml_document> &data);

    const QList<Group> &groups() const { return m_groups; }
    QString text(const QString &textKey) const { return m_texts.find(textKey); }
    /// The module so many places on in the menu; null where there is none.
    QString neighbour(const QString &key, int distance) const;

private:
    QList<Group> m_groups;
    Translations m_texts;
};
