#include "Enum.h"
#include "ServiceAnswer.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

namespace {

// Each keeps the best result of every exercise.
const QString Packages = u"PracticalPackageResult"_s;
const QString Modules = u"PracticalModule"_s;

struct Kind
{
    QString kept;
    const char *id;
    const char *points;
};

const Kind PackageResults{Packages, "PracticalPackageId", "Points"};
const Kind ModuleResults{Modules, "Key", "CorrectCount"};

bool keepBest(ServiceAccount &account, const Kind &kind, const QList<pugi::xml_node> &results)
{
    pugi::xml_document document = account.kept(kind.kept);
    pugi::xml_node list = document.document_element();
    if (!list)
        list = document.append_child("Results");
    for (const pugi::xml_node &result : results) {
        const pugi::xml_node last = list.find_child_by_attribute(kind.id, result.attribute(kind.id).value());
        if (last && Xml::count(last, kind.points) >= Xml::count(result, kind.points))
            continue;
        list.remove_child(last);
        list.append_copy(result);
    }
    return account.keep(kind.kept, list);
}

const KeptResult packageResults("PracticalPackageResult", [](ServiceAccount &account,
                                                             const pugi::xml_node &result) {
    return qstrcmp(result.name(), "PracticalPackageInfo") == 0 && keepBest(account, PackageResults, {result});
});

const KeptResult moduleResults("PracticalModule", [](ServiceAccount &account, const pugi::xml_node &results) {
    QList<pugi::xml_node> modules;
    for (const pugi::xml_node &module : Xml::Elements(results))
        modules.append(module);
    return keepBest(account, ModuleResults, modules);
});

const ServiceAnswer overview("PracticalPackages", [](const AnswerContext &to, const QString &) {
    const pugi::xml_node packages = to.add(Enum::RESPONSETYPE_PracticalPackageOverview,
                                           to.catalogue.element(u"PracticalPackageOverview"_s));
    const pugi::xml_document results = to.account.kept(Packages);
    for (const pugi::xml_node &result : results.document_element()) {
        for (pugi::xml_node group : packages.children("PracticalPackageGroup")) {
            if (pugi::xml_node package = group.find_child_by_attribute(
                    "PracticalPackageId", result.attribute("PracticalPackageId").value()))
                Xml::setAttribute(package, "Points", Xml::text(result, "Points"));
        }
    }
});

const ServiceAnswer package("PracticalPackage", [](const AnswerContext &to, const QString &id) {
    if (const pugi::xml_node element = to.catalogue.element(u"PracticalPackage_"_s + id))
        to.add(Enum::RESPONSETYPE_PracticalPackage, element);
});

const ServiceAnswer extensionData("ExtensionDataKey", [](const AnswerContext &to, const QString &key) {
    // The audio book is there in several languages.
    pugi::xml_node document = to.catalogue.element(key + u'_' + to.languageKey);
    for (const QString &name : {key, key + u"_EN"_s}) {
        if (!document)
            document = to.catalogue.element(name);
    }
    if (!document)
        return;
    const pugi::xml_node data = to.add(Enum::RESPONSETYPE_ExtensionData);
    Xml::setAttribute(data, "Key", key);
    Xml::setAttribute(data, "Data", Xml::toString(document));
});

const ServiceAnswer summary("PracticalModuleSummary", [](const AnswerContext &to, const QString &) {
    const pugi::xml_document results = to.account.kept(Modules);
    to.add(Enum::RESPONSETYPE_PracticalModuleSummary, results.document_element());
});

void writeStatus(pugi::xml_node student, const char *name, int correctCount, int totalCount)
{
    pugi::xml_node status = student.append_child(name);
    Xml::setNumber(status, "CorrectCount", correctCount);
    Xml::setNumber(status, "TotalCount", totalCount);
}

/// Counts the points of all packages and the hazards of all modules.
const ServiceAnswer counts("StudentData", [](const AnswerContext &to, const QString &) {
    const auto reached = [&to](const Kind &kind) {
        int sum = 0;
        const pugi::xml_document results = to.account.kept(kind.kept);
        for (const pugi::xml_node &result : results.document_element())
            sum += Xml::count(result, kind.points);
        return sum;
    };
    int points = 0;
    for (const pugi::xml_node &group : to.catalogue.element(u"PracticalPackageOverview"_s)) {
        for (const pugi::xml_node &package : group.children("PracticalPackage"))
            points += Xml::count(package, "MaximumPoints");
    }
    int hazards = 0;
    for (const pugi::xml_node &group : to.catalogue.element(Enum::EXTENSIONDATA_PracticalModuleMenu)) {
        for (const pugi::xml_node &module : group.children("Module")) {
            const auto places = to.catalogue.element(Xml::text(module, "Key")).children("Place");
            hazards += int(std::distance(places.begin(), places.end()));
        }
    }
    const pugi::xml_node student = to.answers.child(Enum::RESPONSETYPE_StudentData.data());
    writeStatus(student, "PracticalPackageStatus", reached(PackageResults), points);
    writeStatus(student, "SearchPictureStatus", reached(ModuleResults), hazards);
});

} // namespace
