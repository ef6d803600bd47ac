/*
 * Reads one document record from XML and derives from its flags, date and the school's settings
 * what may be done with it. Apart from setPresent(), which changes the date and passes the
 * document on to the status container, the methods here just answer questions about it.
 */
#include "Document.h"

#include "DateUtil.h"
#include "DocumentStatusContainer.h"
#include "Enum.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "Xml.h"

#include <QMap>

using namespace Qt::StringLiterals;

/// Documents know no other word for true, unlike the rest of the school's data.
static bool flag(const pugi::xml_node &node, const char *attribute)
{
    return Xml::text(node, attribute) == "true"_L1;
}

// A missing "Opened" attribute means opened; the other flags are false when absent.
Document::Document(const pugi::xml_node &element)
    : m_id(Xml::text(element, "Id")),
      m_type(Xml::text(element, "DocumentType")),
      m_typeId(Xml::text(element, "DocumentTypeId")),
      m_date(Xml::date(element, "Date")),
      m_title(Xml::text(element, "Title")),
      m_info(Xml::text(element, "Info")),
      m_edoc(flag(element, "EDoc")),
      m_opened(!element.attribute("Opened") || flag(element, "Opened")),
      m_invoice(flag(element, "Invoice")),
      m_signable(flag(element, "Signable")),
      m_signed(flag(element, "Signed"))
{
}

bool Document::opened() const
{
    // Unless the settings name a cloud customer, every document counts as opened, whatever its
    // flag says.
    return m_opened || !SessionData::settings().isCloudCustomer;
}

QString Document::image() const
{
    static const QMap<QString, QString> alike{
        {Enum::DOCUMENT_EyeReport, Enum::DOCUMENT_EyeTest},
        {Enum::DOCUMENT_MedicalReport, Enum::DOCUMENT_MedicalAttest},
        {Enum::DOCUMENT_AssistantPassport, Enum::DOCUMENT_Passport},
    };
    // Types in the map borrow another type's picture; all others fall back to their own name.
    return u"deco"_s + alike.value(m_type, m_type) + u".jpg"_s;
}

bool Document::canDownload() const
{
    return !m_id.isEmpty() && m_id != "00000000-0000-0000-0000-000000000000"_L1;
}

bool Document::canUpload() const
{
    return !m_signable && !m_invoice && !present() && SessionData::settings().isCloudCustomer;
}

void Document::setPresent(bool present)
{
    // Leaving early keeps the original date when a present document is marked present again.
    if (present == this->present())
        return;
    m_date = present ? DateUtil::now() : QDateTime();
    SessionData::documentStatus().keepDate(*this);
}

bool Document::isSame(const Document &other) const
{
    // Id, date and flags are left out, so two records with different ids can be the same document.
    return m_type == other.m_type && m_typeId == other.m_typeId && m_title == other.m_title;
}
