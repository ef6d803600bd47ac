#pragma once

#include "Errand.h"

/// What the student asks of the service about accounts, once.
namespace AccountErrands {

/// A new account, as RequestManager::NewAccount describes it. Its key is the log-in.
extern const Errand creation;

} // namespace AccountErrands
