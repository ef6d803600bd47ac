#include "VariableContainerBase.h"

#include "DateUtil.h"
#include "StringUtil.h"

#include <algorithm>

using namespace Qt::StringLiterals;

VariableContainerBase::KeyBase::KeyBase(VariableContainerBase *container, const char *name) : m_name(name)
{
    container->m_keys.insert(this->name().toLower(), this);
}

void VariableContainerBase::Count::setText(const QString &text)
{
    Key::setText(text);
    if (qIsNaN((*this)()))
        reset();
    assign(*this, std::clamp((*this)(), -m_limit, m_limit));
}

bool VariableContainerBase::set(const QString &key, const QString &value)
{
    KeyBase *field = m_keys.value(key.toLower());
    if (!field)
        return false;
    field->setText(value);
    return true;
}

void VariableContainerBase::resetKeys()
{
    for (KeyBase *key : std::as_const(m_keys))
        key->reset();
}

template <>
bool VariableContainerBase::convert<bool>(const QString &text)
{
    return text.toLower() != "false"_L1;
}

template <>
double VariableContainerBase::convert<double>(const QString &text)
{
    return StringUtil::toNumber(text);
}

template <>
QString VariableContainerBase::convert<QString>(const QString &text)
{
    return text;
}

template <>
QDateTime VariableContainerBase::convert<QDateTime>(const QString &text)
{
    return DateUtil::parseDate_DD_MM_YYYY_HH_MM(text);
}

#include "moc_VariableContainerBase.cpp"
