/*
 * Turns the school's reply into either an id or an error message, depending on its success.
 */
#include "AppointmentResponse.h"

#include "SchoolXml.h"
#include "Xml.h"

// The other initialisers read m_requestSuccess, so it must stay declared before them.
AppointmentResponse::AppointmentResponse(const pugi::xml_node &element)
    : m_requestSuccess(SchoolXml::isSuccess(element)),
      m_id(m_requestSuccess ? Xml::text(element, "Id") : QString()),
      m_errorMessage(m_requestSuccess ? QString() : Xml::text(element, "ErrorMessage"))
{
}
