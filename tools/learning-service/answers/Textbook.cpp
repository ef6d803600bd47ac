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

/// The pages that a presenting host wants to show, by their keys: "B 3;B 4".
static const ServiceAnswer shownPages("InfoPageXML", [](const AnswerContext &to, const QString &parameter) {
    pugi::xml_document document;
    if (!Xml::parse(document, parameter.toUtf8()) ||
        Xml::text(document.document_element(), "Type") != "ShowBookPage"_L1)
        return;
    pugi::xml_node pages = to.add(Enum::RESPONSETYPE_InfoPage);
    Xml::setAttribute(pages, "LanguageKey", to.languageKey);
    const QStringList keys = Xml::text(document.document_element(), "Value").split(u';');
    for (const QString &key : keys)
        pages.append_child("Page").text().set(key.toUtf8().constData());
});
