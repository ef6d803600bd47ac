#pragma once

#include <QHash>
#include <QList>
#include <QString>

#include <pugixml.hpp>

class ServiceCatalogue;
class ServicePictures;

/// The school's textbook: the rules behind the questions, topic by topic, in every language of the texts.
class ServiceBook
{
public:
    /// Where the pages are, below the service's address.
    static constexpr QLatin1String Folder{"ebook/"};

    ServiceBook(const ServiceCatalogue &catalogue, ServicePictures &pictures);

    /// The book with its pages and its table of contents.
    void write(pugi::xml_node list, const QString &languageKey) const;

    /// Tells each question where the book explains it: on the first page of its topic, and on that of its
    /// rule.
    void writeReferences(pugi::xml_node questionTexts) const;

    /// Each topic of the book as a course on the web, known by the topic's id.
    void writeCourses(pugi::xml_node list, const QString &languageKey) const;

    struct Chapter
    {
        QString key;
        QString title;
        QStringList rules;
    };
    /// What there is to read on a topic; empty when the book does not have it.
    Chapter chapter(qint64 topicId, const QString &languageKey) const;

    /// Fills in the pages on which the term occurs.
    void search(pugi::xml_node book, const QString &languageKey, const QString &term) const;

    /// The page or its thumbnail at a path below the service's address, as an SVG picture; null when there is
    /// none.
    QByteArray page(const QString &path) const;

private:
    struct Page
    {
        qint64 topicId;
        QList<qint64> questionIds;
    };

    static void writePage(pugi::xml_node pages, int index);
    pugi::xml_node texts(const QString &kind, const QString &languageKey) const;
    /// By question.
    QHash<qint64, QString> rules(const QString &languageKey) const;
    QString topicName(qint64 topicId, const QString &languageKey) const;

    const ServiceCatalogue &m_catalogue;
    ServicePictures &m_pictures;
    /// The cover comes before them.
    QList<Page> m_pages;
};
