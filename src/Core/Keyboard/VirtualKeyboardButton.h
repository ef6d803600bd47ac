#pragma once

#include "PushButton.h"

/// What one key of an on-screen keyboard types or does.
struct KeyRecord
{
    /// What the key types and shows, without and with shift; empty for commands.
    QString label;
    QString shiftedLabel;
    /// "CLOSE", "SHIFT", "CAPS", "DELETE", "DELETEALL", "TAB" or "ENTER"; empty for a key that types its
    /// label.
    QString command;
    /// The symbol that the key shows.
    QString icon;
    /// 0 is the keyboard's usual width.
    double width = 0;
    /// The key takes the width that its row has left.
    bool stretch = false;
    /// Each click turns the key from up to held down, or back.
    bool toggle = false;
};

/// One key of an on-screen keyboard. It never takes the focus from the input that it types into.
class VirtualKeyboardButton : public PushButton
{
    Q_OBJECT
    /// The key looks held down.
    OBSERVABLE(bool, selected, Selected, false, invalidateSkinState(), updateAccessible())
    /// Each click turns `selected` round.
    OBSERVABLE(bool, toggle, Toggle, false)
    OBSERVABLE(QString, icon, Icon, {}, showIcon())
    /// What the key shows stands at its left edge instead of in the middle.
    OBSERVABLE(bool, leftAligned, LeftAligned, false)
    QML_ELEMENT

public:
    explicit VirtualKeyboardButton(QQuickItem *parent = nullptr);

    const KeyRecord &data() const { return m_data; }
    void setData(const KeyRecord &data);

protected:
    void onMouseClick() override;
    QString currentSkinState() const override;
    void partAdded(const SkinPartBase &part) override;
    QString accessibleText() const override;
    void describe(QObject &accessible) const override;
    void enterScreen() override;

private:
    /// A letter is a capital on its key, whatever it types.
    void showCapital();
    void showIcon();

    KeyRecord m_data;
};
