#include "DocumentUploads.h"

#include "Accessors.h"
#include "Account.h"
#include "AfterExam.h"
#include "DocumentStatusContainer.h"
#include "Enum.h"
#include "FileUtil.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "Log4Flex.h"
#include "RequestManager.h"
#include "SchoolChanges.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StudentTime.h"
#include "UnsentChanges.h"
#include "Xml.h"

#include <QFile>
#include <QFuture>
#include <QPromise>
#include <QSaveFile>
#include <QThreadPool>
#include <QUuid>

#include <memory>

using namespace Qt::StringLiterals;

namespace {

QString folderOf(const QString &account)
{
    return FileUtil::join(FileUtil::applicationStorageDirectory(), {UnsentChanges::UPLOADS, account});
}

QString pathOf(const QString &account, const QString &name)
{
    return FileUtil::join(folderOf(account), {name + ".base64"_L1});
}

/// Null when nobody is logged in.
QString currentAccount()
{
    const Account &account = SessionData::account();
    return account.isDataLoaded() ? account.accountKey() : QString();
}

QString nameOf(const UnsentChange &change)
{
    return Xml::text(change.document().document_element(), "File");
}

/// Files of some megabytes take longer than a frame.
template <typename Work, typename Done>
void inBackground(QObject *context, Work work, Done done)
{
    const auto promise = std::make_shared<QPromise<std::invoke_result_t<Work>>>();
    promise->future().then(context, std::move(done));
    promise->start();
    QThreadPool::globalInstance()->start([promise, work = std::move(work)] {
        promise->addResult(work());
        promise->finish();
    });
}

/// Base64 has no line breaks of its own.
bool write(const QString &path, const QByteArrayList &files)
{
    QSaveFile file(path);
    const QByteArray content = files.join('\n');
    if (file.open(QFile::WriteOnly) && file.setPermissions(QFile::ReadOwner | QFile::WriteOwner) &&
        file.write(content) == content.size() && file.flush())
        return file.commit();
    file.cancelWriting();
    return false;
}

QByteArrayList read(const QString &path)
{
    QFile file(path);
    const QByteArray content = file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
    return content.isEmpty() || file.error() != QFile::NoError ? QByteArrayList() : content.split('\n');
}

void showUploadFailure(const QString &key)
{
    showAfterExam({.message = getText(key.isEmpty() ? u"Error.InternalServer"_s : key)});
}

} // namespace

DocumentUploads &DocumentUploads::instance()
{
    // Never deleted: files may be on their way until the very end.
    static auto *const uploads = new DocumentUploads;
    return *uploads;
}

DocumentUploads::DocumentUploads()
{
    // The next log-in tries again.
    connect(&StudentTime::instance(), &StudentTime::ended, this, [this] { m_refused.clear(); });
}

void DocumentUploads::add(const Document &document, const QString &extension, const QString &issueDate,
                          const QByteArrayList &files)
{
    const QString name = QUuid::createUuid().toString(QUuid::Id128);
    const auto element = std::make_shared<pugi::xml_document>();
    pugi::xml_node upload = element->append_child("Upload");
    Xml::setAttribute(upload, "DocumentType", document.type());
    Xml::setAttribute(upload, "DocumentTypeId", document.typeId());
    Xml::setAttribute(upload, "Title", document.title());
    Xml::setAttribute(upload, "Extension", extension);
    Xml::setAttribute(upload, "IssueDate", issueDate);
    Xml::setAttribute(upload, "File", name);

    const QString account = currentAccount();
    const QString path = pathOf(account, name);
    FileUtil::createFolderOf(path);
    m_files.insert(name, files);
    m_isWaitedFor.insert(name);
    const auto keep = [this, account, element, path](bool isWritten) {
        if (!isWritten)
            Log4Flex::error(u"Unhandled error: '%1' is kept only until the app closes"_s.arg(path));
        UnsentChanges &changes = UnsentChanges::instance();
        const QList<UnsentChange> earlier = changes.list(account, UnsentChanges::UPLOADS);
        // Only now that the files are whole. What cannot be kept either tells the student itself.
        if (changes.add(account, UnsentChanges::UPLOADS, element->document_element()) && !isWritten)
            showError(getText(u"MediaItemCache.SpaceAvailableError"_s));
        forget(account, earlier, Document(element->document_element()));
        send();
    };
    inBackground(
        this, [path, files] { return write(path, files); }, keep);
}

