/*
 * Supplies the shared course step with six courses, three for trucks and three for buses, and with
 * the limit on how many may be chosen. The limit comes from the registration data and is
 * independent of the length of the list.
 */
#include "RegisterBGQClassSelect.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "FSGroups.h"
#include "RegistrationDataContainer.h"
#include "SessionData.h"

using namespace Qt::StringLiterals;

QList<LicenseClassInfo> RegisterBGQClassSelect::courses() const
{
    // Mobile devices that do not count as desktop get larger icons: the first course has 0.85
    // there instead of 0.75.
    const double more = config().mobile() && !config().desktop() ? 0.1 : 0;
    const auto course = [more](QLatin1String symbol, QLatin1String key, QLatin1String label, double scale) {
        // The courses share one heading and differ in the second text, whose key is put together
        // from the prefix and the label.
        return LicenseClassInfo{
            symbol, key,         u"CreateAccount.nvClass.Basic"_s, "CreateAccount.nvClass."_L1 + label,
            false,  scale + more};
    };
    constexpr QLatin1String truck = "licenseClassC"_L1;
    constexpr QLatin1String bus = "licenseClassD"_L1;
    return {course(truck, NVFSGroups::bGQ_LKW, "RuleTruck"_L1, 0.75),
            course(bus, NVFSGroups::bGQ_Bus, "RuleBus"_L1, 0.8),
            course(truck, NVFSGroups::bGQ_Umsteiger_LKW, "SplendorBusOnTruck"_L1, 0.8),
            course(bus, NVFSGroups::bGQ_Umsteiger_Bus, "SplendorTruckOnBus"_L1, 0.8),
            course(truck, NVFSGroups::bGQ_Quereinsteiger_LKW, "CrossStartersTruck"_L1, 0.8),
            course(bus, NVFSGroups::bGQ_Quereinsteiger_Bus, "CrossStartersBus"_L1, 0.8)};
}

int RegisterBGQClassSelect::maximum() const
{
    return SessionData::registrationData().maxChoosableBGQClasses();
}

#include "moc_RegisterBGQClassSelect.cpp"
