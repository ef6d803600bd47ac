#pragma once

#include "Errand.h"

/// What the student asks of the service about accounts, once.
class AccountErrands
{
public:
    AccountErrands() = delete;

    /// A new account, as RequestManager::NewAccount describes it. Its key is the log-in.
    static const Errand creation;
};
