#pragma once

#include <QString>

#include <pugixml.hpp>

/// Makes the documents of the service fit for the log.
namespace LogMask {

/// The element's text without passwords and tokens. Of an address only the server is left: any part of the
/// rest may open something.
QString masked(const pugi::xml_node &element);

} // namespace LogMask
