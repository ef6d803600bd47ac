#pragma once

#include "DelayedActionCollector.h"

#include <QDateTime>

#include <pugixml.hpp>

/// An article of the news feed for professional drivers.
class NewsItem : public DelayedActionCollector
{
    Q_OBJECT
    Q_PROPERTY(bool isNew READ isNew WRITE setIsNew NOTIFY change)
    Q_PROPERTY(bool isClicked READ isClicked WRITE setIsClicked NOTIFY change)

public:
    /// Reads an "item" of the feed, and has its picture fetched when nothing else is on its way.
    explicit NewsItem(const pugi::xml_node &item);

    /// "BUS" or "LKW" for the news that the student can choose.
    QString category() const { return m_category; }
    QString title() const { return m_title; }
    QString author() const { return m_author; }
    /// "y" for a report of the news agency.
    QString dpa() const { return m_dpa; }
    /// The address of the picture; empty without one.
    QString imageSource() const { return m_imageSource; }
    QString imageTitle() const { return m_imageTitle; }
    QString imageCopyright() const { return m_imageCopyright; }
    QString link() const { return m_link; }
    /// The magazine that `link` leads to: "Roadpost", "Coachhand", "Coachline" or "Haulmark"; null for
    /// others.
    QString newsSource() const;
    /// "y" for an advertisement.
    QString ad() const { return m_ad; }
    /// The article as markup for a `RichText`, with an empty line after each paragraph. It comes from
    /// outside.
    QString content() const;
    /// Where the article comes from, as markup.
    QString footerContent() const;
    QDateTime pubDateValue() const { return m_pubDateValue; }
    /// "DD.MM.YYYY".
    QString pubDate() const;

    bool isNew() const { return m_isNew; }
    void setIsNew(bool isNew);
    /// The student has opened the article on this device.
    bool isClicked() const { return m_isClicked; }
    void setIsClicked(bool isClicked);

private:
    QString m_category;
    QString m_title;
    QString m_author;
    QString m_dpa;
    QString m_imageSource;
    QString m_imageTitle;
    QString m_imageCopyright;
    QString m_link;
    QString m_ad;
    QString m_body;
    QDateTime m_pubDateValue;
    /// Names the article in the store of those that were opened.
    QString m_key;
    bool m_isClicked;
    bool m_isNew;
};
