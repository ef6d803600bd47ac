#include "FileToBase64Encoder.h"

#include <QFile>

#include "FrameClock.h"
#include "IScreenServices.h"

#include <utility>

void FileToBase64Encoder::base64Encoder(const QString &file, const QObject *context, Result result,
                                        Error error)
{
    FrameClock::instance().callLater(context, [file, result = std::move(result), error = std::move(error)] {
        QFile source(file);
        const QByteArray bytes = source.open(QFile::ReadOnly) ? source.readAll() : QByteArray();
        if (source.error() != QFile::NoError) {
            error(source.errorString());
            return;
        }
        try {
            result(bytes.toBase64());
        } catch (const std::exception &failure) {
            showMessage(QString::fromUtf8(failure.what()));
        }
    });
}
