/*
 * Keeps each change in a file named by its time stamp, in a folder for its kind and account, and
 * holds in memory whatever could not be written. add() and save() go through write(), which puts
 * the data into m_unwritten and then tries everything pending there; append() only adds a line to
 * a second file beside the change. list() finds changes through paths() and has read() fold the
 * appended lines in. confirm() compares that state with what was sent. The members have no lock,
 * so calls must not overlap.
 */
#include "UnsentChanges.h"

#include "DateUtil.h"
#include "FileUtil.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "Log4Flex.h"
#include "StudentTime.h"
#include "Xml.h"

#include <QDir>
#include <QFileInfo>

using namespace Qt::StringLiterals;

namespace {

// subjectOf() and additionsOf() cut off this many characters without looking, so their paths have
// to end with it.
constexpr auto Ending = ".dat"_L1;
/// Beside a change: what was appended to it, one element in a line.
constexpr auto AdditionsEnding = ".add"_L1;

// The account lies inside the kind; accounts() relies on that when it takes a kind's subfolders
// for accounts.
QString folderOf(const QString &account, const QString &kind)
{
    return FileUtil::join(FileUtil::applicationStorageDirectory(), {kind, account});
}

/// The name tells the time stamp and the subject, so that changes are put in order without opening them.
QString pathOf(const QString &folder, qint64 timestamp, const QString &subject = {})
{
    // Time stamp 17 and subject "volume" give "17.volume.dat"; without a subject it is "17.dat".
    const QString name =
        subject.isEmpty() ? QString::number(timestamp) : QString::number(timestamp) + u'.' + subject;
    return folder.isNull() ? QString() : FileUtil::join(folder, {name + Ending});
}

QString subjectOf(const QString &path)
{
    // The section runs to the end, so dots in a subject survive: "17.sound.volume.dat" gives
    // "sound.volume", and "17.dat" gives an empty subject.
    return QFileInfo(path).fileName().chopped(Ending.size()).section(u'.', 1);
}

QString additionsOf(const QString &path)
{
    return path.chopped(Ending.size()) + AdditionsEnding;
}

void merge(pugi::xml_node change, const pugi::xml_node &addition)
{
    // Attributes that the addition lacks disappear as well, so each addition has to carry the full
    // set.
    change.remove_attributes();
    for (const pugi::xml_attribute attribute : addition.attributes())
        change.append_copy(attribute);
    for (const pugi::xml_node child : addition.children())
        change.append_copy(child);
}

} // namespace

pugi::xml_document UnsentChange::document() const
{
    pugi::xml_document document;
    // A failed parse can leave part of a tree behind; the reset makes the result plainly empty.
    if (!Xml::parse(document, data))
        document.reset();
    return document;
}

UnsentChanges &UnsentChanges::instance()
{
    static UnsentChanges changes;
    return changes;
}

UnsentChanges::UnsentChanges()
{
    QObject::connect(&StudentTime::instance(), &StudentTime::ended, [this] { m_isStudentTold = false; });
}

bool UnsentChanges::add(const QString &account, const QString &kind, const pugi::xml_node &element,
                        const QString &subject)
{
    const QString folder = folderOf(account, kind);
    // Taken before the write, or the loop below would find the new change under its own subject
    // and forget it.
    const auto earlier = paths(folder);
    // The device's clock may have been set back since the last change.
    qint64 timestamp = DateUtil::now().toMSecsSinceEpoch();
    // With the latest change at 2000 and the clock set back to 1500, the new one gets 2001.
    if (!earlier.isEmpty())
        timestamp = qMax(timestamp, earlier.lastKey() + 1);
    if (!write(pathOf(folder, timestamp, subject), Xml::toBytes(element)))
        return false;
    // Earlier changes go only once the new one is on the disk, so an interruption cannot lose
    // both.
    for (const QString &path : earlier) {
        if (!subject.isEmpty() && subjectOf(path) == subject)
            forget(path);
    }
    return true;
}

bool UnsentChanges::save(const QString &account, const QString &kind, qint64 timestamp,
                         const pugi::xml_node &element)
{
    return write(pathOf(folderOf(account, kind), timestamp), Xml::toBytes(element));
}

bool UnsentChanges::append(const QString &account, const QString &kind, qint64 timestamp,
                           const pugi::xml_node &element)
{
    // The path has no subject, so only changes kept without one can grow. While a change waits in
    // m_unwritten, read() ignores its additions, hence the refusal.
    const QString path = pathOf(folderOf(account, kind), timestamp);
    const QByteArray addition = Xml::toBytes(element);
    // A line of its own, whatever an interrupted one before it has left.
    return !path.isNull() && !m_unwritten.contains(path) && QFileInfo::exists(path) &&
           !addition.contains('\n') && FileUtil::append(additionsOf(path), '\n' + addition);
}

