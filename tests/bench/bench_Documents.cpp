#include "Benchmark.h"

#include "Document.h"
#include "DocumentUploads.h"
#include "Enum.h"
#include "SeparateService.h"
#include "Xml.h"

#include <QTimer>

#include <algorithm>
#include <limits>

using namespace Qt::StringLiterals;

namespace {

void upload(const QString &path)
{
    bool isDone = false;
    const QObject context;
    QObject::connect(&DocumentUploads::instance(), &DocumentUploads::finished, &context,
                     [&isDone](const Document &, bool isTaken) { isDone = isTaken; });
    FileChooser chooser;
    chooser.read(
        {QUrl::fromLocalFile(path)}, 10'000'000,
        [&](const QList<PickedFile> &files) {
            pugi::xml_document paper;
            Xml::setAttribute(paper.append_child("Document"), "DocumentTypeId", u"4"_s);
            DocumentUploads::instance().add(Document(paper.document_element()), u"png"_s, {},
                                            {files.first().base64});
        },
        [](const QString &) {});
    waitFor([&] { return isDone; });
}

/// The longest time without a chance for a frame while a file of 7 MB is read, encoded and sent. The least of
/// several, as the system puts work of its own into any of them.
double longestStop()
{
    const SeparateService service;
    RunningProgram program;
    service.enter(program, u"self"_s, MobileApplication::Form::Phone);
    QTest::qWait(1000); // until the way in has faded

    const QTemporaryDir folder;
    QFile file(folder.filePath(u"scan.png"_s));
    if (!file.open(QFile::WriteOnly) || file.write(QByteArray(7'000'000, 'x')) < 0)
        qFatal("There is no room for the file");
    file.close();

    double least = std::numeric_limits<double>::max();
    for (int round = 0; round < 5; ++round) {
        double longest = 0;
        double last = workingTime();
        QTimer frames;
        frames.setTimerType(Qt::PreciseTimer);
        QObject::connect(&frames, &QTimer::timeout, &frames, [&] {
            const double now = workingTime();
            longest = std::max(longest, now - std::exchange(last, now));
        });
        frames.start(1);
        upload(file.fileName());
        least = std::min(least, longest);
    }
    return least;
}

const Benchmark uploading("documents.upload (longest stop)", 1, [] { return Figure{longestStop(), 0.05}; });

} // namespace
