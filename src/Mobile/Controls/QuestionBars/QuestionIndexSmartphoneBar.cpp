/*
 * Makes the bar on the screen known through one shared pointer, which enterScreen() sets and
 * leaveScreen() clears, so that the item renderers can find it. The expanded flag, toggled by
 * btnExpand, chooses the skin state.
 */
#include "QuestionIndexSmartphoneBar.h"

#include <QPointer>

using namespace Qt::StringLiterals;

namespace {
// A QPointer becomes null by itself when the bar is deleted, so instance() cannot return a
// dangling one.
QPointer<QuestionIndexSmartphoneBar> current;
}

QuestionIndexSmartphoneBar::QuestionIndexSmartphoneBar(QQuickItem *parent) : QuestionIndexBar(parent) {}

QuestionIndexSmartphoneBar *QuestionIndexSmartphoneBar::instance()
{
    return current;
}

QString QuestionIndexSmartphoneBar::currentSkinState() const
{
    return expanded() ? u"expanded"_s : u"preview"_s;
}

void QuestionIndexSmartphoneBar::partAdded(const SkinPartBase &part)
{
    QuestionIndexBar::partAdded(part);
    onClick(part, btnExpand, [this] { setExpanded(!expanded()); });
}

void QuestionIndexSmartphoneBar::enterScreen()
{
    QuestionIndexBar::enterScreen();
    current = this;
}

void QuestionIndexSmartphoneBar::leaveScreen()
{
    // The next screen's may have come already.
    if (current == this)
        current.clear();
    QuestionIndexBar::leaveScreen();
}

#include "moc_QuestionIndexSmartphoneBar.cpp"
