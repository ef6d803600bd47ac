#include "HelpPage.h"

#include "Accessors.h"
#include "Application.h"
#include "ApplicationFeatureContainer.h"
#include "ConfigContainer.h"
#include "Edition.h"
#include "Enum.h"
#include "GetText.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;

namespace {

/// A sentence with a link in the place of its "{0}".
QString hint(const QString &sentence, const QString &link, const QString &address)
{
    return getText(sentence).toHtmlEscaped().replace(
        u"{0}"_s,
        u"<a href=\"%1\"><b>%2</b></a>"_s.arg(address.toHtmlEscaped(), getText(link).toHtmlEscaped()));
}

} // namespace

QString HelpPage::currentSkinState() const
{
    const bool isShownRound = status().currentArea() == Enum::AREA_Main || status().isAt(Screen::Training) ||
                              status().isIn({Enum::STATE_StartScreen, Enum::STATE_Roadlens});
    return isShownRound && !qIsNaN(features().introVideoId()) ? u"VideoTour"_s : u"Default"_s;
}

void HelpPage::partAdded(const SkinPartBase &part)
{
    InfoPage::partAdded(part);
    onClick(part, btnVideoTour, [this] { Application::instance().films().playIntroVideo(this, [] {}); });
}

QString HelpPage::text2() const
{
    if (!status().isIn({Enum::STATE_ProductSelection}))
        return InfoPage::text2();
    QString hints = u""_s;
    const QStringList products = ownedProducts();
    for (const QString &product : products)
        hints += getText(u"Help.ProductSelection."_s + product) + u"<br/><br/>"_s;
    return hints;
}

QString HelpPage::faqAndSupport() const
{
    const bool isBare =
        VarnApplication::instance().isIOS() && (!edition().webLinksOnIOS || config().euBkfApp);
    if (isBare || infoPageKey() == "Help."_L1 + Enum::STATE_ExamSimulationRUZ)
        return {};
    return hint(u"Help.FAQHint"_s, u"Help.FAQ"_s, config().linkFAQ()) + u"<br/>"_s +
           hint(u"Help.SupportHint"_s, u"Help.Support"_s, config().linkSupport());
}

#include "moc_HelpPage.cpp"
