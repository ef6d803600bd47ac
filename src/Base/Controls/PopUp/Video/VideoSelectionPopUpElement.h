/*
 * Holds the films for one question from construction until one is picked, and gives NaN instead of
 * a position for the four edges of the pop-up.
 */
#pragma once

#include "DataGroup.h"
#include "IQuestionVariant.h"
#include "SkinnablePopUpElement.h"

/// Lets the student choose one of the films that help with a question. It stays open below the film.
class VideoSelectionPopUpElement : public SkinnablePopUpElement
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnablePopUpElement::SkinnablePopUpElement;
    VideoSelectionPopUpElement(const QList<HelpVideo> &videos, qint64 questionId);

    QString spokenTitle() const override;
    bool showCloseButton() const override { return true; }
    // NaN equals nothing, not even itself, so a caller has to test these four edges with qIsNaN();
    // a comparison with == fails.
    double popUpLeft() const override { return qQNaN(); }
    double popUpRight() const override { return qQNaN(); }
    double popUpTop() const override { return qQNaN(); }
    double popUpBottom() const override { return qQNaN(); }
    bool isAlert() const override { return true; }

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<DataGroup> videoGroup{this, "videoGroup", SkinPartBase::Required};

private:
    void play(const HelpVideo &video) const;

    // A list of its own, since a row is picked long after the constructor has returned. It must
    // not change once the labels are on show.
    QList<HelpVideo> m_videos;
    qint64 m_questionId = 0;
};
