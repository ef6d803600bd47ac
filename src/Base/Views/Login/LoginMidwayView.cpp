/*
 * Logs in by first name, last name and birthday, or as a guest, for the pretest. The typed fields
 * are checked and joined into one log-in string, and both ways end in logIn(), which closes the
 * student's time and initializes the data provider. What was typed is kept in a static list for
 * the case that the attempt fails and the screen is entered again.
 */
#include "LoginMidwayView.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "DataProviderBase.h"
#include "DateUtil.h"
#include "HelpPage.h"
#include "IHostPage.h"
#include "IScreenServices.h"
#include "PopUpStack.h"
#include "RequestManager.h"
#include "StatusManager.h"
#include "StudentTime.h"

#include <QDate>

using namespace Qt::StringLiterals;

void LoginMidwayView::partAdded(const SkinPartBase &part)
{
    LoginViewBase::partAdded(part);
    for (const SkinPart<TextField> *field : {&txtFirstname, &txtLastname, &txtDay, &txtMonth, &txtYear}) {
        if (part == *field)
            connect(*field, &TextField::enter, this, &LoginMidwayView::onLogin);
    }
    onClick(part, btnLogin, &LoginMidwayView::onLogin);
    onClick(part, btnGuestLogin, [this] {
        // A guest types nothing, so there is nothing to be found incomplete.
        if (begin(true))
            logIn({}, u"PRETEST_GUEST"_s);
    });
    onClick(part, btnCreateAccount, &LoginMidwayView::onCreateAccount);
    onClick(part, btnShowHelp, &LoginMidwayView::onShowHelp);
    onClick(part, btnVirtualKeyboard, [this] {
        openVirtualKeyboard({txtFirstname, txtLastname, txtDay, txtMonth, txtYear});
    });
    if (part == btnCreateAccount)
        btnCreateAccount->setShown(config().allowStudentCreatePreTestAccount);
}

void LoginMidwayView::enterScreen()
{
    LoginViewBase::enterScreen();
    // Taking the texts out empties the list in any case, so they return at most once and only
    // after an error.
    const QStringList typed = std::exchange(s_typed, {});
    if (status().lastErrorCode() == 0)
        return;
    for (qsizetype i = 0; i < typed.size(); ++i)
        fields()[i]->setText(typed[i]);
}

/// Two digits mean the latest year in which somebody who learns to drive may be born.
static int latestYear(int digits)
{
    constexpr int YoungestAge = 14;
    const int latest = DateUtil::now().date().year() - YoungestAge;
    // If the current year is 2024, the latest is 2010: 5 becomes 2005, 10 stays 2010, and 11
    // becomes 1911, because 2011 would be too late.
    return latest - (latest - digits) % 100;
}

QString LoginMidwayView::birthday() const
{
    bool isDay = false;
    bool isMonth = false;
    bool isYear = false;
    const int day = txtDay->text().toInt(&isDay);
    const int month = txtMonth->text().toInt(&isMonth);
    const int year = txtYear->text().toInt(&isYear);
    // One field that is no number makes the whole date empty, which onLogin() treats as incomplete
    // input.
    if (!isDay || !isMonth || !isYear)
        return {};
    const QDate beginning(year >= 0 && year < 100 ? latestYear(year) : year, 1, 1);
    // Counted on from 1 January, so days and months beyond their range roll over: 31, 2, 2005
    // becomes 03.03.2005.
    return beginning.addMonths(month - 1).addDays(day - 1).toString(u"dd.MM.yyyy"_s);
}

void LoginMidwayView::onLogin()
{
    const QString date = birthday();
    if (!begin(!txtFirstname->text().isEmpty() && !txtLastname->text().isEmpty() && !date.isEmpty()))
        return;
    // Kept before the attempt starts, because enterScreen() needs the texts if it fails.
    s_typed.clear();
    for (const TextField *field : fields())
        s_typed += field->text();
    // Gives first name, last name and date with dots between them; the date has dots of its own.
    logIn(QStringList{txtFirstname->text(), txtLastname->text(), date}.join(u'.'), u"PRETEST"_s);
}

void LoginMidwayView::logIn(const QString &login, const QString &loginType)
{
    StudentTime::instance().end();
    // A page that hosts the app may start the session itself.
    if (requests().dataProvider()->initialize(login, u""_s, false, loginType))
        requests().loadCommonData(false);
}

void LoginMidwayView::onCreateAccount()
{
    // Inside a host page the account is created there; otherwise the registration address is
    // opened.
    if (IHostPage *page = IHostPage::instance())
        page->call(u"Pretest_CreateAccount"_s, {});
    else
        screen().openAddress(QUrl(config().linkRegistration()));
}

void LoginMidwayView::onShowHelp()
{
    // Closed first, so that the keyboard does not stay open along with the help.
    closeVirtualKeyboard();
    auto *help = new HelpPage;
    help->setUnauthorized(true);
    help->setInfoPageKey(u"Hilfe.Midway"_s);
    PopUpStack::instance().showPopUp(help);
}

#include "moc_LoginMidwayView.cpp"
