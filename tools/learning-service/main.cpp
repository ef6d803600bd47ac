#include "ApplicationFeatureContainer.h"
#include "DateUtil.h"
#include "LearningService.h"
#include "Log4Flex.h"
#include "SchoolOffice.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "Xml.h"

#include <QCommandLineParser>
#include <QCoreApplication>
#include <QMetaEnum>
#include <QStandardPaths>
#include <QTextStream>

using namespace Qt::StringLiterals;
using Failure = LearningService::Failure;

namespace {

int fail(const QString &message)
{
    QTextStream(stderr) << message << Qt::endl;
    return 1;
}

/// Tells whoever started the service what goes wrong with its files.
class ErrorOutput : public ILog4FlexLogger
{
    void log(int, const QDateTime &, const QString &, const LogMessage &message) override
    {
        fail(message.text);
    }
};

/// A feature or a setting as the service keeps it.
void addEntry(pugi::xml_node list, const char *name, const QString &key, const QString &value)
{
    pugi::xml_node entry = list.append_child(name);
    Xml::setAttribute(entry, "Key", key);
    Xml::setAttribute(entry, "Value", value);
}

int addAccount(const QString &dataFolder, QStringList arguments)
{
    // What this account has of its own: the app's containers know whether a key is a setting or a feature.
    pugi::xml_document own;
    pugi::xml_node student = own.append_child("StudentData");
    pugi::xml_node features = student.append_child("ApplicationFeatureList");
    pugi::xml_node settings = own.append_child("SettingList");
    while (arguments.size() > 4 && arguments.last().contains(u'=')) {
        const QString entry = arguments.takeLast();
        const QString key = entry.section(u'=', 0, 0);
        const QString value = entry.section(u'=', 1);
        if (SessionData::settings().set(key, value))
            addEntry(settings, "Setting", key, value);
        else if (SessionData::applicationFeatures().set(key, value))
            addEntry(features, "ApplicationFeature", key, value);
        else
            Xml::setAttribute(student, key.toUtf8().constData(), value);
    }
    if (arguments.size() != 4 && arguments.size() != 5)
        return fail(
            u"Usage: add-account LOGIN FIRSTNAME LASTNAME [KIND] [KEY=VALUE ...], with the password on "
            "the standard input. The kind is one of the demo accounts; the keys are those of features, "
            "settings and student data, such as ApplicationType=Summit LicenseClassesKeys=B."_s);
    const QString password = QTextStream(stdin).readLine();
    if (password.isEmpty())
        return fail(u"An account needs a password."_s);
    ServiceAccounts accounts(dataFolder + u"/accounts"_s);
    ServiceAccount *account = accounts.add(arguments[1], password, arguments[2], arguments[3],
                                           DateUtil::now(), arguments.value(4), student);
    if (!account || !account->storeSettings(settings))
        return fail(u"There is such a login already, or the account cannot be stored."_s);
    return 0;
}

int playSchool(const QString &dataFolder, const QStringList &arguments)
{
    ServiceAccounts accounts(dataFolder + u"/accounts"_s);
    ServiceAccount *account = accounts.find(arguments.value(1));
    if (!account)
        return fail(u"Usage: school LOGIN confirm|decline|refuse|rate, with the login of an account."_s);
    if (!SchoolOffice::answer(*account, arguments.value(2)))
        return fail(u"There is nothing to answer, or no such answer."_s);
    return 0;
}

int playInstructor(const QString &dataFolder, const QStringList &arguments)
{
    const ServiceCatalogue catalogue = LearningService::catalogue(dataFolder);
    ServiceVotes votes(catalogue, dataFolder + u"/voting"_s);
    const QString code = arguments.value(1);
    const int seconds = arguments.size() > 3 ? arguments[3].toInt() : 60;
    if (!votes.open(code, arguments.value(2), seconds))
        return fail(u"Usage: lesson CODE [KIND [SECONDS]], with one of these kinds of questions: "_s +
                    votes.kinds().join(u", "_s));
    for (const ServiceVotes::Vote &vote : votes.votes(code))
        QTextStream(stdout) << vote.votingId << ' ' << vote.studentLogin << " (" << vote.studentName << ") "
                            << vote.data << Qt::endl;
    return 0;
}

int listOpinions(const QString &dataFolder)
{
    const ServiceCatalogue catalogue = LearningService::catalogue(dataFolder);
    const QList<QStringList> opinions = ServiceQuestionnaires(catalogue, dataFolder).opinions();
    for (const QStringList &opinion : opinions)
        QTextStream(stdout) << opinion.join(u"\n    "_s) << Qt::endl;
    return 0;
}

} // namespace

