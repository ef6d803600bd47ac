#include "ExamResultBase.h"

#include "ExamSimulationCompilation.h"
#include "PracticeData.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

void ExamResultBase::identify(const pugi::xml_node &element)
{
    examSimulationId = Xml::text(element, "ExamSimulationId");
    const QDateTime begin = Xml::date(element, "Date");
    timestamp = begin.isValid() ? begin.toMSecsSinceEpoch() : 0;
    const QString dateText = Xml::text(element, "Date");
    date = dateText.section(u' ', 0, 0);
    time = dateText.section(u' ', 1);
}

void ExamResultBase::identify(const PracticeData &run)
{
    examSimulationId = run.exam()->examSimulationId();
    timestamp = run.timestamp();
    const QDateTime begin = QDateTime::fromMSecsSinceEpoch(timestamp);
    date = begin.toString(u"dd.MM.yyyy"_s);
    time = begin.toString(u"HH:mm"_s);
}
