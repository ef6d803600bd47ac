#include "SimpleVirtualKeyboard.h"

void SimpleVirtualKeyboard::createKeys()
{
    const auto records = keyArray();
    for (const KeyRecord &data : records)
        createKey(data);
}

void SimpleVirtualKeyboard::placeKeys()
{
    const int rows = (int(buttons().size()) + columns() - 1) / columns();
    const VirtualKeyboardButton *first = buttons().first();
    setImplicitSize(columns() * (first->implicitWidth() + spacing()) - spacing(),
                    rows * (first->implicitHeight() + spacing()) - spacing());

    const double columnPitch = (width() + spacing()) / columns();
    const double rowPitch = (height() + spacing()) / rows;
    for (int i = 0; i < buttons().size(); ++i) {
        placeKey(buttons()[order().isEmpty() ? i : order()[i]],
                 {i % columns() * columnPitch, i / columns() * rowPitch, columnPitch - spacing(),
                  rowPitch - spacing()});
    }
}

#include "moc_SimpleVirtualKeyboard.cpp"
