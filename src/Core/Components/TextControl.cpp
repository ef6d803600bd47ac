#include "TextControl.h"

#include "WriteLabel.h"

#include <QCoreApplication>
#include <QInputMethodEvent>
#include <QScopedValueRollback>
#include <QTextBoundaryFinder>

using namespace Qt::StringLiterals;

TextControl::TextControl(QQuickItem *parent) : SkinnedComponent(parent)
{
    setFlag(ItemIsFocusScope);
    setActiveFocusOnTab(true);
    connect(this, &TextControl::enabledChanged, this, [this] { setActiveFocusOnTab(isEnabled()); });
}

TextControl::~TextControl()
{
    // It may lose the focus when it goes, and has something to tell then.
    if (textDisplay) {
        textDisplay->removeEventFilter(this);
        textDisplay->disconnect(this);
    }
}

void TextControl::setText(const QString &text)
{
    if (m_text == text)
        return;
    if (textDisplay) {
        writeText(text);
    } else {
        m_text = text;
        emit textChanged();
    }
}

void TextControl::writeText(const QString &text)
{
    const QScopedValueRollback writing(m_isWriting, true);
    writeLabel(textDisplay, text);
}

void TextControl::insertText(const QString &text)
{
    if (!textDisplay || !m_editable)
        return;
    const QScopedValueRollback writing(m_isWriting, true);
    commitComposed();
    QInputMethodEvent event;
    event.setCommitString(text);
    QCoreApplication::sendEvent(textDisplay, &event);
}

void TextControl::deleteBackward()
{
    if (!textDisplay || !m_editable)
        return;
    const QScopedValueRollback writing(m_isWriting, true);
    commitComposed();
    int start = textDisplay->property("selectionStart").toInt();
    const int end = textDisplay->property("selectionEnd").toInt();
    if (start == end) {
        QTextBoundaryFinder finder(QTextBoundaryFinder::Grapheme, m_text);
        finder.setPosition(end);
        start = int(qMax(0, finder.toPreviousBoundary()));
    }
    QMetaObject::invokeMethod(textDisplay, "remove", Q_ARG(int, start), Q_ARG(int, end));
}

void TextControl::moveCaretToEnd()
{
    if (!textDisplay)
        return;
    // The text item would drop it as the caret moves.
    commitComposed();
    textDisplay->setProperty("cursorPosition", m_text.size());
}

TextControl *TextControl::nextToType(const QList<QQuickItem *> &inputs, QQuickItem *last)
{
    TextControl *first = nullptr;
    TextControl *empty = nullptr;
    TextControl *used = nullptr;
    for (QQuickItem *item : inputs) {
        auto *input = qobject_cast<TextControl *>(item);
        if (!input || !input->isVisible() || !input->isEnabled() || !input->editable())
            continue;
        if (!first)
            first = input;
        if (input == last)
            used = input;
        if (!empty && input->text().isEmpty())
            empty = input;
    }
    const auto isPassword = [](const TextControl &input) {
        return input.property("displayAsPassword").toBool();
    };
    // Nobody reads a password behind a name.
    const bool isPasswordNext = used && empty && isPassword(*empty) && !isPassword(*used);
    if (used && !isPasswordNext)
        return used;
    return empty ? empty : first;
}

QString TextControl::currentSkinState() const
{
    const QString state = isEnabled() ? u"normal"_s : u"disabled"_s;
    return isPromptShown() ? state + u"WithPrompt"_s : state;
}

bool TextControl::isPromptShown() const
{
    return !m_prompt.isEmpty() && m_text.isEmpty() &&
           !(textDisplay && !textDisplay->property("preeditText").toString().isEmpty());
}

void TextControl::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == promptDisplay) {
        writeLabel(promptDisplay, m_prompt);
    } else if (part == textDisplay) {
        textDisplay->installEventFilter(this);
        connect(textDisplay, SIGNAL(textChanged()), this, SLOT(readText()));
        connect(textDisplay, SIGNAL(preeditTextChanged()), this, SLOT(onComposed()));
        writeText(m_text);
    }
}

void TextControl::partRemoved(const SkinPartBase &part)
{
    if (part == textDisplay) {
        commitComposed();
        textDisplay->removeEventFilter(this);
    }
    SkinnedComponent::partRemoved(part);
}

void TextControl::showPrompt()
{
    writeLabel(promptDisplay, m_prompt);
    invalidateSkinState();
    updateAccessible();
}

void TextControl::readText()
{
    const QString text = textDisplay->property("text").toString();
    if (m_text == text)
        return;
    m_text = text;
    invalidateSkinState();
    emit textChanged();
    if (!m_isWriting)
        emit change();
}

void TextControl::describe(QObject &accessible) const
{
    accessible.setProperty("readOnly", !m_editable);
}

void TextControl::mousePressEvent(QMouseEvent *event)
{
    // Beside the text, on the input's edge.
    SkinnedComponent::mousePressEvent(event);
    event->accept();
    if (isEnabled())
        takePress();
}

bool TextControl::eventFilter(QObject *watched, QEvent *event)
{
    switch (event->type()) {
    case QEvent::FocusIn:
        focusInEvent(static_cast<QFocusEvent *>(event));
        break;
    case QEvent::FocusOut:
        // Not every input method does so by itself.
        commitComposed();
        focusOutEvent(static_cast<QFocusEvent *>(event));
        break;
    case QEvent::MouseButtonPress:
        setKeyboardFocus(false);
        // The text item would ask for the device's keyboard.
        if (!m_deviceKeyboard)
            takePress();
        break;
    case QEvent::InputMethodQuery:
        if (!m_deviceKeyboard) {
            watched->event(event);
            static_cast<QInputMethodQueryEvent *>(event)->setValue(Qt::ImEnabled, false);
            return true;
        }
        break;
    default:
        break;
    }
    return false;
}

void TextControl::commitComposed()
{
    const QString composed = textDisplay->property("preeditText").toString();
    if (composed.isEmpty())
        return;
    QInputMethodEvent event;
    event.setCommitString(composed);
    QCoreApplication::sendEvent(textDisplay, &event);
}

#include "moc_TextControl.cpp"
