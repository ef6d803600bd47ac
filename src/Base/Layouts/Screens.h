#pragma once

#include <QVariant>

class QQmlEngine;

/// What screens need around them.
class Screens
{
public:
    Screens() = delete;

    /// To be called before the first screen is made. Makes all components and skins known to QML, lets the
    /// engine make the skins, and takes the texts from the session's string tables and the colours from the
    /// theme.
    static void prepare(QQmlEngine &engine);

    /// Goes to any screen of the app at once, to look at it: a question is one of a practice that begins, an
    /// exam a new one. "Dashboard" lays the learning progress over the current one, "SmartQuestionHelp" a
    /// picture help. The school's password stands before the exams, as everywhere.
    static void open(const QString &state, const QVariant &param = {});
};
