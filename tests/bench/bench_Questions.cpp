/*
 * Two measurements over the stored question catalogue, each set beside a floor of plain work on
 * the same data. Loading is compared with bare pugixml parsing, and the search with a substring
 * scan of texts gathered beforehand.
 */
#include "Benchmark.h"
#include "Enum.h"
#include "QuestionCacheContainer.h"
#include "QuestionTextContainer.h"
#include "SessionData.h"
#include "StoredCatalogue.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

namespace {

/// Against parsing the same bytes and doing nothing with them.
const Benchmark load("questions.load", 1.5, [] {
    // Made outside both lambdas, so that its construction counts for neither side.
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
    // Lowered once here, so that the floor pays for the comparison alone. Each question gives its
    // number and five texts per variant: with two variants that makes 11 entries.
    QStringList searched;
    for (const auto &question : catalogue.questionList()) {
        searched.append(question->officialQuestionNr().toLower());
        for (int variant = 0; variant < question->variantList().size(); ++variant)
            for (const char *attribute : {"QuestionText", "AnswerHeader", "Answer1", "Answer2", "Answer3"})
                searched.append(texts.getText(question->questionId(), variant, attribute).toLower());
    }
    // Both sides add to it, so that neither throws its result away.
    qsizetype found = 0;
    return measure([&] { found += catalogue.search(u"Kreuzung"_s).size(); },
                   [&] {
                       for (const QString &text : searched)
                           found += text.contains(u"kreuzung"_s);
                   });
});

} // namespace