int main(int argc, char **argv)
{
    QCoreApplication application(argc, argv);
    QCoreApplication::setApplicationName(u"learning-service"_s);
    Log4Flex::isErrorLogEnabled = Log4Flex::isWarningLogEnabled = true;
    Log4Flex::addLogger(std::make_shared<ErrorOutput>());
    const QMetaEnum failures = QMetaEnum::fromType<Failure>();
    QStringList failureNames;
    for (int i = 1; i < failures.keyCount(); ++i)
        failureNames.append(QString::fromLatin1(failures.key(i)));

    QCommandLineParser options;
    options.setApplicationDescription(
        u"A learning service on this machine, to try the app out and to test it."_s);
    options.addHelpOption();
    options.addPositionalArgument(u"add-account"_s, u"Add an account instead of starting the service."_s,
                                  u"[add-account LOGIN FIRSTNAME LASTNAME [KIND] [KEY=VALUE ...]]"_s);
    options.addPositionalArgument(u"school"_s, u"Answer what a student has requested, or rate exams."_s,
                                  u"[school LOGIN confirm|decline|refuse|rate]"_s);
    options.addPositionalArgument(u"lesson"_s,
                                  u"Open a question for the class with this code, and list its votes."_s,
                                  u"[lesson CODE [KIND [SECONDS]]]"_s);
    options.addPositionalArgument(u"opinions"_s, u"List what students think of their training."_s,
                                  u"[opinions]"_s);
    const QCommandLineOption port(u"port"_s, u"Port to listen on; 0 takes a free one."_s, u"port"_s,
                                  u"8080"_s);
    const QCommandLineOption data(u"data"_s, u"Folder for accounts and all that students do."_s, u"folder"_s,
                                  QStandardPaths::writableLocation(QStandardPaths::AppDataLocation));
    const QCommandLineOption failure(
        u"fail"_s, u"Let answers fail, all or the first ones: "_s + failureNames.join(u", "_s) + u'.',
        u"failure[:times]"_s);
    const QCommandLineOption recordings(u"recordings"_s, u"Have recordings of some questions."_s);
    const QCommandLineOption varies(u"vary"_s, u"Answer in another form, as other honest services may do."_s);
    const QCommandLineOption refusesUnknown(u"refuse-unknown"_s,
                                            u"Refuse requests with something that nobody keeps."_s);
    options.addOptions({port, data, failure, varies, refusesUnknown, recordings});
    options.process(application);

    if (options.positionalArguments().value(0) == "add-account"_L1)
        return addAccount(options.value(data), options.positionalArguments());
    if (options.positionalArguments().value(0) == "school"_L1)
        return playSchool(options.value(data), options.positionalArguments());
    if (options.positionalArguments().value(0) == "opinions"_L1)
        return listOpinions(options.value(data));
    if (options.positionalArguments().value(0) == "lesson"_L1)
        return playInstructor(options.value(data), options.positionalArguments());

    LearningService service(options.value(data));
    service.setVaries(options.isSet(varies));
    service.setRefusesUnknown(options.isSet(refusesUnknown));
    if (options.isSet(failure)) {
        const QStringList parts = options.value(failure).split(u':');
        bool known = false;
        const int value = failures.keyToValue(parts[0].toLatin1(), &known);
        if (!known)
            return fail(u"No such failure: "_s + parts[0]);
        service.setFailure(Failure(value), parts.size() > 1 ? parts[1].toInt() : -1);
    }
    if (options.isSet(recordings))
        service.offerRecordings();
    if (!service.start(options.value(port).toUShort()))
        return fail(u"The service cannot start. Port %1 is taken, or the folder %2 cannot be used."_s.arg(
            options.value(port), options.value(data)));
    QTextStream(stdout) << "address " << service.descriptionAddress() << Qt::endl
                        << "log-in " << LearningService::DemoLogin << ' ' << LearningService::DemoLogin
                        << Qt::endl;
    QObject::connect(
        &service, &LearningService::passwordSent, [](const QString &login, const QString &password) {
            QTextStream(stdout) << "mail to " << login << ": your new password is " << password << Qt::endl;
        });
    service.drawPicturesAhead();
    return application.exec();
}
