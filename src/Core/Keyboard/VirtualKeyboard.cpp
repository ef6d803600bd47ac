#include "VirtualKeyboard.h"

using namespace Qt::StringLiterals;

namespace {

/// The return key stands beside these.
constexpr int RETURN_ROWS[] = {1, 2};

bool isBesideReturn(qsizetype row)
{
    return row == RETURN_ROWS[0] || row == RETURN_ROWS[1];
}

/// A key for each character, with what it types with shift below it.
QList<KeyRecord> characters(const QString &labels, const QString &shiftedLabels)
{
    QList<KeyRecord> keys;
    for (qsizetype i = 0; i < labels.size(); ++i)
        keys += {.label = labels[i], .shiftedLabel = shiftedLabels[i]};
    return keys;
}

} // namespace

QList<QList<KeyRecord>> VirtualKeyboard::keyArray() const
{
    const double k = keyWidth();
    const auto ending = [k](const QString &text) {
        return KeyRecord{.label = text, .shiftedLabel = text, .width = 1.625 * k};
    };
    const KeyRecord backspace{.command = u"DELETE"_s, .icon = u"keyboardBackspace"_s, .stretch = true};
    const KeyRecord tab{.command = u"TAB"_s, .icon = u"keyboardTab"_s, .width = 1.75 * k};
    const KeyRecord capsLock{
        .command = u"CAPS"_s, .icon = u"keyboardCapslock"_s, .width = 2 * k, .toggle = true};
    const KeyRecord leftShift{
        .command = u"SHIFT"_s, .icon = u"keyboardShift"_s, .stretch = true, .toggle = true};
    const KeyRecord rightShift{
        .command = u"SHIFT"_s, .icon = u"keyboardShift"_s, .width = 3.25 * k, .toggle = true};
    const KeyRecord space{.label = u" "_s, .shiftedLabel = u" "_s, .stretch = true};
    return {
        characters(u"^1234567890ß´"_s, u"°!\"§$%&/()=?`"_s) << backspace,
        QList{tab} + characters(u"qwertzuiopü+"_s, u"QWERTZUIOPÜ*"_s),
        QList{capsLock} + characters(u"asdfghjklöä#"_s, u"ASDFGHJKLÖÄ'"_s),
        QList{leftShift} + characters(u"<yxcvbnm,.-"_s, u">YXCVBNM;:_"_s) << rightShift,
        characters(u"@"_s, u"@"_s) << ending(u".de"_s) << space << ending(u".com"_s) << ending(u".org"_s)
                                   << ending(u".net"_s),
    };
}

void VirtualKeyboard::createKeys()
{
    const auto rows = keyArray();
    for (const QList<KeyRecord> &row : rows) {
        QList<VirtualKeyboardButton *> &keys = m_rows.emplaceBack();
        for (const KeyRecord &data : row) {
            keys += createKey(data);
            keys.last()->setLeftAligned(!data.icon.isEmpty());
        }
    }
    m_returnKey =
        createKey({.command = u"ENTER"_s, .icon = u"keyboardReturn"_s, .width = 1.625 * keyWidth()});
}

/// Without what stretches.
double VirtualKeyboard::rowWidth(qsizetype row) const
{
    double width = (m_rows[row].size() - 1) * spacing();
    for (const VirtualKeyboardButton *key : m_rows[row]) {
        if (!key->data().stretch)
            width += key->data().width > 0 ? key->data().width : keyWidth();
    }
    return width;
}

void VirtualKeyboard::placeKeys()
{
    const double returnWidth = m_returnKey->data().width;
    const double pitch = keyHeight() + spacing();
    double widest = 0;
    for (qsizetype row = 0; row < m_rows.size(); ++row)
        widest = std::max(widest, rowWidth(row) + (isBesideReturn(row) ? spacing() + returnWidth : 0));
    setImplicitSize(widest, m_rows.size() * pitch - spacing());

    const double returnLeft = width() - returnWidth;
    for (qsizetype row = 0; row < m_rows.size(); ++row) {
        const double room = (isBesideReturn(row) ? returnLeft - spacing() : width()) - rowWidth(row);
        const auto stretching =
            std::ranges::count_if(m_rows[row], [](auto *key) { return key->data().stretch; });
        double left = 0;
        for (VirtualKeyboardButton *key : m_rows[row]) {
            const KeyRecord &data = key->data();
            const double width = data.stretch     ? room / double(stretching)
                                 : data.width > 0 ? data.width
                                                  : keyWidth();
            placeKey(key, {left, row * pitch, width, keyHeight()});
            left += width + spacing();
        }
    }
    placeKey(m_returnKey, {returnLeft, RETURN_ROWS[0] * pitch, returnWidth, pitch + keyHeight()});
}

#include "moc_VirtualKeyboard.cpp"
