/*
 * Builds large question lists by repeating the demo records with shifted ids, and keeps each as
 * bytes and as a file in a temporary folder. All three lists shift their ids in the same way, so
 * records that share a demo id still match. The files can be parsed into this process's session or
 * copied for a service, as long as the object lives.
 */
#pragma once

#include <QMap>
#include <QSet>
#include <QTemporaryDir>

#include "Enum.h"
#include "FileUtil.h"
#include "ResponseHandlers.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "Xml.h"

/// The demo catalogue over and over, with new ids, until it is as large as the official one.
class StoredCatalogue
{
public:
    static constexpr int QuestionCount = 2500;

    StoredCatalogue()
    {
        add(Enum::RESPONSETYPE_QuestionList, QStringLiteral("QuestionList.xml"));
        add(Enum::RESPONSETYPE_QuestionTextList, QStringLiteral("QuestionTextList_DE.xml"));
        add(Enum::RESPONSETYPE_QuestionTextList, QStringLiteral("QuestionTextList_EN.xml"));
        SessionData::stringTable().setActiveLanguageKey(QStringLiteral("DE"));
    }

    void load() const
    {
        // The map is sorted by path, so QuestionList.xml is parsed before the two text lists.
        for (const auto &[file, type] : m_files.asKeyValueRange())
            ResponseHandlers::parseEntry(type, Xml::parseShared(FileUtil::read(file))->document_element());
    }
    const QByteArrayList &documents() const { return m_documents; }

    /// Gives it to a learning service, in the folder for its data.
    void writeTo(const QString &folder) const
    {
        for (const QString &file : m_files.keys())
            FileUtil::replace(folder + QStringLiteral("/school/") + QFileInfo(file).fileName(),
                              FileUtil::read(file));
    }

private:
    void add(const QString &type, const QString &name)
    {
        pugi::xml_document demo;
        Xml::parse(demo, FileUtil::read(QStringLiteral(SOURCE_DIR "/assets/demo/catalogue/") + name));
        pugi::xml_document document;
        pugi::xml_node list = document.append_child(demo.document_element().name());
        for (const pugi::xml_attribute &attribute : demo.document_element().attributes())
            list.append_copy(attribute);
        // Counts distinct ids, not records, since several records may share a question.
        QSet<qint64> ids;
        for (int round = 0; ids.size() < QuestionCount; ++round) {
            for (const pugi::xml_node &record : Xml::Elements(demo.document_element())) {
                // Id 17 becomes 20017 in round 2. Rounds stay apart while the demo ids span less
                // than 10000.
                const qint64 id = Xml::id(record, "QuestionId") + round * 10000;
                // Once full, further records of a question already taken still go in; the first
                // new id ends the round.
                if (ids.size() == QuestionCount && !ids.contains(id))
                    break;
                ids.insert(id);
                list.append_copy(record).attribute("QuestionId").set_value(id);
            }
        }
        m_documents.append(Xml::toBytes(list));
        FileUtil::replace(m_folder.filePath(name), m_documents.last());
        m_files.insert(m_folder.filePath(name), type);
    }

    QTemporaryDir m_folder;
    QByteArrayList m_documents;
    QMap<QString, QString> m_files;
};
