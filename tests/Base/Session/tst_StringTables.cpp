#include <QDirIterator>
#include <QRegularExpression>
#include <QTest>

#include "FileUtil.h"
#include "StringTableSymbols.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

/// The tables that ship with the app have all that its code and its screens ask for.
class TestStringTables : public QObject
{
    Q_OBJECT

private slots:
    void initTestCase()
    {
        for (const StringTableSymbols &set : {StringTableSymbols(), StringTableSymbols(MeridanSymbols())}) {
            for (const StringTableVersion &version : set.versions()) {
                pugi::xml_document table;
                QVERIFY(Xml::parse(table, set.getStringTable(version.languageKey)));
                for (const pugi::xml_node &text : table.document_element().children())
                    m_keys[version.languageKey].insert(Xml::text(text, "Key"));
            }
        }
    }

    void haveTheSameKeysInEachLanguage_data()
    {
        QTest::addColumn<QString>("language");
        for (const QString &language : m_keys.keys())
            QTest::newRow(language.toLatin1()) << language;
    }
    void haveTheSameKeysInEachLanguage()
    {
        QFETCH(QString, language);
        const QSet<QString> &keys = m_keys[language];
        QSet<QString> all;
        for (const QSet<QString> &others : std::as_const(m_keys))
            all += others;
        // Texts of one edition only
        all.remove(u"Sandreef.Info.ExamStatistic"_s);
        const QStringList missing = (all - keys).values();
        QVERIFY2(missing.isEmpty(), qPrintable(missing.join(u'\n')));
    }

    void keepNoWholeTableOfTheServiceAway()
    {
        const StringTableSymbols sets[]{StringTableSymbols(), MeridanSymbols()};
        for (const StringTableSymbols &set : sets) {
            QMap<QString, qsizetype> sizes;
            for (const StringTableVersion &version : set.versions())
                sizes.insert(version.languageKey, set.getStringTable(version.languageKey).count("Key="));
            const qsizetype whole = *std::max_element(sizes.begin(), sizes.end());
            for (const StringTableVersion &version : set.versions())
                QCOMPARE(version.qmv > 0, sizes[version.languageKey] == whole);
        }
    }

    void haveEveryKeyThatIsAskedFor()
    {
        QSet<QString> groups;
        for (const QString &key : std::as_const(m_keys[u"DE"_s]))
            groups.insert(key.section(u'.', 0, 0));

        // A literal that reads like a key, unless something is added to it: each one that is handed to a
        // look-up, and wherever it stands when its group exists.
        static const QRegularExpression literal(
            uR"re((?<!#include )(get(?:\w*Text)?\(\s*u?)?"(\w+)((?:\.\w+)+)"(?:_s|_L1)?(?!\s*\+|\w))re"_s);
        QStringList missing;
        QDirIterator files(u"" SOURCE_DIR "/src"_s, {u"*.cpp"_s, u"*.h"_s, u"*.qml"_s}, QDir::Files,
                           QDirIterator::Subdirectories);
        while (files.hasNext()) {
            const QString path = files.next();
            // Settings, features, commands and pages of the service have names of the same form.
            if (path.endsWith("VariableContainer.h"_L1) || path.endsWith("/Enum.h"_L1) ||
                path.endsWith("/LegalPage.h"_L1))
                continue;
            auto found = literal.globalMatch(QString::fromUtf8(FileUtil::read(path)));
            while (found.hasNext()) {
                const QRegularExpressionMatch match = found.next();
                const QString key = match.captured(2) + match.captured(3);
                const bool isAskedFor = match.hasCaptured(1) || groups.contains(match.captured(2));
                if (isAskedFor && !m_keys[u"DE"_s].contains(key))
                    missing.append(key + " in "_L1 + path);
            }
        }
        QVERIFY2(missing.isEmpty(), qPrintable(missing.join(u'\n')));
    }

private:
    QMap<QString, QSet<QString>> m_keys;
};

QTEST_GUILESS_MAIN(TestStringTables)
#include "tst_StringTables.moc"
