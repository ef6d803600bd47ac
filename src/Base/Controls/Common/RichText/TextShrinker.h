#pragma once

#include <QQuickItem>

#include "Observable.h"

/// Lowers the font size of the `Text` that it stands in, down to half of it, until the text fits the room
/// that the layout gives. Another text, or more room, brings the whole size back first.
class TextShrinker : public QQuickItem
{
    Q_OBJECT
    OBSERVABLE(bool, shrinking, Shrinking, true, polish())
    /// The limit of lines; 0 is none.
    OBSERVABLE(int, maxDisplayedLines, MaxDisplayedLines, 0, restore())
    /// A single word is rather made smaller than broken over lines.
    OBSERVABLE(bool, keepsWords, KeepsWords, false)
    /// So is a text with a long word in it.
    OBSERVABLE(bool, keepsAllWords, KeepsAllWords, false, restore())
    QML_ELEMENT

public:
    using QQuickItem::QQuickItem;

protected:
    void componentComplete() override;
    void updatePolish() override;

private:
    Q_SLOT void restore();
    Q_SLOT void onFontChanged();
    Q_SLOT void onRoomChanged();
    QFont font() const;
    void setFontSize(int size);
    void makeRoom();
    bool mustShrink() const;
    bool breaksWord(const QString &text) const;

    /// The size that the skin or the code around the text has set.
    int m_originalFontSize = 0;
    int m_fontSize = 0;
    /// What the text had at the last fitting.
    QSizeF m_room;
    bool m_restores = false;
    bool m_isFitting = false;
};
