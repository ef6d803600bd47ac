#pragma once

#include <QList>
#include <QString>

/// A chapter of a textbook, and the topic that stands for it.
struct EbookChapterPageItem
{
    /// Number and title.
    QString name;
    /// Book key and page, with a blank between.
    QString classPage;
    qint64 topicId;
};

/// The chapters of the car book and the moped book. An edition whose topics are these chapters takes their
/// names from here.
class EbookChapters
{
public:
    static const EbookChapters &instance();

    const QList<EbookChapterPageItem> &bBookChapters() const { return m_bBookChapters; }
    const QList<EbookChapterPageItem> &mofaBookChapters() const { return m_mofaBookChapters; }
    /// Null for the id of any other topic.
    const EbookChapterPageItem *getTopicNameById(qint64 topicId) const;

private:
    EbookChapters();

    QList<EbookChapterPageItem> m_bBookChapters;
    QList<EbookChapterPageItem> m_mofaBookChapters;
};
