#pragma once

#include <QUrl>

class ServiceAccounts;
class ServiceBook;
class ServiceCatalogue;

/// The pages of the courses on the web, the textbook's chapters among them. Students read a page in the
/// browser and say there that they have finished.
namespace ServiceCourses {

/// Where the pages are, below the service's address.
inline constexpr QLatin1String Folder{"courses/"};

/// The page there with the certificate of a finished course.
inline constexpr QLatin1String Certificate{"certificate"};

/// The name under which an account keeps what it has finished.
inline constexpr QLatin1String Finished{"FinishedCourses"};

/// The page at an address with the token of a student; null when one of them does not exist. It finishes the
/// course first, if asked for.
QByteArray page(const QUrl &address, bool finishes, const ServiceCatalogue &catalogue,
                const ServiceBook &book, ServiceAccounts &accounts);

} // namespace ServiceCourses
