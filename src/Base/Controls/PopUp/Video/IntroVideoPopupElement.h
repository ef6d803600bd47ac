#pragma once

#include <functional>

#include "VideoPopUpElement.h"

/// A film on the whole stage: the tour of the app, or a course's.
class IntroVideoPopupElement : public VideoPopUpElement
{
    Q_OBJECT
    /// Runs once, when the film closes.
    Q_PROPERTY(std::function<void()> whenClosed READ whenClosed WRITE setWhenClosed)
    QML_ELEMENT

public:
    explicit IntroVideoPopupElement(QQuickItem *parent = nullptr);

    std::function<void()> whenClosed() const { return m_whenClosed; }
    void setWhenClosed(const std::function<void()> &whenClosed) { m_whenClosed = whenClosed; }

    bool isStageElement() const override { return true; }

private:
    std::function<void()> m_whenClosed;
};
