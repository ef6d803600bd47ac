#include "EvalText.h"

#include "SessionData.h"
#include "StringTableContainer.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

EvalText::EvalText(const pugi::xml_node &parent)
{
    for (const pugi::xml_node &text : parent.children()) {
        if (Xml::localName(text) == "Text"_L1)
            m_texts.insert(Xml::text(text, "language"), Xml::text(text, "text"));
    }
}

QString EvalText::text() const
{
    const QString language = SessionData::stringTable().activeLanguageKey();
    return m_texts.value(m_texts.contains(language) ? language
                                                    : StringTableContainer::FALLBACK_LANGUAGE_KEY());
}
