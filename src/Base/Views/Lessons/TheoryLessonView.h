/*
 * Declares the view that switches between theory and driving lessons by one flag, from which the
 * skin state follows. The skin supplies the parts declared here; the view fills the groups, shows
 * or hides labels and buttons, and attaches the clicks. QML reads the exam dates through
 * properties that share a single change signal. The records live in the session, so several views
 * would show the same ones.
 */
#pragma once

#include "DataGroup.h"
#include "IconButton.h"
#include "ScaledSkinnablePopUpElement.h"

/// How far the student's training at the school is: theory lessons on one page, driving lessons on the other.
/// What the school does not record the student adds here. A window on tablets, a screen on phones.
class TheoryLessonView : public ScaledSkinnablePopUpElement
{
    Q_OBJECT
    // The exams' dates in words; empty without one
    Q_PROPERTY(QString weekday READ weekday NOTIFY change)
    Q_PROPERTY(QString day READ day NOTIFY change)
    Q_PROPERTY(QString time READ time NOTIFY change)
    Q_PROPERTY(QString secondWeekday READ secondWeekday NOTIFY change)
    Q_PROPERTY(QString secondDay READ secondDay NOTIFY change)
    QML_ELEMENT

public:
    using ScaledSkinnablePopUpElement::ScaledSkinnablePopUpElement;

    QString title() const override;
    QString titleInfo() const override;
    QString icon() const override { return QStringLiteral("iconTheoryCourse"); }
    double iconScale() const override { return 0.75; }
    bool showCloseButton() const override { return true; }
    // Leaving by a click beside the window is ruled out; close() is where the records are saved.
    bool allowCloseOnOutsideClick() const override { return false; }
    bool isAlert() const override { return false; }
    bool close() override;

    // Static because it reads the session's records only and needs no view.
    static bool allLessonsComplete();

    QString weekday() const;
    QString day() const;
    QString time() const;
    QString secondWeekday() const;
    QString secondDay() const;

signals:
    // Notifies for the five date texts together; updateLbls() emits it, so a changed date reaches
    // QML through that method.
    void change();

protected:
    // It is drawn for tablets, too.
    double scaleFactor() const override { return 1; }
    double fixedWidth() const override { return qQNaN(); }
    void partAdded(const SkinPartBase &part) override;
    void componentComplete() override;
    void enterScreen() override;
    QString currentSkinState() const override;

    // The two toggles go through showTheory(), which ignores the page that is already open.
    SkinPart<IconButton> theoryToggleButton{this, "theoryToggleButton", SkinPartBase::Required};
    SkinPart<IconButton> praxisToggleButton{this, "praxisToggleButton", SkinPartBase::Required};
    SkinPart<QQuickItem> theorySelectedView{this, "theorySelectedView", SkinPartBase::Required};
    SkinPart<QQuickItem> praxisSelectedView{this, "praxisSelectedView", SkinPartBase::Required};
    SkinPart<QQuickItem> classFeedbackScroller{this, "classFeedbackScroller", SkinPartBase::Required};
    // Gets the same list of classes as topicClassGroup: one shows the progress, the other the
    // topics.
    SkinPart<DataGroup> classFeedbackGroup{this, "classFeedbackGroup", SkinPartBase::Required};
    SkinPart<DataGroup> topicClassGroup{this, "topicClassGroup", SkinPartBase::Required};
    // Has no rows while the theory page is open. showLists() also takes its presence as the sign
    // that the groups can be filled.
    SkinPart<DataGroup> praxisGroup{this, "praxisGroup", SkinPartBase::Required};
    SkinPart<QQuickItem> bottomAreaGroup{this, "bottomAreaGroup", SkinPartBase::Required};
    // This label and the next two are visible only with a valid first exam date.
    SkinPart<QQuickItem> dateWeekdayLbl{this, "dateWeekdayLbl", SkinPartBase::Required};
    SkinPart<QQuickItem> dateTitleLbl{this, "dateTitleLbl", SkinPartBase::Required};
    SkinPart<QQuickItem> dateLbl{this, "dateLbl", SkinPartBase::Required};
    // These three follow the second exam date alone, whatever the first one is.
    SkinPart<QQuickItem> secondDateWeekdayLbl{this, "secondDateWeekdayLbl", SkinPartBase::Required};
    SkinPart<QQuickItem> secondDateTitleLbl{this, "secondDateTitleLbl", SkinPartBase::Required};
    SkinPart<QQuickItem> secondDateLbl{this, "secondDateLbl", SkinPartBase::Required};
    // Offered while mandatory lessons are missing; newExamDateRequestBtn takes its place once they
    // are complete. Both need lessons that are recorded here and no exam date yet.
    SkinPart<PushButton> newHourRequestBtn{this, "newHourRequestBtn", SkinPartBase::Required};
    SkinPart<PushButton> newExamDateRequestBtn{this, "newExamDateRequestBtn", SkinPartBase::Required};
    SkinPart<PushButton> changeExamDateRequestBtn{this, "changeExamDateRequestBtn", SkinPartBase::Required};
    SkinPart<PushButton> btnInfo{this, "btnInfo", SkinPartBase::Required};
    // Explains how to add an exam date and appears together with newExamDateRequestBtn.
    // updateLbls() does nothing until this part is there.
    SkinPart<PushButton> btnInfoBottom{this, "btnInfoBottom", SkinPartBase::Required};

private:
    void showTheory(bool shown);
    // Refills the groups and then calls updateLbls(), so a caller needs no second call.
    void showLists();
    void updateLbls();
    void updateBottomArea();
    void addLessons();

    // True for theory, false for driving lessons; componentComplete() replaces this initial value.
    bool m_isTheoryState = true;
};
