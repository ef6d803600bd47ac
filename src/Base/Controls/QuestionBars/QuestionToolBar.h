#pragma once

#include <array>

#include "DataGroup.h"
#include "ISimpleQuestionContainer.h"
#include "SkinnedComponent.h"
#include "ToolButton.h"

class IQuestion;
class IQuestionVariant;

/// The learning aids of the current question. Which of them there are depends on the account; those that the
/// question lacks are disabled.
class QuestionToolBar : public SkinnedComponent
{
    Q_OBJECT
    OBSERVABLE(ISimpleQuestionContainer *, questions, Questions, nullptr, followQuestions())
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    /// Shows which aids there are. Open panels stay open if only the language or the connection has changed.
    virtual void updateDisplay(bool languageOnly);

    Q_INVOKABLE void closePanels();

protected:
    QString currentSkinState() const override;
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;
    bool eventFilter(QObject *stage, QEvent *event) override;

    /// Opens and closes the short help.
    virtual void onHint1Click();
    /// Shows the long one.
    virtual void onHint2Click();

    /// Null while there is nothing to help with.
    std::shared_ptr<IQuestion> question() const;
    ToolButton *learnTextButton() const;
    /// A panel is open while its button is selected.
    void select(ToolButton *button, bool selected);

    static bool hasSmartQuestionHelp();

    static constexpr auto Required = SkinPartBase::Required;
    /// The short help.
    SkinPart<QQuickItem> lblHint1{this, "lblHint1", Required};
    SkinPart<PushButton> btnCloseHint1{this, "btnCloseHint1"};
    SkinPart<ToolButton> btnHint1{this, "btnHint1", Required};
    SkinPart<ToolButton> btnHint2{this, "btnHint2", Required};
    SkinPart<ToolButton> btnBook{this, "btnBook", Required};
    SkinPart<ToolButton> btnVideo{this, "btnVideo", Required};
    SkinPart<ToolButton> btnSmartQuestionHelp{this, "btnSmartQuestionHelp", Required};
    SkinPart<ToolButton> btnVariations{this, "btnVariations", Required};
    SkinPart<ToolButton> btnZoom{this, "btnZoom", Required};
    SkinPart<ToolButton> btnPlay{this, "btnPlay"};
    /// The technical terms of a professional driver's question, which take the place of the short help.
    SkinPart<DataGroup> termTranslationGroup{this, "termTranslationGroup"};
    SkinPart<PushButton> btnCloseTermTranslation{this, "btnCloseTermTranslation"};
    /// They choose the language of the terms that their names end with.
    std::array<SkinPart<TouchButton>, 7> btnLanguages{{{this, "btnEN"},
                                                       {this, "btnRU"},
                                                       {this, "btnTU"},
                                                       {this, "btnAR"},
                                                       {this, "btnFR"},
                                                       {this, "btnPL"},
                                                       {this, "btnRM"}}};

private:
    /// Gets the keys that nobody has taken.
    QPointer<QQuickItem> m_stage;
    void followQuestions();
    Q_SLOT void refresh() { updateDisplay(true); }
    void onBookClick();
    void onVideoClick();
    void onSmartQuestionHelpClick();
    static void showSmartQuestionHelp(const IQuestion &question);
    void onVariationsClick();
    void onZoomClick();
    void onPlayClick();
    QVariantList terms() const;
    void updateTerms();
    /// What the open panel has to tell.
    void sayHelp();

    QMetaObject::Connection m_following;
    bool m_isHelpLoading = false;
};
