/*
 * Fills the sheet's labels, light and skin state from the student, the product and the edition. On
 * entering the screen it subscribes to their changes. A new product, a new theme or the opening of
 * the sheet leads through refreshInSight() to a full update(), while changed student data or texts
 * renew only the labels and the light. Signals that come while the sheet is out of sight are
 * dropped, because coming into sight refreshes it anyway.
 */
#include "Dashboard.h"

#include "Accessors.h"
#include "ApplicationFeatureContainer.h"
#include "AttachedObject.h"
#include "DateUtil.h"
#include "Edition.h"
#include "Enum.h"
#include "GetText.h"
#include "ImageCacheManager.h"
#include "PrintButton.h"
#include "ProductLook.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "Student.h"
#include "Texts.h"
#include "ThemeManager.h"
#include "WriteLabel.h"

#include <QHash>
#include <QPointer>

using namespace Qt::StringLiterals;

namespace {

// Becomes null by itself when the sheet is destroyed; a sheet created later takes its place.
QPointer<Dashboard> s_instance;

void closeSheet()
{
    status().setShowDashboard(false);
}

} // namespace

Dashboard::Dashboard(QQuickItem *parent) : DashboardBlock(parent)
{
    s_instance = this;
}

Dashboard *Dashboard::instance()
{
    return s_instance;
}

QString Dashboard::logo()
{
    return ProductLook::current().smallProductLogo;
}

QStringList Dashboard::licenseClasses()
{
    QStringList keys = status().currentProductId() == Enum::PRODUCT_BGQ ? student().nvLicenseClassesKeys()
                                                                        : student().licenseClassesKeys();
    // Removes the class from this local list only. The caption in updateText() counts what is
    // left, so it turns singular when one class remains.
    if (edition().basicKnowledge)
        keys.removeAll(u"G"_s);
    return keys;
}

void Dashboard::partAdded(const SkinPartBase &part)
{
    DashboardBlock::partAdded(part);
    onClick(part, grpLogoClickArea, closeSheet);
    onClick(part, btnGuidedStatisticInfo, [] { explain(u"Info.LearningState.Guided"_s); });
    onClick(part, btnPracticeTimeInfo, [] { explain(u"Info.LearningState.PracticeTime"_s); });
    if (part == btnClose)
        connect(btnClose, &PushButton::pressed, this, closeSheet);
    else if (part == imgGuidedStatisticLight)
        updateGuidedStatisticLight();
}

QString Dashboard::currentSkinState() const
{
    // The product decides before the application type does, so the table below is not consulted
    // for it.
    if (status().currentProductId() == Enum::PRODUCT_BGQ)
        return u"BrindleCheck_bGQ"_s;
    // Several application types share a state, and a type without an entry gets "None".
    static const QHash<QString, QString> states{
        {Enum::APPLICATIONTYPE_Summit, u"Summit"_s},       {Enum::APPLICATIONTYPE_Ascent, u"Ascent"_s},
        {Enum::APPLICATIONTYPE_Tidepass, u"Ascent"_s},     {Enum::APPLICATIONTYPE_Slate, u"Ascent"_s},
        {Enum::APPLICATIONTYPE_Swiftscan, u"Swiftscan"_s}, {Enum::APPLICATIONTYPE_Midway, u"Swiftscan"_s}};
    return states.value(features().applicationType(), u"None"_s);
}

void Dashboard::enterScreen()
{
    DashboardBlock::enterScreen();
    subscribe(&status(), &StatusManager::productChanged, this, &Dashboard::refreshInSight);
    subscribe(&status(), &StatusManager::dashboard, this, &Dashboard::onOpen);
    subscribe(&ThemeManager::instance(), &ThemeManager::initialized, this, &Dashboard::refreshInSight);
    subscribe(&student(), &Student::change, this, &Dashboard::onDataChange);
    subscribe(&Texts::instance(), &Texts::changed, this, &Dashboard::onDataChange);
}

void Dashboard::onOpen()
{
    // It may still be in sight, sliding out.
    if (status().showDashboard())
        refreshInSight();
}

void Dashboard::onDataChange()
{
    // Without a skin the required labels do not exist yet, and updateText() uses them unchecked.
    if (!skin() || !isVisible())
        return;
    updateText();
    updateGuidedStatisticLight();
}

void Dashboard::update()
{
    // The print button and the class group are optional parts, so a skin may lack them; the
    // required ones need no such check.
    if (btnPrint)
        btnPrint->setShown(PrintButton::isAvailable());
    if (classGroup)
        classGroup->setVisible(!edition().ownLook);
    invalidateSkinState();
    updateText();
    updateGuidedStatisticLight();
    emit updated();
}

void Dashboard::updateText()
{
    // Until a student is loaded the labels keep what they had.
    if (!student().isLoaded())
        return;
    const bool isPartner = edition().partnerBrand;
    const QString title = getText(u"Common.LearningProgress"_s, student().name());
    // With a partner brand the title takes the place of the product name, and the breadcrumb and
    // the separate title are hidden below so that it does not appear twice.
    writeLabel(lblApplication, isPartner ? title : SessionData::stringTable().productName());
    writeLabel(lblTitle, title);
    breadcrumb->setVisible(!isPartner);
    lblTitle->setVisible(!isPartner);

    writeLabel(lblClass, getText(licenseClasses().size() > 1 ? u"General.Classes"_s : u"General.Class"_s));
    writeLabel(lblStartOfTraining, getText(u"General.StartOfTraining"_s));
    // A date that cannot be parsed is shown just as the account has it.
    const QDateTime start = DateUtil::parseDate_DD_MM_YYYY_HH_MM(student().startOfTraining());
    writeLabel(lblStartOfTrainingValue, start.isValid() ? SessionData::stringTable().getShortDateString(start)
                                                        : student().startOfTraining());
    cntDrivingSchool->setVisible(!student().drivingSchool().isEmpty() && !isPartner);
    writeLabel(lblDrivingSchool, getText(u"General.DrivingSchool"_s));
    writeLabel(lblDrivingSchoolValue, student().drivingSchool());
}

void Dashboard::updateGuidedStatisticLight()
{
    if (!imgGuidedStatisticLight || !student().isLoaded())
        return;
    // Green wins over yellow, and neither of them means red. The word becomes part of both the
    // image name and the text key: "Green" gives "dashboardGreenLight.jpg" and
    // "Access.Light.Green".
    const QString light = student().statusGreen()    ? u"Green"_s
                          : student().statusYellow() ? u"Yellow"_s
                                                     : u"Red"_s;
    ImageCacheManager::instance().setImageByName(
        Enum::IMAGE_TYPE_Program, u"dashboard"_s + light + u"Light.jpg"_s, imgGuidedStatisticLight);
    QObject *accessible = accessibleObject(imgGuidedStatisticLight);
    accessible->setProperty("role", int(QAccessible::Graphic));
    accessible->setProperty("name", getText(u"Access.Light."_s + light));
}

#include "moc_Dashboard.cpp"
