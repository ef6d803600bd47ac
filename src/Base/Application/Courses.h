#pragma once

#include <QJsonObject>
#include <QObject>

#include <optional>

/// Courses open in the browser, each for the student who learns in it.
class Courses : public QObject
{
    Q_OBJECT

public:
    Courses();

    /// A course module, started from a classroom vote if there is a voting element.
    void startBlendedLearning(const QString &rootDocument, std::optional<int> votingElementId = {},
                              const QString &votingCode = {}, const QString &activityId = {});
    void startBlendedLearningOnWebTraining(const QString &courseKey);
    /// The page with the certificate of a finished course.
    void openCertificate(const QString &courseKey);
    /// What the page of a course asks the app for; false when the command is none of a page.
    bool onBlendedLearningCommand(const QString &command);

private:
    void startModule(const QString &courseKey);

    /// Who learns in the course that was started last.
    QJsonObject m_actor;
};
