#pragma once

#include <QDateTime>

#include <chrono>

#include "PracticeData.h"
#include "RecordingScreen.h"
#include "TestApplication.h"
#include "TestDataCache.h"
#include "TestDataProvider.h"
#include "TestStorage.h"

class IQuestion;
class IQuestionVariant;
class PracticeQuestionContainer;

/// A session in which a student can practise: an account, a catalogue, and clocks that stand still.
class PracticeSession
{
public:
    /// Questions of the catalogue, by id.
    enum Question {
        Choice = 1,     // three answers, the third is right, 5 error points
        Variants = 2,   // three variants, the answers 1 and 2 are right, 4 error points
        TwoNumbers = 3, // 3 and 1.5
        Open = 4,
        FirstSimple = 10 // to LastSimple: answer 1 of 3 is right, 3 error points
    };
    static constexpr int LastSimple = 59;

    /// The edition's application key.
    explicit PracticeSession(const QString &edition = {});
    ~PracticeSession();

    /// Lets time pass, for the device's clock and for the other one.
    void wait(std::chrono::milliseconds time);

    RecordingScreen screen;
    /// What the service would get.
    TestDataProvider *service = nullptr;

    static std::shared_ptr<IQuestion> question(qint64 id);

    /// Gives an answer as it is typed or ticked: "13" ticks the answers 1 and 3, "2.5;7" enters two numbers.
    static void answer(IQuestionVariant *variant, const QString &given);

    /// The next answers that the question screen would store when it is asked to; an empty one stands for
    /// empty inputs.
    QStringList typed;

    static QByteArray toBytes(const PracticeData &record, bool forService = false);

private:
    void storeTyped(const PracticeQuestionContainer &run);

    TestStorage m_storage;
    /// Outlived by no connection.
    QObject m_screen;
    TestApplication m_application;
    QDateTime m_now;
    std::chrono::milliseconds m_elapsed{1000};
};
