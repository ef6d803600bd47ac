#include "NewsManager.h"

#include "Accessors.h"
#include "DateUtil.h"
#include "ElapsedClock.h"
#include "HttpCall.h"
#include "Log4Flex.h"
#include "NewsItem.h"
#include "SettingContainer.h"
#include "Xml.h"

#include <QUrl>

using namespace Qt::StringLiterals;

namespace {

constexpr std::chrono::seconds TimeLimit{30};
constexpr std::chrono::minutes MinimumInterval{15};

} // namespace

NewsManager &NewsManager::instance()
{
    // Never deleted: screens may still ask while the app ends.
    static auto *const manager = new NewsManager;
    return *manager;
}

NewsManager::NewsManager() : m_store(u"TW-News"_s) {}

void NewsManager::initialize()
{
    if (m_loader || (m_lastLoad && ElapsedClock::now() - *m_lastLoad < MinimumInterval))
        return;
    // The changing query keeps caches on the way from answering with an old copy.
    const QByteArray query = QUrl::toPercentEncoding(DateUtil::now().toString(Qt::TextDate));
    m_loader = HttpCall::get(QUrl(settings().generalNewsRequestURL() + u'?' + QString::fromLatin1(query)),
                             TimeLimit, this);
    connect(m_loader, &HttpCall::finished, this, [this] {
        const HttpCall *const loader = std::exchange(m_loader, nullptr);
        if (loader->succeeded())
            return read(loader->body());
        Log4Flex::debug(loader->error());
        emit failed();
    });
}

void NewsManager::read(const QByteArray &feed)
{
    pugi::xml_document document;
    if (!Xml::parse(document, feed)) {
        Log4Flex::error("The news feed is no XML!");
        return;
    }
    m_newsList.clear();
    for (const pugi::xml_node &element : Xml::Elements(document.document_element())) {
        if (Xml::localName(element) == "item"_L1)
            m_newsList.append(std::make_shared<NewsItem>(element));
    }
    m_lastLoad = ElapsedClock::now();
    enqueueDelayedChangeEvent();
}

QList<NewsManager::Item> NewsManager::newsList()
{
    initialize();
    QList<Item> list = m_newsList;
    list.removeIf([this](const Item &item) {
        return !(item->category() == "BUS"_L1 && showBus()) && !(item->category() == "LKW"_L1 && showLkw());
    });
    return list;
}

bool NewsManager::showBus() const
{
    return settings().studentNewsFilterBus;
}

void NewsManager::setShowBus(bool show)
{
    if (show == settings().studentNewsFilterBus)
        return;
    settings().setStudentNewsFilter(settings().studentNewsFilterLkw, show);
    enqueueDelayedChangeEvent();
}

bool NewsManager::showLkw() const
{
    return settings().studentNewsFilterLkw;
}

void NewsManager::setShowLkw(bool show)
{
    if (show == settings().studentNewsFilterLkw)
        return;
    settings().setStudentNewsFilter(show, settings().studentNewsFilterBus);
    enqueueDelayedChangeEvent();
}

void NewsManager::newsIsClicked(const QString &key)
{
    m_store.setValue(key, true);
    m_store.flush();
}

#include "moc_NewsManager.cpp"
