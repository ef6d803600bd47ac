#include "EvalText.h"

#include "InLanguage.h"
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
    return textInLanguage(m_texts);
}
