/*
 * Shows a message at once or, at the exam screen, keeps it in a list that showAll() tries again at
 * each change of state.
 */
#include "AfterExam.h"

#include "IScreenServices.h"
#include "StatusData.h"
#include "StudentTime.h"

namespace {

/// Shows the messages that have come during an exam.
class ExamMessages : public QObject
{
public:
    static ExamMessages &instance()
    {
        static ExamMessages messages;
        return messages;
    }

    void add(const MessageRequest &message)
    {
        m_messages.append(message);
        showAll();
    }

private:
    ExamMessages()
    {
        connect(&StatusData::instance(), &StatusData::stateChanged, this, &ExamMessages::showAll);
        // What is still waiting must not reach the next student.
        connect(&StudentTime::instance(), &StudentTime::ended, this, [this] { m_messages.clear(); });
    }

    void showAll()
    {
        if (StatusData::instance().isAt(Screen::Exam))
            return;
        // The list is emptied first, so a call that comes back here while a message is shown
        // repeats none.
        for (const MessageRequest &message : std::exchange(m_messages, {}))
            IScreenServices::instance().showMessage(message);
    }

    QList<MessageRequest> m_messages;
};

} // namespace

void showAfterExam(const MessageRequest &message)
{
    ExamMessages::instance().add(message);
}
