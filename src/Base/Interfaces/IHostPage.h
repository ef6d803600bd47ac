#pragma once

#include <QVariantList>

#include <functional>

/// The web page that hosts the app, where there is one: it can carry the requests to the service.
class IHostPage
{
public:
    virtual ~IHostPage() = default;

    /// Calls a script function of the page.
    virtual void call(const QString &function, const QVariantList &arguments) = 0;

    /// Lets the page call the app. Another callback of the same name takes the place of the first.
    virtual void addCallback(const QString &name, std::function<void(const QString &text)> callback) = 0;

    /// Null when no page hosts the app.
    static IHostPage *instance();
    static void install(IHostPage *page);
};
