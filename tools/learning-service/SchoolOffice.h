#pragma once

#include "ServiceAccount.h"

/// What the people of the driving school do by hand.
namespace SchoolOffice {

/// "confirm" and "decline" answer all lessons that the student has requested; "refuse" turns the next request
/// or cancellation down at once; "rate" gives points to the open answers in the exams of professional
/// drivers. False when there is nothing to answer, or no such answer.
bool answer(ServiceAccount &account, const QString &answer);

/// Whether the next request is to be refused, which then is over.
bool takeRefusal(ServiceAccount &account);

/// The points that the instructor has given, by exam and question.
pugi::xml_document ratings(const ServiceAccount &account);

} // namespace SchoolOffice
