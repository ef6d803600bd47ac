#include "DateUtil.h"
#include "Enum.h"
#include "ServiceAnswer.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

/// The lessons among which the student may choose for the learning path, with the last choice.
static const ServiceAnswer lessons("LearnPathTheoryLessons", [](const AnswerContext &to, const QString &) {
    const pugi::xml_document kept = to.account.kept(u"LearnPathTheoryLessons"_s);
    const pugi::xml_node selection = kept.document_element();
    for (const pugi::xml_node list : Xml::Elements(to.catalogue.element(u"TheoryLessons"_s))) {
        if (!to.languageKeys.contains(Xml::text(list, "LanguageKey")))
            continue;
        pugi::xml_node answer = to.add(Enum::RESPONSETYPE_TheoryLessons, list);
        if (selection)
            Xml::setAttribute(answer, "LastSelection", Xml::text(selection, "Time"));
        for (pugi::xml_node lesson : answer.children()) {
            const char *id = lesson.attribute("TheoryLessonId").value();
            if (selection.find_child_by_attribute("TheoryLessonId", id))
                Xml::setAttribute(lesson, "Selected", u"1"_s);
        }
    }
});

static const KeptResult selection("LearnPathTheoryLessons", [](ServiceAccount &account,
                                                               const pugi::xml_node &chosen) {
    pugi::xml_document timed;
    pugi::xml_node kept = timed.append_copy(chosen);
    Xml::setAttribute(kept, "Time", DateUtil::now().toString(u"dd.MM.yyyy HH:mm"_s));
    return account.keep(u"LearnPathTheoryLessons"_s, kept);
});
