#include "Preloader.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "Edition.h"
#include "FrameClock.h"

using namespace Qt::StringLiterals;

Preloader::Preloader(QQuickItem *parent) : SkinnedComponent(parent)
{
    // There is no layout yet that could choose one.
    setSkinClass(u"PreloaderSkin"_s);
    connect(&FrameClock::instance(), &FrameClock::frame, this, &Preloader::onFrame);
}

void Preloader::advance(IScreenServices::Progress progress)
{
    using Progress = IScreenServices::Progress;
    switch (progress) {
    case Progress::StudentData:
        return advance(60);
    case Progress::QuestionMaterial:
        return advance(75);
    case Progress::ExamCache:
        return advance(80);
    case Progress::PracticeUpload:
        return advance(95);
    case Progress::Theme:
        return advance(100);
    }
}

void Preloader::advance(double percentage)
{
    m_percentage = std::max(m_percentage, percentage);
}

void Preloader::onFrame()
{
    if (m_animatedPercentage == 100) {
        FrameClock::instance().disconnect(this);
        emit completed();
        return;
    }
    const double step = 0.5 + (m_percentage - m_animatedPercentage) / 5;
    const double next = std::min(m_percentage, m_animatedPercentage + step);
    if (std::exchange(m_animatedPercentage, next) != next)
        emit percentageChanged();
}

bool Preloader::isFurtherTraining()
{
    return config().euBkfApp;
}

QString Preloader::background()
{
    if (const auto own = edition().startBackground; !own.isNull())
        return own;
    return isFurtherTraining() ? u"euBkfBackground"_s : u"background"_s;
}

QString Preloader::icon()
{
    if (!edition().startLogo.isNull())
        return {};
    return isFurtherTraining() ? u"euBkfIcon"_s : u"icon"_s;
}

QString Preloader::logo()
{
    if (const auto own = edition().startLogo; !own.isNull())
        return own;
    return isFurtherTraining() ? u"euBkf"_s : u"tarnwick"_s;
}

#include "moc_Preloader.cpp"
