/*
 * Starts the learning service as a child process with a temporary data folder and leads a
 * RunningProgram through the log-in against it. The constructor waits for the service's first
 * output and takes from it the address that enter() puts into the configuration before the program
 * starts.
 */
#pragma once

#include "ConfigContainer.h"
#include "Enum.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "StoredCatalogue.h"
#include "TapTime.h"

#include <QProcess>
#include <QTemporaryDir>

/// A learning service in a process of its own, for figures in which its work must not count.
class SeparateService
{
public:
    explicit SeparateService(const StoredCatalogue *catalogue = nullptr)
    {
        // Written before the process starts, into the same folder that it gets as its data.
        if (catalogue)
            catalogue->writeTo(m_folder.filePath(QStringLiteral("service")));
        m_process.start(QCoreApplication::applicationDirPath() +
                            QStringLiteral("/../tools/learning-service/learning-service"),
                        {QStringLiteral("--port"), QStringLiteral("0"), QStringLiteral("--data"),
                         m_folder.filePath(QStringLiteral("service"))});
        if (!m_process.waitForReadyRead(20000))
            qFatal("The learning service does not start");
        // The address is the last word of the first line.
        m_address = QString::fromUtf8(m_process.readLine()).trimmed().section(u' ', -1);
    }
    ~SeparateService()
    {
        m_process.kill();
        m_process.waitForFinished();
    }

    /// Leads the student from the log-in to the start screen.
    void enter(RunningProgram &program, const QString &login, MobileApplication::Form form) const
    {
        SessionData::config().set(QStringLiteral("httpServiceUrl"), m_address);
        program.start(form);
        waitFor([] { return RunningProgram::state() == Enum::STATE_Login; });
        program.logIn(login, login);
        waitFor([] { return RunningProgram::state() == Enum::STATE_StartScreen; });
    }

private:
    // Members go in reverse order, so the folder is removed after the process that uses it has
    // ended.
    QTemporaryDir m_folder;
    QProcess m_process;
    QString m_address;
};
