/*
 * Renders the web pages of courses as HTML from one template, which book chapters, catalogue
 * courses and certificates share. A request is told apart by the last part of its address, and the
 * student is found by a token in the query. Finishing a course adds its key to a list in the
 * student's account, and the certificate is later granted from that same list. Whatever cannot be
 * found or kept ends in a null array instead of a page.
 */
#include "ServiceCourses.h"

#include "ServiceAccounts.h"
#include "ServiceBook.h"
#include "ServiceCatalogue.h"
#include "Xml.h"

#include <QUrlQuery>

using namespace Qt::StringLiterals;

namespace {

// Takes language, direction, title (twice), body and ending. The callers fill all five in one
// arg() call, so a title that itself contains "%4" is not filled in again.
const char *const Page =
    R"(<!doctype html>
<html lang="%1" dir="%2">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>%3</title>
<style>
body { color: #212121; font: 1.1em/1.6 sans-serif; margin: 2em auto; max-width: 40em; padding: 0 1em }
button { background: #006d8f; border: 0; border-radius: .5em; color: white; font: bold 1em sans-serif; padding: 1em 2em }
h1 { color: #006d8f }
</style>
<h1>%3</h1>
%4
%5
</html>
)";

struct Words
{
    QString finish;
    QString finished;
};

Words wordsOf(const QString &languageKey)
{
    static const QHash<QString, Words> words{
        {u"AR"_s, {u"أنهيت القراءة"_s, u"أحسنت! يمكنك الآن العودة إلى التطبيق."_s}},
        {u"DE"_s, {u"Fertig gelesen"_s, u"Gut gemacht! Du kannst jetzt zur App zurückgehen."_s}},
    };
    // Keys match exactly, in upper case; any other language gets the English words.
    return words.value(languageKey, {u"I have finished"_s, u"Well done! You can go back to the app now."_s});
}

bool finish(ServiceAccount &account, const QString &key)
{
    pugi::xml_document finished = account.kept(ServiceCourses::Finished);
    pugi::xml_node list = finished.document_element();
    // An account that has finished nothing yet has no root element, so the list begins here.
    if (!list)
        list = finished.append_child(ServiceCourses::Finished.data());
    // A course finished twice stays listed once, but the list is still kept again and that result
    // is returned.
    if (!list.find_child_by_attribute("Key", key.toUtf8().constData()))
        Xml::setAttribute(list.append_child("Course"), "Key", key);
    return account.keep(ServiceCourses::Finished, list);
}

/// Only for a course that the student has finished.
QByteArray certificate(const QUrlQuery &query, const ServiceCatalogue &catalogue, ServiceAccounts &accounts)
{
    // Full decoding is needed because the key is compared with the plain one in the catalogue.
    const QByteArray key = query.queryItemValue(u"key"_s, QUrl::FullyDecoded).toUtf8();
    const pugi::xml_node course =
        catalogue.element(u"Courses"_s).child("CourseList").find_child_by_attribute("Key", key.constData());
    const ServiceAccount *account = accounts.findByToken(query.queryItemValue(u"token"_s));
    if (!course || !account ||
        !account->kept(ServiceCourses::Finished)
             .document_element()
             .find_child_by_attribute("Key", key.constData()))
        return {};
    const QString name =
        Xml::text(account->studentData(), "Firstname") + u' ' + Xml::text(account->studentData(), "Lastname");
    return QString::fromUtf8(Page)
        .arg(u"en"_s, u"ltr"_s, u"Certificate"_s,
             u"<p>%1 has finished the course “%2”.</p>"_s.arg(name.toHtmlEscaped(),
                                                              Xml::text(course, "Name").toHtmlEscaped()),
             QString())
        .toUtf8();
}

} // namespace

QByteArray ServiceCourses::page(const QUrl &address, bool finishes, const ServiceCatalogue &catalogue,
                                const ServiceBook &book, ServiceAccounts &accounts)
{
    const QUrlQuery query(address);
    // For "/courses/12" this is "12".
    const QString key = address.path().section(u'/', -1);
    const QString language = query.queryItemValue(u"language"_s);
    if (key == Certificate)
        return certificate(query, catalogue, accounts);
    ServiceAccount *account = accounts.findByToken(query.queryItemValue(u"auth"_s));
    if (!account)
        return {};

    // A key that is not a number becomes 0 here. An empty title then sends the search on to the
    // catalogue, by RootDocument.
    ServiceBook::Chapter chapter = book.chapter(key.toLongLong(), language);
    if (chapter.title.isEmpty()) {
        const pugi::xml_node course = catalogue.element(u"Courses"_s)
                                          .child("CourseList")
                                          .find_child_by_attribute("RootDocument", key.toUtf8().constData());
        if (!course)
            return {};
        chapter = {Xml::text(course, "Key"), Xml::text(course, "Name"), {Xml::text(course, "Summary")}};
    }
    // Comes after both lookups, so that only a course that exists is recorded, and before the
    // page, so that the praise appears only once the finish is kept.
    if (finishes && !finish(*account, chapter.key))
        return {};

    QString rules;
    for (const QString &rule : std::as_const(chapter.rules))
        rules += u"<p>%1</p>\n"_s.arg(rule.toHtmlEscaped());
    const Words words = wordsOf(language);
    // The form names no action, so the browser posts to the same address, with the token and
    // language still in its query.
    const QString end = finishes ? u"<p><b>%1</b></p>"_s.arg(words.finished)
                                 : u"<form method=\"post\"><button>%1</button></form>"_s.arg(words.finish);
    return QString::fromUtf8(Page)
        .arg(language.isEmpty() ? u"en"_s : language.toLower().toHtmlEscaped(),
             language == "AR"_L1 ? u"rtl"_s : u"ltr"_s, chapter.title.toHtmlEscaped(), rules, end)
        .toUtf8();
}
