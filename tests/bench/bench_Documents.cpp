#include "Benchmark.h"

#include "ConfigContainer.h"
#include "Document.h"
#include "DocumentUploads.h"
#include "Enum.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "TapTime.h"
#include "Xml.h"

#include <QProcess>
#include <QTemporaryDir>
#include <QTimer>

#include <algorithm>
#include <ctime>

using namespace Qt::StringLiterals;

namespace {

/// What this thread has worked: others on the machine do not count.
double workingTime()
{
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) + double(time.tv_nsec) / 1e9;
}

/// The longest time without a chance for a frame while a file of 7 MB is read, encoded and sent.
double longestStop()
{
    const QTemporaryDir folder;
    QProcess service;
    service.start(QCoreApplication::applicationDirPath() + "/../tools/learning-service/learning-service"_L1,
                  {u"--port"_s, u"0"_s, u"--data"_s, folder.filePath(u"service"_s)});
    if (!service.waitForReadyRead(20000))
        qFatal("The learning service does not start");
    const QString address = QString::fromUtf8(service.readLine()).trimmed().section(u' ', -1);

    RunningProgram program;
    SessionData::config().set(u"httpServiceUrl"_s, address);
    program.start();
    waitFor([] { return RunningProgram::state() == Enum::STATE_Login; });
    program.logIn(u"self"_s, u"self"_s);
    waitFor([] { return RunningProgram::state() == Enum::STATE_StartScreen; });
    QTest::qWait(1000); // until the way in has faded

    QFile file(folder.filePath(u"scan.png"_s));
    if (!file.open(QFile::WriteOnly) || file.write(QByteArray(7'000'000, 'x')) < 0)
        qFatal("There is no room for the file");
    file.close();

    double longest = 0;
    double last = workingTime();
    QTimer frames;
    frames.setTimerType(Qt::PreciseTimer);
    QObject::connect(&frames, &QTimer::timeout, &frames, [&] {
        const double now = workingTime();
        longest = std::max(longest, now - std::exchange(last, now));
    });
    frames.start(1);
    bool isDone = false;
    QObject::connect(&DocumentUploads::instance(), &DocumentUploads::finished, &frames,
                     [&isDone](const Document &, bool isTaken) { isDone = isTaken; });
    FileChooser chooser;
    chooser.read(
        {QUrl::fromLocalFile(file.fileName())}, 10'000'000,
        [&](const QList<PickedFile> &files) {
            pugi::xml_document paper;
            Xml::setAttribute(paper.append_child("Document"), "DocumentTypeId", u"4"_s);
            DocumentUploads::instance().add(Document(paper.document_element()), u"png"_s, {},
                                            {files.first().base64});
        },
        [](const QString &) {});
    waitFor([&] { return isDone; });
    service.kill();
    service.waitForFinished();
    return longest;
}

const Benchmark upload("documents.upload (longest stop)", 1, [] { return Figure{longestStop(), 0.05}; });

} // namespace
