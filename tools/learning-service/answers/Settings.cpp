#include "ServiceAnswer.h"

static const KeptResult settings("Settings", [](ServiceAccount &account, const pugi::xml_node &changes) {
    return qstrcmp(changes.name(), "SettingList") == 0 && account.storeSettings(changes);
});
