#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

class QJSEngine;
class QQmlEngine;

/// A measure with its size on tablets and on phones.
#define MEASURE(name, tablet, phone)                                                                         \
private:                                                                                                     \
    Q_PROPERTY(int name READ name NOTIFY phoneChanged)                                                       \
                                                                                                             \
public:                                                                                                      \
    int name() const                                                                                         \
    {                                                                                                        \
        return m_phone ? phone : tablet;                                                                     \
    }

/// The measures of all screens, in design units: `Guide.titleText`. A phone's unit is about half as large in
/// the hand as a tablet's.
class Guide : public QObject
{
    Q_OBJECT
    Q_PROPERTY(bool phone READ isPhone NOTIFY phoneChanged)
    QML_ELEMENT
    QML_SINGLETON

    // Type.
    MEASURE(figureText, 28, 38)
    MEASURE(titleText, 20, 28)
    MEASURE(headingText, 18, 28)
    MEASURE(bodyText, 16, 26)
    MEASURE(labelText, 14, 22)
    MEASURE(captionText, 13, 20)

    // Space.
    MEASURE(space1, 4, 4)
    MEASURE(space2, 8, 8)
    MEASURE(space3, 12, 12)
    MEASURE(space4, 16, 16)
    MEASURE(space5, 20, 20)
    MEASURE(space6, 24, 24)
    MEASURE(space7, 32, 32)
    MEASURE(margin, 20, 12)
    MEASURE(cardPadding, 16, 16)
    MEASURE(boxPadding, 24, 24)

    // Corners and lines.
    MEASURE(cardCorner, 16, 20)
    MEASURE(controlCorner, 10, 14)
    MEASURE(markCorner, 6, 8)
    MEASURE(line, 1, 2)
    MEASURE(strongLine, 2, 3)
    MEASURE(focusLine, 3, 3)
    MEASURE(focusGap, 2, 2)

    // Icons.
    MEASURE(markIcon, 20, 30)
    MEASURE(tickBox, 24, 40)
    MEASURE(mark, 26, 40)
    MEASURE(menuIcon, 24, 40)
    MEASURE(icon, 28, 40)
    MEASURE(commandIcon, 32, 44)
    MEASURE(iconPlate, 44, 60)
    MEASURE(barHeight, 14, 22)

    // What a finger must hit.
    MEASURE(target, 44, 60)
    MEASURE(targetGap, 6, 6)
    MEASURE(answerHeight, 44, 72)
    MEASURE(buttonHeight, 48, 76)
    MEASURE(commandHeight, 56, 76)
    MEASURE(switchHeight, 30, 48)
    MEASURE(switchWidth, 52, 84)

    // The frame around every screen.
    MEASURE(headerHeight, 64, 70)
    MEASURE(headerButton, 60, 72)
    MEASURE(menuBarHeight, 50, 50)
    MEASURE(menuEntry, 60, 84)
    MEASURE(sideMenuWidth, 350, 350)

public:
    static Guide &instance();
    static Guide *create(QQmlEngine *, QJSEngine *);

    bool isPhone() const { return m_phone; }
    void setPhone(bool phone);

signals:
    void phoneChanged();

private:
    Guide() = default;

    bool m_phone = false;
};

#undef MEASURE
