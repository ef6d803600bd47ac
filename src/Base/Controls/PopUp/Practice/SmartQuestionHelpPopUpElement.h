#pragma once

#include "DrawingArea.h"
#include "IconButton.h"
#include "RubbedPicture.h"
#include "SkinnablePopUpElement.h"
#include "SmartQuestionToolData.h"

#include <array>
#include <optional>

/// The picture help of a question: the student rubs a picture free, with up to three tools, until the
/// solution is offered. It shows the help that was loaded last.
class SmartQuestionHelpPopUpElement : public SkinnablePopUpElement
{
    Q_OBJECT
    /// NaN for a help that a presenting host asked for.
    Q_PROPERTY(double questionId MEMBER m_questionId)
    /// A picture cannot be loaded.
    OBSERVABLE(bool, hasFailed, HasFailed, false)
    QML_ELEMENT

public:
    using SkinnablePopUpElement::SkinnablePopUpElement;

    QString title() const override;
    QString icon() const override;
    bool showCloseButton() const override { return true; }
    bool isFullscreen() const override;
    double popUpLeft() const override { return 0; }
    double popUpRight() const override { return 0; }
    double popUpTop() const override { return 0; }
    double popUpBottom() const override { return 0; }
    bool close() override;

protected:
    QString currentSkinState() const override;
    void partAdded(const SkinPartBase &part) override;

    static constexpr auto Required = SkinPartBase::Required;
    SkinPart<RubbedPicture> ctlImage{this, "ctlImage", Required};
    SkinPart<DrawingArea> grpDrawingArea{this, "grpDrawingArea", Required};
    SkinPart<QQuickItem> txtInstruction{this, "txtInstruction"};
    /// The whole panel with the text.
    SkinPart<QQuickItem> txtSolution{this, "txtSolution"};
    /// A button, or something that bubbles "click".
    SkinPart<SkinnedComponent> btnFinal{this, "btnFinal"};

private:
    struct Tool
    {
        SkinPart<IconButton> uncover;
        SkinPart<IconButton> undo;
        /// Null unless the help offers the tool.
        SmartQuestionToolData *data = nullptr;
    };

    void startWhenLaidOut();
    void start();
    void take(const Tool &tool, bool undo);
    void setCurrentToolButton(IconButton *button);
    void onStroke(const QPointF &position);
    void onFinal();

    std::array<Tool, 3> m_tools{{{{this, "btnEraser"}, {this, "btnEraserUndo"}},
                                 {{this, "btnMagicWand"}, {this, "btnMagicWandUndo"}},
                                 {{this, "btnTorch"}, {this, "btnTorchUndo"}}}};
    double m_questionId = qQNaN();
    bool m_isStarted = false;
    IconButton *m_currentToolButton = nullptr;
    SmartQuestionToolData *m_currentData = nullptr;
    bool m_undo = true;
    /// Where the finger was last; nowhere before a stroke.
    std::optional<QPointF> m_lastPosition;
    bool m_isSolved = false;
};
