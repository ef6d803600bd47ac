#include "Enum.h"
#include "ServiceAnswer.h"
#include "ServiceCatalogue.h"
#include "Xml.h"

#include <QDateTime>

using namespace Qt::StringLiterals;

/// The questions that a presenting host wants to show, as an exam: by their ids, "1102;4201", or those of a
/// topic.
static const ServiceAnswer presentedExam("PresentationSystemExam", [](const AnswerContext &to,
                                                                      const QString &parameter) {
    pugi::xml_document document;
    if (!Xml::parse(document, parameter.toUtf8()))
        return;
    const QString value = Xml::text(document.document_element(), "Value");
    QList<qint64> ids;
    if (Xml::text(document.document_element(), "Type") == "ShowTopic"_L1) {
        ids = to.catalogue.questionIdsOfTopic(value.toLongLong());
    } else {
        for (const QString &id : value.split(u';'))
            ids.append(id.toLongLong());
    }
    ids.removeIf([&](qint64 id) { return !to.catalogue.question(id); });
    if (ids.isEmpty())
        return;

    pugi::xml_node run = to.add(Enum::RESPONSETYPE_Questions);
    Xml::setAttribute(run, "ProductId", QString::number(Enum::PRODUCT_TARNWICK));
    Xml::setAttribute(run, "PracticeType", QString::number(Enum::PRACTICE_ExamSimulation));
    Xml::setAttribute(run, "Timestamp", QString::number(QDateTime::currentMSecsSinceEpoch()));
    const pugi::xml_node pattern = to.catalogue.element(u"OfflineExamSimulationList"_s).first_child();
    pugi::xml_node exam = run.append_copy(pattern);
    Xml::setAttribute(exam, "ExamSimulationId", u"presentation"_s);
    for (pugi::xml_node examClass : exam) {
        const int licenseClass = Xml::integer(examClass, "LicenseClass");
        examClass.remove_children();
        for (const qint64 id : QList(ids)) {
            if (!(to.catalogue.question(id)->licenseClasses & licenseClass))
                continue;
            pugi::xml_node question = examClass.append_child("Question");
            Xml::setAttribute(question, "QuestionId", QString::number(id));
            Xml::setAttribute(question, "VariantId", u"0"_s);
            ids.removeOne(id);
        }
    }
    for (const pugi::xpath_node &unused : exam.select_nodes("ExamClass[not(Question)]"))
        exam.remove_child(unused.node());
});
