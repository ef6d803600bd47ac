#include "ClassButton.h"

#include "ExamSimulationContainer.h"
#include "GetText.h"
#include "SessionData.h"
#include "Texts.h"

using namespace Qt::StringLiterals;

void ClassButton::setExamClass(ExamClass *examClass)
{
    if (m_examClass == examClass)
        return;
    if (m_examClass)
        disconnect(m_examClass, nullptr, this, nullptr);
    m_examClass = examClass;
    if (!examClass)
        return;
    const auto updateMark = [this] { setShowMark(m_examClass->marked()); };
    connect(examClass, &ExamClass::markChanged, this, updateMark);
    updateMark();
    updateLabel();
    invalidateSkinState();
}

void ClassButton::enterScreen()
{
    TouchButton::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &ClassButton::updateLabel);
    updateLabel();
}

void ClassButton::updateLabel()
{
    if (m_examClass)
        setLabel(m_examClass->label());
}

bool ClassButton::isCurrent() const
{
    return m_examClass && m_examClass == SessionData::examSimulation().currentExamClass();
}

QString ClassButton::currentSkinState() const
{
    return isCurrent() ? u"down"_s : TouchButton::currentSkinState();
}

QString ClassButton::accessibleRemark() const
{
    return showMark() ? getText(u"Access.Marked"_s) : QString();
}

void ClassButton::describe(QObject &accessible) const
{
    PushButton::describe(accessible);
    accessible.setProperty("selectable", true);
    accessible.setProperty("selected", isCurrent());
}

#include "moc_ClassButton.cpp"
