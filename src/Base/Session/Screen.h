#pragma once

#include <QFlags>
#include <QLatin1String>
#include <QString>

/// What is true of a screen. All screens stand in one table, a row for each state: who needs to know
/// something of a screen asks here and keeps no list of states.
struct Screen
{
    enum Trait {
        Login = 1 << 0,          ///< lies in front of the session
        Gate = 1 << 1,           ///< asks for a decision between the log-in and the first screen
        MediaGate = 1 << 2,      ///< a gate that the student can open later as well
        Exam = 1 << 3,           ///< an exam runs or is looked through, and has the window for itself
        ExamResult = 1 << 4,     ///< tells how an exam went, whose next part may follow
        Practice = 1 << 5,       ///< shows questions outside an exam
        Busy = 1 << 6,           ///< what the student does here would end with the screen
        Start = 1 << 7,          ///< a product begins here, behind the choice of products
        StartMenu = 1 << 8,      ///< such a start that bears the product's name in place of a title
        SchoolStart = 1 << 9,    ///< the student's business with the driving school begins here
        OwnTitle = 1 << 10,      ///< its title says enough, whatever way led here
        NamedByTheWay = 1 << 11, ///< the way that led here stands in its title, also on the learning path
        Training = 1 << 12,      ///< a menu of trainings beside the theory; named by the way as well
        OwnWayOut = 1 << 13,     ///< the header shows no button that leads away
        NoDashboard = 1 << 14,   ///< there is no learning progress to show
        Offline = 1 << 15,       ///< works without the service
        TopicChoice = 1 << 16,   ///< practises the topics that the student chooses on it
        TopicFilter = 1 << 17,   ///< the same, chosen in a filter
        // What a trainer practises; other screens practise all kinds of questions.
        Variants = 1 << 18,
        Films = 1 << 19,
        RoadSigns = 1 << 20,
        Pictures = 1 << 21,
        Numbers = 1 << 22,
        Changes = 1 << 23,
        SingleChoice = 1 << 24,
        MultipleChoice = 1 << 25,
        OpenQuestions = 1 << 26,

        WayIn = Login | Gate | MediaGate,
        AnyExam = Exam | ExamResult,
        AnyKind = Variants | Films | RoadSigns | Pictures | Numbers | Changes | SingleChoice |
                  MultipleChoice | OpenQuestions,
    };
    Q_DECLARE_FLAGS(Traits, Trait)

    // Beside the areas and products of Enum: what a state does that belongs to several.
    static constexpr int Same = -1;
    static constexpr int MainUnlessSet = -2;
    static constexpr int StartProduct = -2;

    QLatin1String state;
    int area;
    Traits traits = {};
    /// The key of the text above the screen; without one it is named after the state.
    QLatin1String title = {};
    int product = Same;

    /// Null for a state that the app does not know.
    static const Screen *find(const QString &state);
    /// The state's screen has one of these traits.
    static bool is(const QString &state, Traits traits);
    static QString titleKey(const QString &state);
};

Q_DECLARE_OPERATORS_FOR_FLAGS(Screen::Traits)
