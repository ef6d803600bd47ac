#pragma once

#include <QQmlComponent>
#include <QVariant>

#include <pugixml.hpp>

#include "FailsafeImage.h"
#include "RichText.h"
#include "SkinnablePopUpElement.h"

/// Shows one page of information from the service: texts, a picture and links to further pages. It stands in
/// a pop-up or inside another screen, and loads its page when it comes on the screen. Tab leads to its text.
class InfoPage : public SkinnablePopUpElement
{
    Q_OBJECT
    // The page by its id or by its key, which counts when both are there.
    OBSERVABLE(double, infoPageId, InfoPageId, qQNaN(), load())
    OBSERVABLE(QString, infoPageKey, InfoPageKey, {}, load())
    /// The page is there for those too who are not logged in.
    OBSERVABLE(bool, unauthorized, Unauthorized, false)
    /// The question that the page explains; pages behind its links get it too.
    OBSERVABLE(double, questionId, QuestionId, qQNaN())
    /// Where these are set, the page looks different: a colour or a fill, a colour, a size in design units.
    OBSERVABLE(QVariant, backgroundColor, BackgroundColor, {})
    OBSERVABLE(QVariant, fontColor, FontColor, {})
    OBSERVABLE(QVariant, fontSize, FontSize, {})
    QML_ELEMENT

public:
    explicit InfoPage(QQuickItem *parent = nullptr);

    QString icon() const override { return QStringLiteral("iconCallSign"); }
    QString title() const override;
    bool showCloseButton() const override { return true; }
    bool close() override;

    bool isLoaded() const { return page(); }
    /// The service has answered that there is no such page.
    bool isMissing() const { return m_isMissing; }
    /// Shows the page, and asks the service for it unless it is there already.
    void load();

    /// A link inside the texts.
    Q_INVOKABLE void openAddress(const QString &address);

signals:
    /// The page is there, or what it says in its place.
    void textsChanged();

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;
    QAccessible::Role accessibleRole() const override
    {
        return accessibleText().isEmpty() ? QAccessible::NoRole : QAccessible::Paragraph;
    }
    QString accessibleText() const override;

    /// Puts the title into the window around the page, or else above the texts.
    virtual void updateTitle();
    /// The key of the title of pages without a header.
    virtual QString defaultTitleKey() const { return QStringLiteral("MessageBox.Information"); }
    /// The second text; null hides it.
    virtual QString text2() const;
    /// Where else there is help, with markup; null on most pages.
    virtual QString faqAndSupport() const { return {}; }
    /// Where the pictures in the app come from; empty where the page does not tell.
    virtual QString imageReference() const { return {}; }
    /// What the student has, as the keys of its texts name it.
    static QStringList ownedProducts();

    /// Everything but the title; hidden while there is no page.
    SkinPart<QQuickItem> cntInfoPage{this, "cntInfoPage", SkinPartBase::Required};
    SkinPart<QQuickItem> lblTitle{this, "lblTitle", SkinPartBase::Required};
    /// Holds the picture and the first text.
    SkinPart<QQuickItem> grpBody1{this, "grpBody1", SkinPartBase::Required};
    SkinPart<FailsafeImage> imageDisplay{this, "imageDisplay", SkinPartBase::Required};
    SkinPart<RichText> rtxtBody1{this, "rtxtBody1", SkinPartBase::Required};
    SkinPart<RichText> rtxtBody2{this, "rtxtBody2", SkinPartBase::Required};
    SkinPart<RichText> rtxtFaqAndSupport{this, "rtxtFaqAndSupport", SkinPartBase::Required};
    SkinPart<QQuickItem> lblImageReference{this, "lblImageReference"};
    SkinPart<QQuickItem> cntLinks{this, "cntLinks", SkinPartBase::Required};
    SkinPart<QQmlComponent> fctLink{this, "fctLink", SkinPartBase::Required};

private:
    void sayTexts();
    /// False while the page is not there.
    bool update();
    /// Says in the place of the page that it could not be loaded.
    void showNotice();
    void updateBody(const pugi::xml_node &page);
    void updateLinks(const pugi::xml_node &page);
    pugi::xml_node page() const;

    bool m_isOnScreen = false;
    bool m_isMissing = false;
};
