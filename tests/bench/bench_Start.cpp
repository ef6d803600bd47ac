#include "Benchmark.h"

#include "Enum.h"
#include "HttpServiceDataProvider.h"
#include "IDataCache.h"
#include "RequestManager.h"
#include "RunningProgram.h"
#include "StatusManager.h"

#include <QElapsedTimer>
#include <QEventLoop>

#include <limits>

using namespace Qt::StringLiterals;

namespace {

/// Stops the time until each answer is there.
class TimedProvider : public HttpServiceDataProvider
{
public:
    TimedProvider(const QUrl &description, double &waiting) : HttpServiceDataProvider(description)
    {
        // This connection is the first: nobody has read the answer yet.
        connect(this, &DataProviderBase::responseReceived, this,
                [this, &waiting] { waiting += double(m_timer.nsecsElapsed()) / 1e9; });
    }
    void processRequest(const Request &request) override
    {
        m_timer.start();
        HttpServiceDataProvider::processRequest(request);
    }

private:
    QElapsedTimer m_timer;
};

void waitForState(const QString &state)
{
    StatusManager &status = StatusManager::instance();
    while (status.currentState() != state)
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
}

/// From the tap on the log-in button to the start screen of a student who has learnt for weeks, and how much
/// of that is waiting for the service.
Figure logIn()
{
    RunningProgram program;
    program.start();
    waitForState(Enum::STATE_Login);

    Figure best{std::numeric_limits<double>::max(), 0};
    for (int round = 0; round < 5; ++round) {
        double waiting = 0;
        QElapsedTimer timer;
        timer.start();
        IDataCache::reset();
        auto *provider = new TimedProvider(QUrl(program.service().descriptionAddress()), waiting);
        RequestManager::instance().setDataProvider(provider);
        provider->initialize(LearningService::DemoLogin, LearningService::DemoLogin, true, u"ONLINE"_s);
        RequestManager::instance().loadCommonData(false);
        waitForState(Enum::STATE_StartScreen);
        const double seconds = double(timer.nsecsElapsed()) / 1e9;
        if (seconds < best.value)
            best = {seconds, waiting};
        StatusManager::instance().returnToLogin();
    }
    return best;
}

const Benchmark wayIn("start.log-in (waiting)", Surplus{0.5}, logIn);

} // namespace
