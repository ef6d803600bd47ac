#include "LessonBoxes.h"

#include "Accessors.h"
#include "DateUtil.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "SessionData.h"
#include "StringTableContainer.h"

using namespace Qt::StringLiterals;

void confirmDate(const QDateTime &date, QObject *box, const std::function<void()> &accept)
{
    if (!date.isValid() || date >= DateUtil::now())
        return accept();
    const StringTableContainer &texts = SessionData::stringTable();
    screen().showMessage({.message = getText(u"TheoryLesson.FutureDate2"_s, texts.getShortDateString(date)),
                          .icon = MessageRequest::Icon::Question,
                          .yesLabel = getText(u"TheoryLesson.FutureDate3"_s),
                          .noLabel = getText(u"MessageBox.Cancel"_s),
                          .subject = box,
                          .yes = accept});
}

void showLessonInfo(const QString &textKey)
{
    showMessage(getText(textKey));
}
