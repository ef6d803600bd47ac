#pragma once

#include "DataGroup.h"
#include "FailsafeImage.h"
#include "ScaledSkinnablePopUpElement.h"
#include "TouchButton.h"

/// The student's papers at the driving school: documents, invoices, the way to the exam task, and the balance.
class DocumentView : public ScaledSkinnablePopUpElement
{
    Q_OBJECT
    /// The invoices are in sight, and not the documents.
    OBSERVABLE(bool, showsInvoices, ShowsInvoices, false, update())
    /// There is nothing in the list that is in sight.
    OBSERVABLE(bool, isListEmpty, IsListEmpty, false)
    QML_ELEMENT

public:
    using ScaledSkinnablePopUpElement::ScaledSkinnablePopUpElement;

    QString title() const override;
    QString titleInfo() const override;
    QString icon() const override { return QStringLiteral("iconDocuments"); }
    double iconScale() const override { return 0.75; }
    bool showCloseButton() const override { return true; }
    bool isAlert() const override { return false; }
    Qt::ScrollBarPolicy verticalScrollPolicy() const override { return Qt::ScrollBarAlwaysOff; }

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;
    QString currentSkinState() const override;
    // The skin has its measures for tablets.
    double scaleFactor() const override { return 1; }
    double fixedWidth() const override { return qQNaN(); }

    SkinPart<QQuickItem> mofaTitleLbl{this, "mofaTitleLbl", SkinPartBase::Required};
    SkinPart<SkinnedComponent> examTaskRequestComponent{this, "examTaskRequestComponent",
                                                        SkinPartBase::Required};
    SkinPart<SkinnedComponent> examTaskComponent{this, "examTaskComponent"};
    SkinPart<FailsafeImage> decoImage{this, "decoImage"};
    SkinPart<QQuickItem> paymentCommonLblText{this, "paymentCommonLblText"};
    SkinPart<QQuickItem> paymentCommonLblBalance{this, "paymentCommonLblBalance"};
    SkinPart<QQuickItem> paymentCommercialToPayLbl{this, "paymentCommercialToPayLbl", SkinPartBase::Required};
    SkinPart<QQuickItem> paymentCommercialPayedLbl{this, "paymentCommercialPayedLbl", SkinPartBase::Required};
    SkinPart<QQuickItem> paymentCommercialSaldoTitle{this, "paymentCommercialSaldoTitle"};
    SkinPart<QQuickItem> paymentCommercialSaldoLbl{this, "paymentCommercialSaldoLbl"};
    SkinPart<TouchButton> saldoInfoButton{this, "saldoInfoButton"};
    SkinPart<TouchButton> btnPayNow{this, "btnPayNow", SkinPartBase::Required};
    SkinPart<TouchButton> btnDocuments{this, "btnDocuments", SkinPartBase::Required};
    SkinPart<TouchButton> btnInvoices{this, "btnInvoices", SkinPartBase::Required};
    SkinPart<DataGroup> menuGroup{this, "menuGroup", SkinPartBase::Required};
    SkinPart<DataGroup> menuGroupInvoices{this, "menuGroupInvoices"};

private:
    void update();
    void updateBalance();
    void updateLists();
};
