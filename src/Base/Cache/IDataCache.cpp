#include "IDataCache.h"

#include <stdexcept>

namespace {

std::function<std::unique_ptr<IDataCache>()> s_factory;
std::unique_ptr<IDataCache> s_cache;

} // namespace

IDataCache &IDataCache::instance()
{
    if (!s_cache) {
        if (!s_factory)
            throw std::logic_error("No data cache has been chosen!");
        s_cache = s_factory();
    }
    return *s_cache;
}

void IDataCache::reset()
{
    if (s_cache)
        s_cache->clear();
    s_cache.reset();
}

void IDataCache::setFactory(std::function<std::unique_ptr<IDataCache>()> factory)
{
    s_factory = std::move(factory);
}
