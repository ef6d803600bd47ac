#pragma once

#include "Xml.h"

#include <QHash>
#include <QMap>

/// The pages of information that are on the screen, each in the languages that the service sent. A page is
/// kept only while a place is open for it, by its id or by its key.
class InfoPageContainer
{
public:
    /// Opens an empty place.
    void initializeById(double id) { m_pagesById[id] = {}; }
    void initializeByKey(const QString &key) { m_pagesByKey[key] = {}; }
    void clearById(double id) { m_pagesById.remove(id); }
    void clearByKey(const QString &key) { m_pagesByKey.remove(key); }

    void loadFromXML(const pugi::xml_node &infoPage);
    void cleanup();

    /// The page in the language that the student reads best; an empty node without one. It stays valid until
    /// the next page arrives.
    pugi::xml_node getDataById(double id) const { return inLanguage(m_pagesById.value(id)); }
    pugi::xml_node getDataByKey(const QString &key) const { return inLanguage(m_pagesByKey.value(key)); }

private:
    using Languages = QMap<QString, Xml::KeptElement>;

    static pugi::xml_node inLanguage(const Languages &page);

    QHash<double, Languages> m_pagesById;
    QHash<QString, Languages> m_pagesByKey;
};
