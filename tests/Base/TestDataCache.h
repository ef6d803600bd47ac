#pragma once

#include "IDataCache.h"

#include <QStringList>

/// A data cache that keeps nothing but the names of what it was given. The question material is there as a test
/// says.
class TestDataCache : public IDataCache
{
public:
    /// Makes this kind of cache the app's.
    static void install()
    {
        reset();
        setFactory([] { return std::make_unique<TestDataCache>(); });
    }
    static TestDataCache &get() { return static_cast<TestDataCache &>(instance()); }

    void clear() override {}
    bool loadCommonData() override { return hasCommonData; }
    QString loadedQMVIdentifier() const override { return m_loaded; }
    void setLoadedQMVIdentifier(const QString &identifier) override { m_loaded = identifier; }
    QString loadedNVQMVIdentifier() const override { return m_loadedNV; }
    void setLoadedNVQMVIdentifier(const QString &identifier) override { m_loadedNV = identifier; }
    void updateResponseData(const QString &type, const pugi::xml_node &) override { stored.append(type); }
    bool loadStudentData() override { return hasCommonData; }
    bool loadQMVData() override { return hasMaterial; }
    bool loadNVQMVData() override { return hasMaterial; }
    void loadPracticeData(const std::function<bool(const pugi::xml_node &)> &) override {}
    bool savePracticeData(qint64, const pugi::xml_node &) override { return true; }
    void deletePracticeData(qint64) override {}

    QStringList stored;
    bool hasCommonData = false;
    bool hasMaterial = true;

private:
    QString m_loaded;
    QString m_loadedNV;
};
