#pragma once

#include <QString>

#include <pugixml.hpp>

#include <map>

/// The questions for professional drivers. They are written down in a text file for each language, a line for
/// each thing, in the same order:
///
///     # topic
///     == topic below it | C        (the licence class, where it is not for all)
///     * question
///     + right answer
///     - wrong answer
///     > line of the model answer, which makes it an open question
///     ! explanation
namespace DriverQuestions {

inline constexpr int ChoicePoints = 2;
inline constexpr int OpenPoints = 5;

/// Adds DriverQuestionList and DriverTopics as the app reads them, and DriverQuestionTextList and
/// DriverTopicTexts of that language: "DriverTopicTexts_DE".
void read(const QString &text, const QString &languageKey, std::map<QString, pugi::xml_document> &files);

} // namespace DriverQuestions
