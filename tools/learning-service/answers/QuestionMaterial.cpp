#include "ServiceAnswer.h"

// The account's data say from then on that it has what was available.
static const KeptResult upgrade("UpgradeQuestionMaterial");
static const KeptResult nvUpgrade("NVUpgradeQuestionMaterial");

// The school's office looks into it.
static const KeptResult otherClass("ChangeLicenseClass");
