#include "ServiceAnswer.h"

static const KeptResult runs("Result", [](ServiceAccount &account, const pugi::xml_node &results) {
    return qstrcmp(results.name(), "Results") == 0 && account.storeRuns(results);
});
