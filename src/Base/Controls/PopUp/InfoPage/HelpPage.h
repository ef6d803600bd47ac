#pragma once

#include "InfoPage.h"
#include "PushButton.h"

/// The help of a screen, with ways to more of it.
class HelpPage : public InfoPage
{
    Q_OBJECT
    QML_ELEMENT

public:
    using InfoPage::InfoPage;

    QString icon() const override { return QStringLiteral("iconHelp"); }
    /// The button of the video tour stands below what scrolls.
    Qt::ScrollBarPolicy verticalScrollPolicy() const override { return Qt::ScrollBarAlwaysOff; }

protected:
    QString currentSkinState() const override;
    void partAdded(const SkinPartBase &part) override;
    QString defaultTitleKey() const override { return QStringLiteral("TopMenu.Help"); }
    QString text2() const override;
    QString faqAndSupport() const override;

    SkinPart<PushButton> btnVideoTour{this, "btnVideoTour"};
};
