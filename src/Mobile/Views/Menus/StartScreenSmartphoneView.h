#pragma once

#include "StartScreenView.h"

/// The start screen on phones: higher tiles, which share the width that the phone has.
class StartScreenSmartphoneView : public StartScreenView
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit StartScreenSmartphoneView(QQuickItem *parent = nullptr);

protected:
    double tileWidth() const override { return (m_contentWidth - 3 * gap()) / 2; }
    double middleTileWidth() const override { return (m_contentWidth - 4 * gap()) / 3; }
    double topHeight() const override { return 331; }
    double bottomHeight() const override { return 203; }
    double gap() const override { return 12; }

private:
    double m_contentWidth;
};
