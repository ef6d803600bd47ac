#pragma once

#include "ServiceAccount.h"

/// What the people of the driving school do by hand.
namespace SchoolOffice {

/// "confirm" and "decline" answer all lessons that the student has requested; "refuse" turns the next request
/// or cancellation down at once. False when there is nothing to answer, or no such answer.
bool answer(ServiceAccount &account, const QString &answer);

/// Whether the next request is to be refused, which then is over.
bool takeRefusal(ServiceAccount &account);

} // namespace SchoolOffice
