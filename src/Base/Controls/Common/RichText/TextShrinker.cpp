#include "TextShrinker.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "StringUtil.h"

#include <QFontMetricsF>
#include <QRegularExpression>

#include <algorithm>
#include <cmath>
#include <utility>

using namespace Qt::StringLiterals;

void TextShrinker::componentComplete()
{
    QQuickItem::componentComplete();
    QQuickItem *text = parentItem();
    connect(text, SIGNAL(textChanged(QString)), this, SLOT(restore()));
    // Some languages have their lines closer together.
    connect(text, SIGNAL(lineHeightChanged(qreal)), this, SLOT(restore()));
    connect(text, SIGNAL(fontChanged(QFont)), this, SLOT(onFontChanged()));
    connect(text, &QQuickItem::widthChanged, this, &TextShrinker::onRoomChanged);
    connect(text, &QQuickItem::heightChanged, this, &TextShrinker::onRoomChanged);
    connect(text, &QQuickItem::visibleChanged, this, &TextShrinker::onRoomChanged);
    onFontChanged();
}

void TextShrinker::restore()
{
    m_restores = true;
    polish();
}

void TextShrinker::onFontChanged()
{
    const int size = font().pixelSize();
    if (size != m_fontSize)
        m_originalFontSize = m_fontSize = size;
    onRoomChanged();
}

void TextShrinker::onRoomChanged()
{
    if (!m_isFitting)
        polish();
}

QFont TextShrinker::font() const
{
    return parentItem()->property("font").value<QFont>();
}

void TextShrinker::setFontSize(int size)
{
    m_fontSize = size;
    QFont changed = font();
    changed.setPixelSize(size);
    parentItem()->setProperty("font", changed);
}

// At this point all sizes are final, and what changes is still shown in the same frame.
void TextShrinker::updatePolish()
{
    const QQuickItem *text = parentItem();
    if (!shrinking() || !text->isVisible() || text->width() <= 0)
        return;
    const bool restores = m_restores || text->width() > m_room.width() || text->height() > m_room.height();
    if (restores && m_fontSize != m_originalFontSize) {
        // A layout around it has to make room for the larger text first: who asks last is polished next.
        polish();
        setFontSize(m_originalFontSize);
        return;
    }
    m_restores = false;
    m_isFitting = true;
    if (restores && mustShrink())
        makeRoom();
    const int step = config().mobile() ? 2 : 1;
    while (2 * (m_fontSize - step) >= m_originalFontSize && mustShrink())
        setFontSize(m_fontSize - step);
    m_room = text->size();
    m_isFitting = false;
}

// Until a layout is polished, which may be after its texts, another text has the room of the one before.
void TextShrinker::makeRoom()
{
    QList<QQuickItem *> layouts;
    for (QQuickItem *item = parentItem()->parentItem(); item; item = item->parentItem()) {
        if (item->inherits("QQuickLayout"))
            layouts.prepend(item);
    }
    for (QQuickItem *layout : std::as_const(layouts))
        layout->ensurePolished();
}

bool TextShrinker::mustShrink() const
{
    const QQuickItem &text = *parentItem();
    const int lineCount = text.property("lineCount").toInt();
    if (keepsWords() && lineCount > 1 && breaksWord(text.property("text").toString()))
        return true;
    const bool wraps = text.property("wrapMode").toInt() != 0;
    const bool isCropped = text.property("truncated").toBool() ||
                           (!wraps && text.property("contentWidth").toDouble() > text.width()) ||
                           std::floor(text.property("contentHeight").toDouble()) > std::ceil(text.height());
    // A line that runs on may be meant so where more lines are allowed.
    return isCropped && (wraps || lineCount >= maxDisplayedLines() || text.height() != text.implicitHeight());
}

bool TextShrinker::breaksWord(const QString &text) const
{
    if (!StringUtil::hasWhitespace(text))
        return true;
    if (!keepsAllWords())
        return false;
    // An address that is too long at any size leaves the words around it as they are.
    const double room = parentItem()->width();
    const double largest = room * 2 * m_fontSize / m_originalFontSize;
    const QFontMetricsF metrics(font());
    static const QRegularExpression gap(u"\\s+|(?<=-)"_s);
    const QStringList words = text.split(gap);
    return std::any_of(words.begin(), words.end(), [&](const QString &word) {
        const double width = metrics.horizontalAdvance(word);
        return width > room && width <= largest;
    });
}

#include "moc_TextShrinker.cpp"
