#include "FileChooser.h"

#include "Accessors.h"
#include "Application.h"
#include "IScreenServices.h"
#include "Log4Flex.h"
#include "Skins.h"

#include <QFileInfo>
#include <QFuture>
#include <QGuiApplication>
#include <QPalette>
#include <QPromise>
#include <QQmlComponent>
#include <QThreadPool>
#include <QUrl>

#include <memory>

using namespace Qt::StringLiterals;

namespace {

struct Selection
{
    QList<PickedFile> files;
    /// Null when all could be read.
    QString error;
};

Selection readAll(const QList<QUrl> &addresses, qint64 mostLength)
{
    Selection selection;
    for (const QUrl &address : addresses) {
        // Phones name their files by other addresses.
        QFile file(address.isLocalFile() ? address.toLocalFile() : address.toString());
        const QFileInfo name(file.fileName());
        PickedFile picked{name.fileName(), name.suffix().toLower(), {}, file.size()};
        if (picked.base64Length() <= mostLength) {
            // It may grow while it is read.
            const QByteArray content = file.open(QIODevice::ReadOnly) ? file.read(picked.size) : QByteArray();
            if (file.error() != QFile::NoError || content.size() != picked.size)
                return {{}, name.fileName()};
            picked.base64 = content.toBase64();
        }
        selection.files.append(picked);
    }
    return selection;
}

} // namespace

bool FileChooser::choose(const QString &type, const QString &title, qint64 mostLength, Result result,
                         Error error)
{
    delete m_dialog;
    // Without the desktop's own dialog, Qt shows one that writes in this colour on a pale ground.
    QPalette palette = QGuiApplication::palette();
    palette.setColor(QPalette::HighlightedText, palette.color(QPalette::Text));
    QGuiApplication::setPalette(palette);
    QQmlComponent component(&Skins::engine(), Skins::address(u"FilePicker"_s));
    m_dialog = component.isReady()
                   ? component.createWithInitialProperties(
                         {{u"title"_s, title},
                          {u"onlyPictures"_s, type.startsWith("image/"_L1)},
                          {u"parentWindow"_s, QVariant::fromValue(&Application::instance().window())}})
                   : nullptr;
    if (!m_dialog) {
        Log4Flex::info(u"FileChooser not supported: "_s + component.errorString());
        return false;
    }
    m_dialog->setParent(this);
    m_read = [this, mostLength, result = std::move(result), error = std::move(error)] {
        read(m_dialog->property("selectedFiles").value<QList<QUrl>>(), mostLength, result, error);
    };
    connect(m_dialog, SIGNAL(accepted()), this, SLOT(onAccepted()));
    return QMetaObject::invokeMethod(m_dialog, "open");
}

void FileChooser::onAccepted()
{
    if (const auto read = std::exchange(m_read, {}))
        read();
}

void FileChooser::read(const QList<QUrl> &files, qint64 mostLength, const Result &result, const Error &error)
{
    const auto promise = std::make_shared<QPromise<Selection>>();
    screen().showLoading();
    promise->future().then(this, [result, error](const Selection &selection) {
        screen().hideLoading({.isDone = true});
        if (selection.error.isNull())
            result(selection.files);
        else
            error(selection.error);
    });
    promise->start();
    QThreadPool::globalInstance()->start([promise, files, mostLength] {
        promise->addResult(readAll(files, mostLength));
        promise->finish();
    });
}

#include "moc_FileChooser.cpp"
