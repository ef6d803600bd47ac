#pragma once

#include "ServiceCatalogue.h"

#include <QStringList>

/// The service to which students tell what they think of their training. It has one questionnaire for all
/// parts of it, and does not ask who answers.
class ServiceQuestionnaires
{
public:
    /// Where the service is, below the learning service's address.
    static constexpr QLatin1String Path{"/Eval.asmx"};

    ServiceQuestionnaires(const ServiceCatalogue &catalogue, const QString &folder);

    static QByteArray description(const QString &address);

    /// The answer to a call; null for none that the service knows. Answers with a key take the place of
    /// earlier ones with the same.
    QByteArray answer(const QByteArray &envelope, const QByteArray &key);

    /// What came in, the latest last: the part of the training, then each answer behind its question.
    QList<QStringList> opinions() const;

private:
    QString keep(const pugi::xml_node &request, const QByteArray &key);
    QString describe(const pugi::xml_node &question, const pugi::xml_node &answer) const;

    const ServiceCatalogue &m_catalogue;
    QString m_file;
};
