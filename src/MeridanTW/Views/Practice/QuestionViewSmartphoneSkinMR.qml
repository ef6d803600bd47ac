import App.Practice

/// The question screen of this edition on phones.
QuestionPhoneScreen { enterLeadsOn: true }
