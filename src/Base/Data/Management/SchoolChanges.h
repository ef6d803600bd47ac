#pragma once

#include "UnsentChanges.h"

#include <QObject>
#include <QPointer>
#include <QSet>

#include <functional>

class IRequest;

/// What the student has told the driving school in one matter. It stays on the device until the service has
/// confirmed it, and one request at a time carries it.
class SchoolChanges : public QObject
{
    Q_OBJECT

public:
    /// How the changes reach the service.
    struct Way
    {
        /// Loads what they are to be sent with, if anything: an older state would overwrite what another
        /// device has changed.
        std::function<IRequest *()> load;
        /// What is there will do.
        std::function<bool()> isUpToDate = [] { return false; };
        /// Its answer tells the state. An earlier one may be out of date.
        std::function<bool(const IRequest &answer)> isLoaded = [](const IRequest &) { return true; };
        std::function<IRequest *(const QList<UnsentChange> &changes)> save;
        /// What the student calls the change; null for one that is not worth a word.
        std::function<QString(const pugi::xml_node &change)> name = [](const auto &) { return QString(); };
        /// The part of the school's records that it travels in: the service takes or refuses that as a whole,
        /// and has its own state of it. Null for what stands by itself, such as a message.
        std::function<QString(const pugi::xml_node &change)> part = [](const auto &) { return QString(); };
    };

    SchoolChanges(const QString &kind, const Way &way);

    /// Takes the place of an earlier change of the same subject.
    void add(const pugi::xml_node &change, const QString &subject = {});

    /// Hands over the logged-in student's changes that are not confirmed, the earliest first, with the time
    /// stamp that tells each from the others.
    void forEach(const std::function<void(const pugi::xml_node &change, qint64 timestamp)> &callback) const;
    /// Takes a change back. One that is on its way arrives all the same.
    void remove(qint64 timestamp);
    bool isEmpty() const { return pending().isEmpty(); }

    /// Sends all of them as soon as the app is online; what comes while a request is under way follows it.
    void send();

    /// The session is over: the next one tries everything again.
    void reset();

    /// What the student hears when the school does not take what the request carried.
    static QString refusalText(const IRequest &request);

signals:
    /// The service has confirmed some.
    void confirmed();
    /// The school's state is going to take the place of some.
    void refused();

private:
    QList<UnsentChange> pending() const;
    /// Without those that the service does not take.
    QList<UnsentChange> acceptable() const;
    /// The first of them, with all that it travels with.
    QList<UnsentChange> firstPart(const QList<UnsentChange> &changes) const;
    void loadAndSave();
    void save();
    void follow(IRequest *request, const std::function<void()> &done);
    void onFailed(const QList<UnsentChange> &changes, const IRequest &request);
    bool refuse(const QList<UnsentChange> &changes, const IRequest &request);
    void tellThatItWaits(const IRequest &failed);

    QString m_kind;
    Way m_way;
    QPointer<IRequest> m_request;
    bool m_hasMore = false;
    /// The service has refused several parts at once: each by itself holds up no other.
    bool m_sendsSingly = false;
    /// The kinds in which the student has just recorded something, and has not heard yet that it waits. Who
    /// enters one date may change several.
    static inline QSet<QString> s_news;
    /// Time stamps of what the service does not take.
    QSet<qint64> m_refused;
};
