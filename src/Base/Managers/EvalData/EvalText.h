#pragma once

#include <QHash>
#include <QString>

#include <pugixml.hpp>

/// A text of a questionnaire in the languages that it comes in.
class EvalText
{
public:
    EvalText() = default;
    /// Reads the `Text` elements of a question or an answer.
    explicit EvalText(const pugi::xml_node &parent);

    /// In the language that the student reads now, else in the fallback language; null when it is in neither.
    QString text() const;

private:
    QHash<QString, QString> m_texts;
};
