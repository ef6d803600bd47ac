#include <QMap>
#include <QSet>
#include <QTemporaryDir>

#include "Benchmark.h"
#include "Enum.h"
#include "FileUtil.h"
#include "QuestionCacheContainer.h"
#include "QuestionTextContainer.h"
#include "ResponseHandlers.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

namespace {

constexpr int QuestionCount = 2500;

/// The demo catalogue over and over, with new ids, until it is as large as the official one.
class StoredCatalogue
{
public:
    StoredCatalogue()
    {
        add(Enum::RESPONSETYPE_QuestionList, u"QuestionList.xml"_s);
        add(Enum::RESPONSETYPE_QuestionTextList, u"QuestionTextList_DE.xml"_s);
        add(Enum::RESPONSETYPE_QuestionTextList, u"QuestionTextList_EN.xml"_s);
        SessionData::stringTable().setActiveLanguageKey(u"DE"_s);
    }

    void load() const
    {
        for (const auto &[file, type] : m_files.asKeyValueRange())
            ResponseHandlers::parseEntry(type, Xml::parseShared(FileUtil::read(file))->document_element());
    }
    const QByteArrayList &documents() const { return m_documents; }

private:
    void add(const QString &type, const QString &name)
    {
        pugi::xml_document demo;
        Xml::parse(demo, FileUtil::read(QStringLiteral(SOURCE_DIR "/assets/demo/catalogue/") + name));
        pugi::xml_document document;
        pugi::xml_node list = document.append_child(demo.document_element().name());
        for (const pugi::xml_attribute &attribute : demo.document_element().attributes())
            list.append_copy(attribute);
        QSet<int> ids;
        for (int round = 0; ids.size() < QuestionCount; ++round) {
            for (const pugi::xml_node &record : Xml::Elements(demo.document_element())) {
                const int id = Xml::integer(record, "QuestionId") + round * 10000;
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

/// Against parsing the same bytes and doing nothing with them.
const Benchmark load("questions.load", 1.5, [] {
    const StoredCatalogue stored;
    return measure([&] { stored.load(); },
                   [&] {
                       for (const QByteArray &bytes : stored.documents()) {
                           pugi::xml_document document;
                           document.load_buffer(bytes.constData(), size_t(bytes.size()));
                       }
                   });
});

/// Against looking for the word in texts that are there already, in lower case.
const Benchmark search("questions.search", 6, [] {
    const StoredCatalogue stored;
    stored.load();
    const QuestionCacheContainer &catalogue = SessionData::getQuestionsByProductId(Enum::PRODUCT_TARNWICK);
    const QuestionTextContainer &texts = SessionData::getQuestionTextsByProductId(Enum::PRODUCT_TARNWICK);
    QStringList searched;
    for (const auto &question : catalogue.questionList()) {
        searched.append(question->officialQuestionNr().toLower());
        for (int variant = 0; variant < question->variantList().size(); ++variant)
            for (const char *attribute : {"QuestionText", "AnswerHeader", "Answer1", "Answer2", "Answer3"})
                searched.append(texts.getText(question->questionId(), variant, attribute).toLower());
    }
    qsizetype found = 0;
    return measure([&] { found += catalogue.search(u"Kreuzung"_s).size(); },
                   [&] {
                       for (const QString &text : searched)
                           found += text.contains(u"kreuzung"_s);
                   });
});

} // namespace
