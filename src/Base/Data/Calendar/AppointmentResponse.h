#pragma once

#include <QString>

#include <pugixml.hpp>

/// The school's answer to a lesson that the student requests or cancels.
class AppointmentResponse
{
public:
    /// An absent element is a failure.
    explicit AppointmentResponse(const pugi::xml_node &element);

    bool requestSuccess() const { return m_requestSuccess; }
    /// Of the appointment; null after a failure.
    QString id() const { return m_id; }
    /// Null after a success.
    QString errorMessage() const { return m_errorMessage; }

private:
    bool m_requestSuccess;
    QString m_id;
    QString m_errorMessage;
};

using SaveAppointmentResponse = AppointmentResponse;
using CancelAppointmentResponse = AppointmentResponse;
