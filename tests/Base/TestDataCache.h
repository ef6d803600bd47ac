#pragma once

#include "IDataCache.h"
#include "TestXml.h"

#include <QMap>
#include <QStringList>

/// A data cache that keeps the practice runs as they were written, and of the rest only the names. The
/// question material is there as a test says.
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

    void setOwner(const QString &login, const QString &) override { stored.append(login); }
    void admit(const QString &, const QString &, bool) override {}
    void clear() override {}
    bool loadCommonData() override
    {
        if (onLoadCommonData)
            onLoadCommonData();
        return hasCommonData;
    }
    QString loadedQMVIdentifier() const override { return m_loaded; }
    void setLoadedQMVIdentifier(const QString &identifier) override { m_loaded = identifier; }
    QString loadedNVQMVIdentifier() const override { return m_loadedNV; }
    void setLoadedNVQMVIdentifier(const QString &identifier) override { m_loadedNV = identifier; }
    void updateResponseData(const QString &type, const pugi::xml_node &) override { stored.append(type); }
    bool loadStudentData() override { return hasCommonData; }
    bool loadQMVData() override { return hasMaterial; }
    bool loadNVQMVData() override { return hasMaterial; }
    void loadPracticeData(const std::function<bool(const pugi::xml_node &)> &addPending) override
    {
        for (const auto &[timestamp, run] : QMap(runs).asKeyValueRange()) {
            if (!addPending(TestXml(run)))
                runs.remove(timestamp);
        }
    }
    bool savePracticeData(qint64 timestamp, const pugi::xml_node &run) override
    {
        runs[timestamp] = Xml::toBytes(run);
        return true;
    }
    bool appendPracticeData(qint64, const pugi::xml_node &) override { return false; }
    void deletePracticeData(qint64 timestamp) override { runs.remove(timestamp); }

    QStringList stored;
    QMap<qint64, QByteArray> runs;
    bool hasCommonData = false;
    std::function<void()> onLoadCommonData;
    bool hasMaterial = true;

private:
    QString m_loaded;
    QString m_loadedNV;
};
