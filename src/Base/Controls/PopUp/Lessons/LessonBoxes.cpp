#include "LessonBoxes.h"

#include "DateUtil.h"
#include "IScreenServices.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "StringUtil.h"

using namespace Qt::StringLiterals;

void confirmDate(const QDateTime &date, QObject *box, const std::function<void()> &accept)
{
    if (!date.isValid() || date >= DateUtil::now())
        return accept();
    const StringTableContainer &texts = SessionData::stringTable();
    IScreenServices::instance().showMessage(
        {.message =
             StringUtil::fill(texts.getText(u"TheoryLesson.FutureDate2"_s), texts.getShortDateString(date)),
         .icon = MessageRequest::Icon::Question,
         .yesLabel = texts.getText(u"TheoryLesson.FutureDate3"_s),
         .noLabel = texts.getText(u"MessageBox.Cancel"_s),
         .subject = box,
         .yes = accept});
}

void showLessonInfo(const QString &textKey)
{
    IScreenServices::instance().showMessage({.message = SessionData::stringTable().getText(textKey)});
}