void DocumentUploads::takeBack(const Document &document)
{
    const QString account = currentAccount();
    forget(account, UnsentChanges::instance().list(account, UnsentChanges::UPLOADS), document);
}

void DocumentUploads::forget(const QString &account, const QList<UnsentChange> &changes,
                             const Document &document)
{
    for (const UnsentChange &change : changes) {
        if (Document(change.document().document_element()).isSame(document))
            forget(account, change);
    }
}

void DocumentUploads::send()
{
    if (m_isBusy) {
        m_hasMore = true;
        return;
    }
    m_hasMore = false;
    const QString account = currentAccount();
    if (account.isNull() || status().offlineMode())
        return;
    QList<UnsentChange> changes = UnsentChanges::instance().list(account, UnsentChanges::UPLOADS);
    // What was being written when the app was killed
    if (changes.isEmpty() && m_files.isEmpty())
        FileUtil::remove(folderOf(account));
    changes.removeIf([this](const UnsentChange &change) { return m_refused.contains(nameOf(change)); });
    if (changes.isEmpty())
        return;

    m_isBusy = true;
    const UnsentChange change = changes.first();
    const QString name = nameOf(change);
    if (m_files.contains(name))
        return start(account, change, m_files[name]);
    const QString path = pathOf(account, name);
    const auto startRead = [this, account, change, name, path](const QByteArrayList &files) {
        // Another student may have logged in since, or offline mode have begun.
        if (account != currentAccount() || status().offlineMode())
            return goOn();
        if (!files.isEmpty())
            return start(account, change, files);
        Log4Flex::error(u"Unhandled error: '%1' cannot be read"_s.arg(path));
        if (QFile::exists(path))
            m_refused.insert(name);
        else
            forget(account, change);
        goOn();
    };
    inBackground(
        this, [path] { return read(path); }, startRead);
}

void DocumentUploads::start(const QString &account, const UnsentChange &change, const QByteArrayList &files)
{
    const pugi::xml_document element = change.document();
    const pugi::xml_node upload = element.document_element();
    const Document document(upload);
    const QString name = nameOf(change);
    Request *request =
        requests().uploadDocs(document.typeId(), Xml::text(upload, "Extension"),
                              Xml::text(upload, "IssueDate"), files, m_isWaitedFor.remove(name));
    connect(request, &Request::delivered, this, [this, account, change] { forget(account, change); });
    connect(request, &Request::done, this, [this, request, document] { onDone(*request, document); });
    connect(request, &Request::failed, this,
            [this, request, account, change] { onFailed(*request, account, change); });
}

void DocumentUploads::onDone(const Request &request, const Document &document)
{
    const UploadDocumentResponse response(request.element(Enum::RESPONSETYPE_UploadDocument));
    if (response.requestSuccess())
        SessionData::documentStatus().markAsUploaded(std::make_shared<Document>(document));
    else
        showUploadFailure(response.errorMessage());
    emit finished(document, response.requestSuccess());
    goOn();
}

void DocumentUploads::onFailed(const Request &request, const QString &account, const UnsentChange &change)
{
    pugi::xml_document element = change.document();
    pugi::xml_node upload = element.document_element();
    const Document document(upload);
    emit finished(document, false);
    if (request.isNotTaken()) {
        m_refused.insert(nameOf(change));
        // Each log-in tries it again, but the student hears of it once.
        if (!Xml::flag(upload, "IsToldOf")) {
            Xml::setAttribute(upload, "IsToldOf", u"true"_s);
            UnsentChanges::instance().save(account, UnsentChanges::UPLOADS, change.timestamp, upload);
            showAfterExam({.message = SchoolChanges::refusalText(request), .title = document.title()});
        }
        return goOn();
    }
    // The student has chosen to go on without, or has logged off.
    m_isBusy = false;
    if (m_hasMore)
        send();
}

void DocumentUploads::forget(const QString &account, const UnsentChange &change)
{
    const QString name = nameOf(change);
    UnsentChanges::instance().confirm(account, UnsentChanges::UPLOADS, {change});
    FileUtil::remove(pathOf(account, name));
    m_files.remove(name);
}

void DocumentUploads::goOn()
{
    m_isBusy = false;
    send();
}

#include "moc_DocumentUploads.cpp"
