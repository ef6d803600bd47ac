#pragma once

#include "ServiceAccount.h"

#include <functional>

class ServiceBook;

/// What an answer is made from, and where it goes.
struct AnswerContext
{
    const ServiceCatalogue &catalogue;
    const ServiceBook &book;
    /// Some of what the app asks for changes the account: it books lessons in this way.
    ServiceAccount &account;
    const AccountState &state;
    /// The service's own address, for links to its files.
    QString address;
    /// The language in which the student reads, and all of the account.
    QString languageKey;
    QStringList languageKeys;
    /// Those of the school, the account's kind and the account itself.
    pugi::xml_node features;
    pugi::xml_node answers;

    /// Adds an element to the answer: an empty one, or a copy under that name.
    pugi::xml_node add(QLatin1String name, const pugi::xml_node &source = {}) const;
};

/// Something that a request can ask for. Each stands in a file of its own below answers/, and needs no other
/// line:
///
///     static const ServiceAnswer packages("PracticalPackages", [](const AnswerContext &to, const QString &)
///     {
///         to.add(Enum::RESPONSETYPE_PracticalPackageOverview, to.catalogue.element(u"Packages"_s));
///     });
class ServiceAnswer
{
public:
    /// Gets the value that the field has in the request.
    using Write = std::function<void(const AnswerContext &to, const QString &value)>;

    ServiceAnswer(const char *field, Write write);

    /// Writes what these fields ask for.
    static void write(const AnswerContext &to, const QHash<QString, QString> &asked);
};

/// Something that a request can deliver, for the service to keep:
///
///     static const KeptResult selection("LearnPathTheoryLessons");
///
/// keeps what came last; account.kept("LearnPathTheoryLessons") has it.
class KeptResult
{
public:
    /// False when it cannot be kept. A value without markup comes as the text of an element.
    using Keep = std::function<bool(ServiceAccount &account, const pugi::xml_node &delivered)>;

    explicit KeptResult(const char *field, Keep keep = {});

    /// Null for a field that nobody keeps.
    static Keep find(const QString &field);
};
