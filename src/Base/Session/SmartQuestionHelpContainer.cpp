#include "SmartQuestionHelpContainer.h"

void SmartQuestionHelpContainer::cleanup()
{
    m_data = {};
    m_textData = {};
}

QString SmartQuestionHelpContainer::getText(const QString &key) const
{
    const QString text = Xml::text(m_textData.node, key.toUtf8().constData());
    return text.isNull() ? u'[' + key + u']' : text;
}
