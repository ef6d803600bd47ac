#pragma once

#include <functional>

#include "IconButton.h"
#include "MonthCalendar.h"
#include "ScaledSkinnablePopUpElement.h"

/// Asks which licences the student already has, and since when where the training for a bus needs to know.
class PriorPossessionBox : public ScaledSkinnablePopUpElement
{
    Q_OBJECT
    Q_PROPERTY(QString title READ title NOTIFY change)
    /// Gets the keys of the classes, and a date where one was asked for. It is not called when the student
    /// leaves without an answer.
    Q_PROPERTY(PriorPossessionBox::Answer answer READ answer WRITE setAnswer)
    // For the choice of the year
    Q_PROPERTY(QDateTime startYear READ startYear CONSTANT)
    Q_PROPERTY(QDateTime endYear READ endYear CONSTANT)
    Q_PROPERTY(QDateTime currentSelectedCalendarDay READ currentSelectedCalendarDay NOTIFY change)
    // That day in words
    Q_PROPERTY(QString day READ day NOTIFY change)
    Q_PROPERTY(QString weekday READ weekday NOTIFY change)
    QML_ELEMENT

public:
    using Answer = std::function<void(const QStringList &classes, const QDateTime &date)>;

    using ScaledSkinnablePopUpElement::ScaledSkinnablePopUpElement;

    QString title() const override;
    Answer answer() const { return m_answer; }
    void setAnswer(const Answer &answer) { m_answer = answer; }

    QDateTime startYear() const;
    QDateTime endYear() const;
    QDateTime currentSelectedCalendarDay() const;
    QString day() const;
    QString weekday() const;

    /// In the order in which they were chosen.
    QStringList selectedClasses() const { return m_selectedClasses; }
    void addSelectedClass(const QString &key);
    void removeSelectedClass(const QString &key);
    PushButton *wayOut() const override;

signals:
    void change();

protected:
    void partAdded(const SkinPartBase &part) override;
    QString currentSkinState() const override;

    SkinPart<IconButton> a1ClassBtn{this, "a1ClassBtn", SkinPartBase::Required};
    SkinPart<IconButton> a2ClassBtn{this, "a2ClassBtn", SkinPartBase::Required};
    SkinPart<IconButton> bClassBtn{this, "bClassBtn", SkinPartBase::Required};
    SkinPart<IconButton> cClassBtn{this, "cClassBtn", SkinPartBase::Required};
    SkinPart<IconButton> c1ClassBtn{this, "c1ClassBtn", SkinPartBase::Required};
    SkinPart<IconButton> dClassBtn{this, "dClassBtn", SkinPartBase::Required};
    SkinPart<IconButton> d1ClassBtn{this, "d1ClassBtn", SkinPartBase::Required};
    SkinPart<IconButton> btnClose{this, "btnClose", SkinPartBase::Required};
    SkinPart<IconButton> btnNext{this, "btnNext", SkinPartBase::Required};
    SkinPart<IconButton> btnBack{this, "btnBack", SkinPartBase::Required};
    SkinPart<IconButton> btnSent{this, "btnSent", SkinPartBase::Required};
    SkinPart<MonthCalendar> dateCalendar{this, "dateCalendar", SkinPartBase::Required};

private:
    bool needsPriorPossessionDate() const;
    QString neededDateClass() const;
    void onClassClick(IconButton *button, const QString &key);
    void onNextClick();
    void showDateStage(bool shown);
    void finish(const QDateTime &date);

    QStringList m_selectedClasses;
    Answer m_answer;
    bool m_isDateStage = false;
};
