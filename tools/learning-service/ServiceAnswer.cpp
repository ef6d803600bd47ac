/*
 * Other files register what they can write or keep under a request field's name by constructing
 * static objects, and a request is later served by looking its fields up in these two tables. A
 * field may have several writers but only one keeper.
 */
#include "ServiceAnswer.h"

namespace {

// Filled before the program starts, by files in any order.
std::multimap<QString, ServiceAnswer::Write> &answers()
{
    // Built on the first call, so a registering object in another file finds it whatever the order
    // of initialisation.
    static std::multimap<QString, ServiceAnswer::Write> answers;
    return answers;
}

std::map<QString, KeptResult::Keep> &results()
{
    static std::map<QString, KeptResult::Keep> results;
    return results;
}

} // namespace

pugi::xml_node AnswerContext::add(QLatin1String name, const pugi::xml_node &source) const
{
    pugi::xml_node parent = answers;
    pugi::xml_node node = source ? parent.append_copy(source) : parent.append_child();
    node.set_name(name.data());
    return node;
}

ServiceAnswer::ServiceAnswer(const char *field, Write write)
{
    answers().emplace(QString::fromLatin1(field), std::move(write));
}

void ServiceAnswer::write(const AnswerContext &to, const QHash<QString, QString> &asked)
{
    // Goes by the table, not the request: writers run sorted by field name, and fields without one
    // are passed over.
    for (const auto &[field, write] : answers()) {
        if (asked.contains(field))
            write(to, asked.value(field));
    }
}

KeptResult::KeptResult(const char *field, Keep keep)
{
    const QString name = QString::fromLatin1(field);
    results()[name] =
        keep ? std::move(keep) : [name](ServiceAccount &account, const pugi::xml_node &delivered) {
            return account.keep(name, delivered);
        };
}

KeptResult::Keep KeptResult::find(const QString &field)
{
    const auto found = results().find(field);
    return found == results().end() ? Keep() : found->second;
}
