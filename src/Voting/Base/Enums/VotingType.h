#pragma once

/// What kind of question a voting element asks, as the voting service numbers them.
namespace VotingType {

inline constexpr int Numeric = 1;
inline constexpr int Text = 2;
inline constexpr int MultipleChoice = 3;
inline constexpr int Sort = 4;
/// The app has no such question.
inline constexpr int Buzzer = 5;
inline constexpr int SingleChoice = 6;
/// Opens a course instead of a question.
inline constexpr int BlendedLearning = 7;

} // namespace VotingType
