#pragma once

#include <QMap>
#include <QString>

#include <pugixml.hpp>

/// A text of a questionnaire in the languages that it comes in.
class EvalText
{
public:
    EvalText() = default;
    /// Reads the `Text` elements of a question or an answer.
    explicit EvalText(const pugi::xml_node &parent);

    /// In the language that the student reads best; null when there is no text.
    QString text() const;

private:
    QMap<QString, QString> m_texts;
};
