import App.Voting

/// An option of a vote, of which one can be chosen.
MultipleChoiceAnswerSkin { round: true }
