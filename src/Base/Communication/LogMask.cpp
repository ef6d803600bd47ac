#include "LogMask.h"

#include "Xml.h"

#include <QRegularExpression>
#include <QStringList>

using namespace Qt::StringLiterals;

namespace {

constexpr const char *Mask = "***";

bool isSecret(const char *name)
{
    static const QRegularExpression secret(u"password|token|secret|signature"_s,
                                           QRegularExpression::CaseInsensitiveOption);
    return secret.match(QString::fromUtf8(name)).hasMatch();
}

/// What the student and the driving school tell each other is nobody else's business.
bool isPrivate(const pugi::xml_node &element)
{
    static const QStringList names{u"MessageData"_s, u"SendMessage"_s, u"UploadDocument"_s};
    return names.contains(QString::fromUtf8(element.name())) || names.contains(Xml::text(element, "id"));
}

QString masked(const QString &text)
{
    // A field of a request holds a document of its own.
    if (pugi::xml_document inner; text.startsWith(u'<') && Xml::parse(inner, text.toUtf8()))
        return LogMask::masked(inner.document_element());
    static const QRegularExpression address(uR"(([\w+.-]+://)(?:[^\s/?#]*@)?([^\s/?#]*)[^\s]*)"_s);
    return QString(text).replace(address, u"\\1\\2/***"_s);
}

void mask(pugi::xml_node element)
{
    if (isPrivate(element)) {
        element.remove_children();
        element.text().set(Mask);
        return;
    }
    // These elements exist to hand over secrets.
    const std::string name = element.name();
    const bool carriesSecret = isSecret(name.c_str()) || name == "Login" || name == "FacebookLogin" ||
                               name == "DocumentUrl" || isSecret(element.attribute("Key").value());
    for (pugi::xml_attribute attribute : element.attributes()) {
        const bool isName = std::string(attribute.name()) == "Key" || std::string(attribute.name()) == "id";
        if (!isName && (carriesSecret || isSecret(attribute.name())))
            attribute.set_value(Mask);
        else
            attribute.set_value(masked(QString::fromUtf8(attribute.value())).toUtf8().constData());
    }
    for (pugi::xml_node child : element.children()) {
        if (child.type() == pugi::node_element)
            mask(child);
        else
            child.set_value(carriesSecret ? Mask
                                          : masked(QString::fromUtf8(child.value())).toUtf8().constData());
    }
}

} // namespace

QString LogMask::masked(const pugi::xml_node &element)
{
    pugi::xml_document copy;
    mask(copy.append_copy(element));
    return Xml::toString(copy);
}
