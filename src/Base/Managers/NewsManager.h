#pragma once

#include "DelayedActionCollector.h"
#include "LocalStore.h"

#include <QList>
#include <QPointer>

#include <chrono>
#include <memory>
#include <optional>

class HttpCall;
class NewsItem;

/// The news for professional drivers: loads the feed when somebody looks at it, and knows what the student
/// has opened on this device. Whoever shows news reads them again on change().
class NewsManager : public DelayedActionCollector
{
    Q_OBJECT

public:
    using Item = std::shared_ptr<NewsItem>;

    static NewsManager &instance();

    /// Loads the feed, unless that was done in the last quarter of an hour.
    void initialize();

    /// The news of the kinds that the student wants to see. Reading them keeps them up to date.
    QList<Item> newsList();
    bool isLoaded() { return !newsList().isEmpty(); }
    // Null where the list is shorter.
    Item newestNewsItem() { return newsList().value(0); }
    Item secondNewsItem() { return newsList().value(1); }
    Item thirdNewsItem() { return newsList().value(2); }

    bool showBus() const;
    void setShowBus(bool show);
    bool showLkw() const;
    void setShowLkw(bool show);

    void newsIsClicked(const QString &key);
    bool isNewsClicked(const QString &key) const { return m_store.contains(key); }

signals:
    /// The feed could not be loaded.
    void failed();

private:
    NewsManager();
    void read(const QByteArray &feed);

    QList<Item> m_newsList;
    QPointer<HttpCall> m_loader;
    /// No date before the first good load.
    std::optional<std::chrono::milliseconds> m_lastLoad;
    LocalStore m_store;
};
