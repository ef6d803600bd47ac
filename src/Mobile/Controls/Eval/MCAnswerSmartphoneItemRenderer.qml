import App.Eval

/// The same answer on phones, where its row is higher.
MCAnswerItemRenderer {}
