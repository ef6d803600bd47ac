#pragma once

#include <QDateTime>
#include <QString>

#include <pugixml.hpp>

/// A document that the school needs from the student, or an invoice.
class Document
{
public:
    explicit Document(const pugi::xml_node &element);

    QString id() const { return m_id; }
    void setId(const QString &id) { m_id = id; }
    /// One of the DOCUMENT_ values, or another one of the school.
    QString type() const { return m_type; }
    QString typeId() const { return m_typeId; }
    /// When the student has got it; no date without it.
    QDateTime date() const { return m_date; }
    QString title() const { return m_title; }
    QString info() const { return m_info; }
    bool edoc() const { return m_edoc; }
    /// The student has read it, as far as the school keeps track of that.
    bool opened() const;
    void setOpened(bool opened) { m_opened = opened; }
    bool invoice() const { return m_invoice; }
    bool signable() const { return m_signable; }
    bool isSigned() const { return m_signed; }

    // Keys of its texts, and the name of its picture
    QString titleKey() const { return QStringLiteral("Document.") + m_type; }
    QString infoKey() const { return QStringLiteral("Info.Document.") + m_type; }
    QString image() const;

    /// The school has a file of it.
    bool canDownload() const;
    bool present() const { return canDownload() || m_date.isValid(); }
    /// Stores that the student has it, or has not: the school's file stays.
    void setPresent(bool present);
    bool canUpload() const;

    /// The same document in another answer of the service.
    bool isSame(const Document &other) const;

    /// Shows what the service does not know yet.
    void setDate(const QDateTime &date) { m_date = date; }

private:
    QString m_id;
    QString m_type;
    QString m_typeId;
    QDateTime m_date;
    QString m_title;
    QString m_info;
    bool m_edoc;
    bool m_opened;
    bool m_invoice;
    bool m_signable;
    bool m_signed;
};
