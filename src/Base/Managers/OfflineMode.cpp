/*
 * Counts how many answers offline mode still allows, picks the matching text, and decides whether
 * an account may work offline at all. The count is derived afresh from the answered questions on
 * each call; only the count at the last check is remembered. notifyQuestionCountChanged compares
 * the two and leads to offerToGoOnline, which switches offline mode off and submits the answers.
 */
#include "OfflineMode.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "Edition.h"
#include "Enum.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "MediaCacheContainer.h"
#include "PracticeDataContainer.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Student.h"

using namespace Qt::StringLiterals;

int OfflineMode::remainingQuestionCount()
{
    const int answered = SessionData::practiceData().getAnsweredQuestionCount(status().currentProductId());
    // More answers than allowed give zero, not a negative count: 100 allowed and 103 answered
    // leave 0.
    return int(std::max(0.0, settings().generalOfflineQuestionCount - answered));
}

bool OfflineMode::isInReserve()
{
    return remainingQuestionCount() <= settings().generalOfflineReserveCount();
}

QString OfflineMode::remainingQuestionTextKey()
{
    const int count = remainingQuestionCount();
    // Zero and one are tested before the reserve, which would otherwise cover them too.
    if (count == 0)
        return u"OfflineMode.NoMoreQuestions.Title"_s;
    if (count == 1)
        return u"OfflineMode.OneMoreQuestions.Title"_s;
    if (isInReserve())
        return u"OfflineMode.ReserveQuestions.Title"_s;
    return count > settings().generalOfflineFullCount() ? u"Loading.Refuelled"_s
                                                        : u"OfflineMode.Questions.Title"_s;
}

void OfflineMode::notifyQuestionCountChanged(OfflineNotice notice)
{
    if (!status().offlineMode())
        return;
    emit status().offlineModeQuestionCountChanged();
    // The remembered count is left alone here, so a drop into the reserve is still noticed by the
    // next call that may warn.
    if (!notice.mayWarn)
        return;
    const auto last = std::exchange(s_lastQuestionCount, remainingQuestionCount());
    // Warns only on the step into the reserve. With a reserve of 10, going from 11 to 10 warns,
    // going from 10 to 9 does not, and a first check has nothing to compare with.
    if (isInReserve() && last && *last > settings().generalOfflineReserveCount())
        offerToGoOnline({}, OfflineEnd::UsedUp);
}

void OfflineMode::offerToGoOnline(const std::function<void()> &retry, OfflineEnd reason)
{
    QString message =
        edition().clientBrand ? u"corvel.OfflineMode.NoMoreQuestions"_s : u"OfflineMode.NoMoreQuestions"_s;
    QString title = remainingQuestionTextKey();
    if (reason == OfflineEnd::NotEnough) {
        title = u"OfflineMode.NotEnoughQuestions"_s;
    } else if (reason == OfflineEnd::NotSupported) {
        title = u"OfflineMode.NotSupported.Title"_s;
        message = u"OfflineMode.NotSupported"_s;
    }
    MessageRequest request;
    request.message = getText(message);
    request.title = getText(title, QString::number(remainingQuestionCount()));
    request.icon = isInReserve() || reason == OfflineEnd::NotEnough ? MessageRequest::Icon::FuelGaugeReserve
                                                                    : MessageRequest::Icon::FuelGauge;
    request.yesLabel = getText(u"Command.GoOnline"_s);
    request.noLabel = getText(u"Command.Close"_s);
    // The retry runs only after a confirmed submission; an empty one is skipped.
    request.yes = [retry] {
        status().setOfflineMode(false);
        SessionData::practiceData().submit(
            [retry](bool confirmed) {
                if (confirmed && retry)
                    retry();
            },
            {.isShown = true, .isForced = true});
    };
    screen().showMessage(request);
}

bool OfflineMode::isSupported(const OfflineNeeds &needs)
{
    if (!edition().offlineMode || !settings().generalOfflineModeEnabled || !config().mobile)
        return false;
    // Hopscot or SweepStake lifts the demand for complete media.
    if (needs.withMedia && hasUncachedItems(false) && !student().hasHopscot() && !student().hasSweepStake())
        return false;
    if (settings().studentTheoreticalTestPassed())
        return false;
    return !needs.inThisState || status().currentState().isNull() || status().isAt(Screen::Offline);
}

bool OfflineMode::hasUncachedItems(bool withoutQuestionVideos)
{
    // A cache that is not loaded yet counts as incomplete.
    const auto isIncomplete = [](int product, bool withoutVideos) {
        const MediaCacheContainer &media = SessionData::getMediaCacheByProductId(product);
        return !media.isLoaded() || media.hasUncachedItems(withoutVideos);
    };
    // The parameter affects the first product only; the second is checked with its videos in
    // either case.
    return (student().hasTarnwick() && isIncomplete(Enum::PRODUCT_TARNWICK, withoutQuestionVideos)) ||
           (student().hasBrindleCheck() && isIncomplete(Enum::PRODUCT_BGQ, false));
}
