#pragma once

#include <QStringList>

#include "PushButton.h"
#include "QuestionToolBar.h"

class IPracticalPackageElement;

/// Plays the open practical package, one element after the other.
class PracticalPackageView : public SkinnedComponent
{
    Q_OBJECT
    /// What became of the elements that show it: "correct", "wrong" or nothing.
    Q_PROPERTY(QStringList results READ results NOTIFY changed)
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    QStringList results() const;
    Q_INVOKABLE void explainResults() const;

signals:
    void changed();

protected:
    void enterScreen() override;
    void partAdded(const SkinPartBase &part) override;

    /// The learning aids, for elements that are questions.
    SkinPart<QuestionToolBar> toolBar{this, "toolBar", SkinPartBase::Required};
    /// For a film that did not start by itself.
    SkinPart<PushButton> btnPlay{this, "btnPlay", SkinPartBase::Required};

private:
    Q_SLOT void updateDisplay();
    void play();

    /// Was played by itself.
    std::shared_ptr<IPracticalPackageElement> m_shown;
};
