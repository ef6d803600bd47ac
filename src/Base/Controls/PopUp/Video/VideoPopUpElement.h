#pragma once

#include <QUrl>

#include "SkinnablePopUpElement.h"
#include "VideoPlayer.h"

/// Plays one film over the screen, and closes when it is over.
class VideoPopUpElement : public SkinnablePopUpElement
{
    Q_OBJECT
    OBSERVABLE(QUrl, source, Source, {})
    OBSERVABLE(QString, title, Title, {})
    OBSERVABLE(bool, allowControlBar, AllowControlBar, true)
    OBSERVABLE(bool, allowClose, AllowClose, true)
    // What the film is and helps with.
    OBSERVABLE(double, questionId, QuestionId, qQNaN())
    OBSERVABLE(int, level, Level, 2)
    OBSERVABLE(qint64, mediaItemLanguageId, MediaItemLanguageId, 0)
    QML_ELEMENT

public:
    using SkinnablePopUpElement::SkinnablePopUpElement;

    QString icon() const override { return QStringLiteral("iconVideo"); }
    QString spokenTitle() const override;
    bool showCloseButton() const override { return allowClose(); }
    double popUpLeft() const override { return qQNaN(); }
    double popUpRight() const override { return qQNaN(); }
    double popUpTop() const override { return qQNaN(); }
    double popUpBottom() const override { return qQNaN(); }
    // The film takes the room that there is.
    Qt::ScrollBarPolicy verticalScrollPolicy() const override { return Qt::ScrollBarAlwaysOff; }
    bool isVideo() const override { return true; }
    bool isStageElement() const override;
    bool close() override;

signals:
    /// Once, when the pop-up begins to close.
    void closed();

protected:
    void partAdded(const SkinPartBase &part) override;
    /// Gives the player its film.
    virtual void setUpPlayer();

    SkinPart<VideoPlayer> videoPlayer{this, "videoPlayer", SkinPartBase::Required};

private:
    bool m_isClosed = false;
};
