#pragma once

#include <QObject>
#include <QVariant>
#include <QtQml/qqmlregistration.h>

class RadioButton;

/// Lets at most one of its buttons be selected. Each button names its group.
class RadioButtonGroup : public QObject
{
    Q_OBJECT
    Q_PROPERTY(RadioButton *selection READ selection WRITE setSelection NOTIFY selectionChanged)
    /// The value of the selected button; a value that no button has selects none, until one comes that has
    /// it.
    Q_PROPERTY(QVariant selectedValue READ selectedValue WRITE setSelectedValue NOTIFY selectionChanged)
    QML_ELEMENT

public:
    using QObject::QObject;

    RadioButton *selection() const { return m_selection; }
    void setSelection(RadioButton *button);

    QVariant selectedValue() const;
    void setSelectedValue(const QVariant &value);

signals:
    void selectionChanged();
    /// The student has chosen another button.
    void change();

private:
    friend class RadioButton;

    /// The button is new, or has another value.
    void takeIn(RadioButton *button);
    void letGo(RadioButton *button);
    void onSelectedChanged(RadioButton *button);
    /// The button that stands next on the screen, from the last one on to the first.
    RadioButton *neighbour(RadioButton *button, bool forwards) const;
    /// The tabulator key reaches the selected button alone; from there the arrow keys lead on.
    void updateTabStops();

    QList<RadioButton *> m_buttons;
    RadioButton *m_selection = nullptr;
    QVariant m_awaitedValue;
};
