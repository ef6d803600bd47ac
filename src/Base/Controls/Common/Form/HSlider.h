#pragma once

#include "SkinnedComponent.h"

/// Sets a number by dragging a thumb along a track, by a press on the track, or by keyboard.
class HSlider : public SkinnedComponent
{
    Q_OBJECT
    // Screen readers know these by their names.
    OBSERVABLE(double, minimumValue, MinimumValue, 0, setValue(m_value))
    OBSERVABLE(double, maximumValue, MaximumValue, 100, setValue(m_value))
    /// The values lie this far from one another.
    OBSERVABLE(double, stepSize, StepSize, 1, setValue(m_value))
    /// Written by its name, once the slider is complete, it is the student's choice made with a screen
    /// reader.
    Q_PROPERTY(double value READ value WRITE choose NOTIFY valueChanged)
    /// How far along the track the thumb stands, from 0 to 1.
    Q_PROPERTY(double position READ position NOTIFY valueChanged)
    Q_PROPERTY(bool dragged READ isDragged NOTIFY draggedChanged)
    QML_ELEMENT

public:
    explicit HSlider(QQuickItem *parent = nullptr);

    double value() const { return m_value; }
    /// Takes the nearest value that there is.
    void setValue(double value);

    double position() const;
    bool isDragged() const { return m_dragged; }

signals:
    void valueChanged();
    void draggedChanged();
    /// The student has moved the thumb.
    void change();

protected:
    QString currentSkinState() const override;
    QAccessible::Role accessibleRole() const override { return QAccessible::Slider; }

    void componentComplete() override;
    void mousePressEvent(QMouseEvent *event) override;
    void mouseMoveEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void mouseUngrabEvent() override;
    void keyPressEvent(QKeyEvent *event) override;

    SkinPart<QQuickItem> track{this, "track", SkinPartBase::Required};
    SkinPart<QQuickItem> thumb{this, "thumb", SkinPartBase::Required};

private:
    void choose(double value);
    void moveThumb(const QPointF &point);
    bool isMirrored();
    void setDragged(bool dragged);

    double m_value = 0;
    bool m_dragged = false;
    /// Where the thumb was taken, from its middle.
    double m_grip = 0;
    QObject *m_layoutMirroring = nullptr;
};
