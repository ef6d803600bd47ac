#pragma once

#include <stdexcept>

#include "Xml.h"

/// An element written in place. What was built from it stays valid after it is gone.
class TestXml
{
public:
    explicit TestXml(const QByteArray &text) : m_document(Xml::parseShared(text))
    {
        if (!m_document)
            throw std::invalid_argument("No XML: " + text.toStdString());
    }
    operator pugi::xml_node() const { return m_document->document_element(); }

private:
    std::shared_ptr<pugi::xml_document> m_document;
};
