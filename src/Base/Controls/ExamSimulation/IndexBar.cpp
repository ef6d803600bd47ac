#include "IndexBar.h"

#include "Accessors.h"
#include "ClassButton.h"
#include "Edition.h"
#include "ExamSimulationContainer.h"
#include "GetText.h"
#include "Guide.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "StateButton.h"
#include "Texts.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

QPointer<IndexBar> current;

/// Null for a practice, which has no classes.
ExamSimulationContainer *exam(IQuestionContainer *questions)
{
    return qobject_cast<ExamSimulationContainer *>(questions);
}

template <typename Button>
QList<Button *> buttonsIn(const QQuickItem *parent)
{
    QList<Button *> buttons;
    const auto items = parent->childItems();
    for (QQuickItem *item : items) {
        if (auto *button = qobject_cast<Button *>(item))
            buttons += button;
    }
    return buttons;
}

template <typename Button>
Button *create(QQmlComponent *factory, QQuickItem *parent)
{
    auto *button = qobject_cast<Button *>(factory->create(factory->creationContext()));
    if (button) {
        button->setParent(parent);
        button->setParentItem(parent);
    }
    return button;
}

} // namespace

IndexBar *IndexBar::instance()
{
    return current;
}

QString IndexBar::currentSkinState() const
{
    return expanded() ? u"expanded"_s : u"collapsed"_s;
}

void IndexBar::enterScreen()
{
    SkinnedComponent::enterScreen();
    current = this;
    subscribe(&Texts::instance(), &Texts::changed, this, &IndexBar::updateLabels);
    updateClassBar();
    updateButtons();
}

void IndexBar::leaveScreen()
{
    // The next screen's may have come already.
    if (current == this)
        current.clear();
    SkinnedComponent::leaveScreen();
}

void IndexBar::followQuestions()
{
    for (const auto &connection : std::exchange(m_following, {}))
        disconnect(connection);
    if (IQuestionContainer *run = questions()) {
        const auto updateCurrent = [this] {
            if (m_currentButton)
                m_currentButton->update();
        };
        m_following = {
            connect(run, &IQuestionContainer::questionChanged, this, &IndexBar::onQuestionChanged),
            connect(run, &IQuestionContainer::markChanged, this, updateCurrent),
            connect(run, &IQuestionContainer::answeredChanged, this, updateCurrent),
            connect(run, &IQuestionContainer::examClassChanged, this, &IndexBar::onExamClassChanged)};
    }
    updateClassBar();
    updateButtons();
}

// The classes

void IndexBar::updateClassBar()
{
    if (!examClassBar || !fctExamClassBarButton)
        return;
    qDeleteAll(buttonsIn<ClassButton>(examClassBar));
    ExamSimulationContainer *run = exam(questions());
    if (!run)
        return;
    const auto classes = run->examClassList();
    for (ExamClass *examClass : classes) {
        auto *button = create<ClassButton>(fctExamClassBarButton, examClassBar);
        if (!button)
            return;
        button->setExamClass(examClass);
        connect(button, &PushButton::clicked, this, [run, button] {
            run->saveCurrentAnswer();
            run->setCurrentExamClass(button->examClass());
        });
    }
}

void IndexBar::onExamClassChanged()
{
    if (examClassBar) {
        const auto buttons = buttonsIn<ClassButton>(examClassBar);
        for (ClassButton *button : buttons)
            button->update();
    }
    updateButtons();
}

// The questions

void IndexBar::provideButtons(qsizetype count)
{
    for (qsizetype i = buttonsIn<StateButton>(buttonContainer).size(); i < count; ++i) {
        auto *button = create<StateButton>(fctStateButton, buttonContainer);
        if (!button)
            return;
        connect(button, &PushButton::clicked, this, [this, button] {
            if (questions()->isExamSimulationMode())
                questions()->saveCurrentAnswer();
            questions()->setCurrentIndex(button->index());
        });
    }
    updateLabels();
}

void IndexBar::updateLabels()
{
    if (!buttonContainer)
        return;
    const QString prefix = edition().ownExamScreen ? getText(u"MessageBox.Question"_s) + u' ' : QString();
    int number = 0;
    const auto buttons = buttonsIn<StateButton>(buttonContainer);
    for (StateButton *button : buttons) {
        button->setLabel(prefix + QString::number(++number));
        // There are keys with numbers as well.
        button->setAccessibleName(getText(u"Question.Index"_s, number));
    }
}

/// Gives the numbers the questions of the current class.
void IndexBar::updateButtons()
{
    if (!buttonContainer || !fctStateButton || !questions())
        return;
    m_questionList = questions()->questionList();
    provideButtons(m_questionList.size());
    const auto shown = questions()->currentQuestionList();
    m_currentButton.clear();
    const auto buttons = buttonsIn<StateButton>(buttonContainer);
    for (qsizetype i = 0; i < buttons.size(); ++i) {
        StateButton *button = buttons.at(i);
        const auto question = shown.value(i);
        button->setShown(question != nullptr);
        button->setQuestions(question ? questions() : nullptr);
        button->setIndex(question ? questions()->indexOf(question.get()) : -1);
        updateButton(*button);
        if (button->isCurrent())
            m_currentButton = button;
    }
    if (buttonContainerLayout && Guide::instance().isPhone() && !edition().ownExamScreen)
        buttonContainerLayout->setProperty("columns", std::max(10, int(shown.size() + 1) / 2));
}

void IndexBar::updateButton(StateButton &button)
{
    const IQuestionVariant *variant = button.variant();
    if (edition().ownExamScreen && variant) {
        const bool isFaulty = variant->answered()
                                  ? !variant->correct()
                                  : questions()->isExamSimulationMode() && !qIsNaN(questions()->reviewMode());
        button.setBackGroundColor(isFaulty ? QColor(0xFF, 0, 0) : QColor(0xFF, 0xFF, 0xFF));
        button.setColor(isFaulty ? QColor(0xFF, 0xFF, 0xFF) : QColor(0, 0x7B, 0xFF));
    }
    button.update();
}

void IndexBar::onQuestionChanged()
{
    if (!buttonContainer)
        return;
    // Another exam may have begun.
    if (m_questionList != questions()->questionList()) {
        updateClassBar();
        return updateButtons();
    }
    if (m_currentButton)
        m_currentButton->update();
    // A question of another class comes with its class.
    const int index = questions()->currentIndex();
    const auto buttons = buttonsIn<StateButton>(buttonContainer);
    const auto found = std::ranges::find(buttons, index, &StateButton::index);
    if (found == buttons.end() || *found == m_currentButton)
        return;
    m_currentButton = *found;
    m_currentButton->update();
}

#include "moc_IndexBar.cpp"
