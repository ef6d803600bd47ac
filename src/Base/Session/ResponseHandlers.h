#pragma once

#include <QStringList>

#include <pugixml.hpp>

#include <functional>

/// Hands each element of an answer to the container that owns its data, and knows the order in which they are
/// handed out: later ones rely on earlier ones.
class ResponseHandlers
{
public:
    using Handler = std::function<void(const pugi::xml_node &element)>;

    /// A container registers for the elements that it reads, once, from its constructor. A handler throws
    /// when it cannot read the element. The clean-up forgets what the element has told. An element name that
    /// the service does not send is a programming error.
    static void registerHandler(const QString &elementName, Handler handler,
                                std::function<void()> cleanup = {});

    /// Hands one element to its container; stored answers take the same way. An element that no container
    /// reads is ignored.
    static void parseEntry(const QString &elementName, const pugi::xml_node &element);

    /// Forgets what elements of that name have told.
    static void cleanup(const QString &elementName);
    /// The session is over.
    static void cleanUpAll();

    /// All element names, in the order in which an answer is read.
    static const QStringList &elementNames();
};
