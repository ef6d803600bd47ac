#pragma once

#include "Errand.h"

class CalendarEventData;

/// What the student asks the driving school for in the calendar.
namespace LessonErrands {

/// One at a time: which of several has arrived could not be told. Its details are made of the "Appointment"
/// to be sent.
extern const Errand request;
pugi::xml_document requestDetails(const pugi::xml_node &appointment);

/// By the lesson's id.
extern const Errand cancellation;
pugi::xml_document cancellationDetails(const CalendarEventData &lesson);

} // namespace LessonErrands