QStringList UnsentChanges::accounts(const QString &kind) const
{
    const QDir folder(FileUtil::join(FileUtil::applicationStorageDirectory(), {kind}));
    QStringList accounts = folder.entryList(QDir::Dirs | QDir::NoDotAndDotDot);
    accounts.removeIf([&](const QString &account) { return paths(folder.filePath(account)).isEmpty(); });
    return accounts;
}

QList<UnsentChange> UnsentChanges::list(const QString &account, const QString &kind) const
{
    QList<UnsentChange> changes;
    const auto found = paths(folderOf(account, kind));
    for (const auto &[timestamp, path] : found.asKeyValueRange()) {
        const QByteArray data = read(path);
        if (!data.isNull())
            changes.append({timestamp, subjectOf(path), data});
        else
            Log4Flex::error(u"Unhandled error: '%1' holds no whole element"_s.arg(path));
    }
    return changes;
}

void UnsentChanges::confirm(const QString &account, const QString &kind, const QList<UnsentChange> &sent)
{
    const QString folder = folderOf(account, kind);
    for (const UnsentChange &change : sent) {
        const QString path = pathOf(folder, change.timestamp, change.subject);
        // If something was appended after list(), the bytes differ and the change stays for the
        // next sending.
        if (read(path) == change.data)
            forget(path);
    }
}

void UnsentChanges::remove(const QString &account, const QString &kind, qint64 timestamp)
{
    // The caller does not know the subject in the file's name, so the path is looked up by time
    // stamp.
    const QString path = paths(folderOf(account, kind)).value(timestamp);
    if (!path.isNull())
        forget(path);
}

void UnsentChanges::removeAccount(const QString &account)
{
    // A new kind has to be entered here too, or its changes would outlive the account.
    for (const QLatin1String kind : {SETTINGS, PRACTICE, PACKAGES, MODULES, LESSONS, DOCUMENTS, MESSAGES,
                                     UPLOADS, PERCEPTION, POSSESSION, UNANSWERED, QUESTIONNAIRES, ERRANDS}) {
        const QString folder = folderOf(account, kind);
        // Entries left in memory would be written to the disk again by the next write().
        m_unwritten.removeIf([&](const auto &entry) { return QFileInfo(entry.key()).path() == folder; });
        FileUtil::remove(folder);
    }
}

/// The files of a folder, and those that it should have, by time stamp.
QMap<qint64, QString> UnsentChanges::paths(const QString &folder) const
{
    QMap<qint64, QString> result;
    const auto insert = [&](const QString &path) {
        bool isNumber = false;
        const qint64 timestamp = QFileInfo(path).fileName().section(u'.', 0, 0).toLongLong(&isNumber);
        if (isNumber)
            result.insert(timestamp, path);
    };
    for (const QString &name : FileUtil::list(folder, Ending))
        insert(folder + u'/' + name);
    // Comes after the files, so that an unwritten path wins where both have the same time stamp.
    for (const QString &path : m_unwritten.keys()) {
        if (QFileInfo(path).path() == folder)
            insert(path);
    }
    return result;
}

QByteArray UnsentChanges::read(const QString &path) const
{
    // The copy in memory is newer than the file, and additions on the disk belong to the state it
    // replaces.
    const bool isWritten = !m_unwritten.contains(path);
    const QByteArray data = isWritten ? FileUtil::read(path) : m_unwritten[path];
    pugi::xml_document change;
    if (!Xml::parse(change, data))
        return {};
    const QByteArray additions = isWritten ? FileUtil::read(additionsOf(path)) : QByteArray();
    if (additions.isEmpty())
        return data;
    // A line cut short by an interruption does not parse and is skipped; the others still count.
    for (const QByteArray &line : additions.split('\n')) {
        pugi::xml_document addition;
        if (Xml::parse(addition, line))
            merge(change.document_element(), addition.document_element());
    }
    return Xml::toBytes(change);
}

bool UnsentChanges::write(const QString &path, const QByteArray &data)
{
    if (path.isNull())
        return false;
    m_unwritten.insert(path, data);
    // An entry leaves memory only when its old additions are gone too, since read() would merge
    // them into the new state.
    m_unwritten.removeIf([](const auto &entry) {
        return FileUtil::replace(entry.key(), entry.value()) && FileUtil::remove(additionsOf(entry.key()));
    });
    if (m_unwritten.isEmpty()) {
        m_isStudentTold = false;
    } else if (!m_isStudentTold) {
        m_isStudentTold = true;
        const QString text = getText(u"MediaItemCache.SpaceAvailableError"_s);
        showError(text);
    }
    // Tells about this path alone; others may still be waiting.
    return !m_unwritten.contains(path);
}

void UnsentChanges::forget(const QString &path)
{
    m_unwritten.remove(path);
    // Without the change its additions mean nothing; without them it would be an earlier state.
    if (FileUtil::remove(path))
        FileUtil::remove(additionsOf(path));
}
