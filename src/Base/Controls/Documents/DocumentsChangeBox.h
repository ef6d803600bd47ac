#pragma once

#include <functional>

#include "IconButton.h"
#include "ScaledSkinnablePopUpElement.h"

/// Asks what to do with an entry of the student: two things, or nothing.
class DocumentsChangeBox : public ScaledSkinnablePopUpElement
{
    Q_OBJECT
    OBSERVABLE(QString, yesText, YesText, {})
    OBSERVABLE(QString, noText, NoText, {})
    OBSERVABLE(QString, abortText, AbortText, {})
    OBSERVABLE(QString, yesIcon, YesIcon, {})
    OBSERVABLE(QString, noIcon, NoIcon, {})
    OBSERVABLE(QString, abortIcon, AbortIcon, {})
    OBSERVABLE(double, yesIconScale, YesIconScale, 1)
    OBSERVABLE(double, noIconScale, NoIconScale, 1)
    OBSERVABLE(double, abortIconScale, AbortIconScale, 1)
    // At most one of them runs, once
    Q_PROPERTY(DocumentsChangeBox::Choice yes READ yes WRITE setYes)
    Q_PROPERTY(DocumentsChangeBox::Choice no READ no WRITE setNo)
    QML_ELEMENT

public:
    using Choice = std::function<void()>;

    using ScaledSkinnablePopUpElement::ScaledSkinnablePopUpElement;

    Choice yes() const { return m_yes; }
    void setYes(const Choice &yes) { m_yes = yes; }
    Choice no() const { return m_no; }
    void setNo(const Choice &no) { m_no = no; }

    QString spokenTitle() const override;
    bool isAlert() const override { return true; }
    bool isFullscreen() const override { return false; }
    PushButton *wayOut() const override { return btnClose; }

protected:
    void partAdded(const SkinPartBase &part) override;
    double fixedWidth() const override { return qQNaN(); }
    double scaleFactor() const override;

    SkinPart<IconButton> btnYes{this, "btnYes", SkinPartBase::Required};
    SkinPart<IconButton> btnNo{this, "btnNo", SkinPartBase::Required};
    SkinPart<IconButton> btnClose{this, "btnClose", SkinPartBase::Required};

private:
    void choose(const Choice &choice);

    Choice m_yes;
    Choice m_no;
};
