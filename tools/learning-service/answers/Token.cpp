#include "Enum.h"
#include "ServiceAnswer.h"
#include "ServiceCourses.h"
#include "Xml.h"

#include <QUuid>

using namespace Qt::StringLiterals;

/// What lets the student in elsewhere without a log-in.
static const ServiceAnswer token("Token", [](const AnswerContext &to, const QString &wanted) {
    pugi::xml_document document;
    if (!Xml::parse(document, wanted.toUtf8()))
        return;
    const QString key = Xml::text(document.document_element(), "Key");
    // An address that is good for one visit.
    QString url = to.address + u"/visit/"_s + key + u".html?token="_s +
                  QUuid::createUuid().toString(QUuid::WithoutBraces);
    if (key == "TOKEN_BlendedLearning"_L1)
        url = to.account.token();
    else if (key == "TOKEN_BlendedLearning_Html"_L1)
        url = to.address + u'/' + ServiceCourses::Folder + u"[pCourseId]?auth="_s + to.account.token() +
              u"&language="_s + to.languageKey;
    // Whoever visits the page signs the document.
    else if (key.startsWith("SIGN_"_L1))
        to.account.keep(u"Signature"_s, document.document_element());
    pugi::xml_node answer = to.add(Enum::RESPONSETYPE_Token);
    Xml::setAttribute(answer, "Result", u"Success"_s);
    Xml::setAttribute(answer, "Url", url);
});
