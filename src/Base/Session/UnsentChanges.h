#pragma once

#include <QByteArray>
#include <QList>
#include <QMap>
#include <QString>

#include <pugixml.hpp>

/// One thing that a learner did and the service has not confirmed yet.
struct UnsentChange
{
    /// Milliseconds since 1970; tells the change from all others of its account and kind.
    qint64 timestamp = 0;
    /// What it changes, such as the key of a setting; empty when each change of the kind stands for itself.
    QString subject;
    /// One XML element.
    QByteArray data;

    /// The element, in a document of its own; empty where it cannot be read.
    pugi::xml_document document() const;
};

/// Keeps what learners did on the device, by account and kind, until the service has confirmed it. Restarts,
/// log-offs and emptied request queues change nothing about that.
class UnsentChanges
{
public:
    static constexpr QLatin1String SETTINGS{"settings"};
    static constexpr QLatin1String PRACTICE{"practice"};
    static constexpr QLatin1String PACKAGES{"packages"};
    static constexpr QLatin1String MODULES{"modules"};
    static constexpr QLatin1String LESSONS{"lessons"};
    static constexpr QLatin1String DOCUMENTS{"documents"};
    static constexpr QLatin1String MESSAGES{"messages"};
    static constexpr QLatin1String UPLOADS{"uploads"};
    static constexpr QLatin1String PERCEPTION{"perception"};
    static constexpr QLatin1String POSSESSION{"possession"};
    static constexpr QLatin1String UNANSWERED{"unanswered"};
    static constexpr QLatin1String QUESTIONNAIRES{"questionnaires"};
    static constexpr QLatin1String ERRANDS{"errands"};

    static UnsentChanges &instance();

    /// Keeps a new change, later than all that are there. It takes the place of an earlier one of the same
    /// subject. False when it is safe only in memory for now; each later save tries to write it again.
    bool add(const QString &account, const QString &kind, const pugi::xml_node &element,
             const QString &subject = {});

    /// Keeps a change that has a time stamp of its own, in place of its earlier state.
    bool save(const QString &account, const QString &kind, qint64 timestamp, const pugi::xml_node &element);

    /// Lets a saved change grow without writing all of it again: the element's attributes take the place of
    /// the earlier ones, its children follow the earlier ones. False: it has to be saved as a whole.
    bool append(const QString &account, const QString &kind, qint64 timestamp, const pugi::xml_node &element);

    /// Whose changes of that kind the device keeps.
    QStringList accounts(const QString &kind) const;

    /// All changes, the earliest first. One that cannot be read is left out, and left in place.
    QList<UnsentChange> list(const QString &account, const QString &kind) const;

    /// Forgets what the service has confirmed, as list() gave it. What was changed since then stays.
    void confirm(const QString &account, const QString &kind, const QList<UnsentChange> &sent);

    void remove(const QString &account, const QString &kind, qint64 timestamp);

    /// Forgets all kinds, and the files that lie with them. Only for an account that is no more.
    void removeAccount(const QString &account);

private:
    UnsentChanges();
    QMap<qint64, QString> paths(const QString &folder) const;
    /// The change with all that was appended to it; null when there is no whole element.
    QByteArray read(const QString &path) const;
    bool write(const QString &path, const QByteArray &data);
    void forget(const QString &path);

    /// By path: what could not be written yet.
    QMap<QString, QByteArray> m_unwritten;
    /// Once is enough for each student until all is written again.
    bool m_isStudentTold = false;
};
