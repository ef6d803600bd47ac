/*
 * Offers a single course that stands for two keys, and takes the limit from the registration data.
 */
#include "RegisterBKFClassSelect.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "FSGroups.h"
#include "RegistrationDataContainer.h"
#include "SessionData.h"

using namespace Qt::StringLiterals;

QList<LicenseClassInfo> RegisterBKFClassSelect::courses() const
{
    const double scale = config().mobile() && !config().desktop() ? 0.85 : 0.75;
    return {{u"licenseClassC"_s,
             NVFSGroups::bKF_Ausbildung,
             u"CreateAccount.nvClass.BKF.Ausbildung"_s,
             {},
             false,
             scale}};
}

QStringList RegisterBKFClassSelect::keys(const LicenseClassInfo &) const
{
    // The argument is not needed with just one course. Its own key, bKF_Ausbildung, is not among
    // those returned.
    return {NVFSGroups::bKF_LKW, NVFSGroups::bKF_BUS};
}

int RegisterBKFClassSelect::maximum() const
{
    return SessionData::registrationData().maxChoosableBKFClasses();
}

#include "moc_RegisterBKFClassSelect.cpp"
