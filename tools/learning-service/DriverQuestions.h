#pragma once

#include <QString>

#include <pugixml.hpp>

#include <map>

/// The questions for professional drivers. They are written down in one text file, a line for each thing:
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

/// Adds DriverQuestionList, DriverQuestionTextList, DriverTopics and DriverTopicTexts as the app reads them.
void read(const QString &text, std::map<QString, pugi::xml_document> &files);

} // namespace DriverQuestions
