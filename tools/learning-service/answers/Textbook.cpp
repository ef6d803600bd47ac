#include "Enum.h"
#include "ServiceAnswer.h"
#include "ServiceBook.h"
#include "Xml.h"

static const ServiceAnswer books("Books", [](const AnswerContext &to, const QString &) {
    for (const QString &language : to.languageKeys)
        to.book.write(to.add(Enum::RESPONSETYPE_BookList), language);
});

/// The chapters of the textbook as courses on the web.
static const ServiceAnswer courses("BlendedLearning", [](const AnswerContext &to, const QString &) {
    pugi::xml_node learning = to.add(Enum::RESPONSETYPE_BlendedLearning);
    for (const QString &language : to.languageKeys)
        to.book.writeCourses(learning.append_child("CourseList"), language);
    to.state.writeCourses(learning.append_child("CourseStatusList"));
});

static const ServiceAnswer pageSearch("PageSearch", [](const AnswerContext &to, const QString &search) {
    pugi::xml_document document;
    if (Xml::parse(document, search.toUtf8()))
        to.book.search(to.add(Enum::RESPONSETYPE_Book), to.languageKey,
                       Xml::text(document.document_element(), "Term"));
});
