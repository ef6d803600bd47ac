#include "DataRequest.h"

#include "StringUtil.h"
#include "Xml.h"

void DataRequestBase::toXml(pugi::xml_node parent) const
{
    pugi::xml_node object = parent.append_child("object");
    for (const FieldBase *field : m_fields) {
        const QVariant value = field->value();
        if (!value.isValid())
            continue;
        pugi::xml_node property = object.append_child("property");
        property.append_attribute("id") = field->name();
        if (value.typeId() == QMetaType::Bool)
            property.append_child("true");
        else if (value.typeId() == QMetaType::Double)
            property.append_child("number").text().set(
                StringUtil::fromNumber(value.toDouble()).toUtf8().constData());
        else
            property.append_child("string").text().set(value.toString().toUtf8().constData());
    }
}

QVariantMap DataRequestBase::toObject() const
{
    QVariantMap object;
    for (const FieldBase *field : m_fields) {
        if (const QVariant value = field->value(); value.isValid())
            object.insert(QString::fromLatin1(field->name()), value);
    }
    return object;
}
