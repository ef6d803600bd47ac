#pragma once

#include <functional>

#include "VideoPopUpElement.h"

/// The film that belongs to a question. Students watch it as in the exam: they cannot stop or wind it.
class QuestionVideoPopUpElement : public VideoPopUpElement
{
    Q_OBJECT
    /// Runs once, when the film can really be seen: a start that fails does not count.
    Q_PROPERTY(std::function<void()> started READ started WRITE setStarted)
    QML_ELEMENT

public:
    explicit QuestionVideoPopUpElement(QQuickItem *parent = nullptr) : VideoPopUpElement(parent)
    {
        setAllowControlBar(false);
    }

    std::function<void()> started() const { return m_started; }
    void setStarted(const std::function<void()> &started) { m_started = started; }

    bool isStageElement() const override { return true; }
    bool allowCloseOnOutsideClick() const override { return false; }

protected:
    void setUpPlayer() override;

private:
    std::function<void()> m_started;
};
