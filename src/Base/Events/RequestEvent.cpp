/*
 * Copies the element it is given and reads the token attributes from that copy.
 */
#include "RequestEvent.h"

#include "Xml.h"

RequestEvent::RequestEvent(const QString &type, const pugi::xml_node &payload) : m_type(type)
{
    auto document = std::make_shared<pugi::xml_document>();
    // An empty node adds nothing, so tokenResponse() then gives an empty node, just as for a
    // default event.
    document->append_copy(payload);
    m_payload = std::move(document);
}

pugi::xml_node RequestEvent::tokenResponse() const
{
    return m_payload ? m_payload->document_element() : pugi::xml_node();
}

QString RequestEvent::tokenResult() const
{
    return Xml::text(tokenResponse(), "Result");
}

QString RequestEvent::tokenUrl() const
{
    const pugi::xml_attribute url = tokenResponse().attribute("Url");
    // Uri is read only when Url is absent; a Url that is present but empty still wins.
    return QString::fromUtf8((url ? url : tokenResponse().attribute("Uri")).value());
}

int RequestEvent::resultCode() const
{
    return Xml::integer(tokenResponse(), "ResultCode");
}

QString RequestEvent::errorMessage() const
{
    return QString::fromUtf8(tokenResponse().attribute("ErrorMessage").value());
}
