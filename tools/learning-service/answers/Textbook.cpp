#include "Enum.h"
#include "ServiceAnswer.h"
#include "ServiceBook.h"
#include "ServiceCatalogue.h"
#include "ServiceCourses.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

static const ServiceAnswer books("Books", [](const AnswerContext &to, const QString &) {
    for (const QString &language : to.languageKeys)
        to.book.write(to.add(Enum::RESPONSETYPE_BookList), language);
});

/// The school's courses on the web, and the chapters of the textbook as further ones.
static const ServiceAnswer courses("BlendedLearning", [](const AnswerContext &to, const QString &) {
    pugi::xml_node learning = to.add(Enum::RESPONSETYPE_BlendedLearning, to.catalogue.element(u"Courses"_s));
    for (const QString &language : to.languageKeys)
        to.book.writeCourses(learning.append_child("CourseList"), language);
    for (const pugi::xpath_node &link : learning.select_nodes("VideoList//@Url"))
        Xml::setAttribute(link.parent(), "Url",
                          Xml::text(link.parent(), "Url").replace(u"{service}"_s, to.address));
    pugi::xml_node states = learning.append_child("CourseStatusList");
    to.state.writeCourses(states);
    const pugi::xml_document kept = to.account.kept(ServiceCourses::Finished);
    for (const pugi::xml_node &finished : kept.document_element()) {
        const QString key = Xml::text(finished, "Key");
        pugi::xml_node state = states.find_child_by_attribute("Key", key.toUtf8().constData());
        if (!state) {
            state = states.append_child("CourseStatus");
            Xml::setAttribute(state, "Key", key);
        }
        Xml::setAttribute(state, "Completed", u"true"_s);
    }
});

static const ServiceAnswer pageSearch("PageSearch", [](const AnswerContext &to, const QString &search) {
    pugi::xml_document document;
    if (Xml::parse(document, search.toUtf8()))
        to.book.search(to.add(Enum::RESPONSETYPE_Book), to.languageKey,
                       Xml::text(document.document_element(), "Term"));
});
