#include "TermTranslationContainer.h"

#include <algorithm>

#include "MCQuestionVariant.h"
#include "OpenQuestionVariant.h"
#include "QuestionTextContainer.h"
#include "SessionData.h"
#include "StatusData.h"

using namespace Qt::StringLiterals;

void TermTranslationContainer::loadFromXML(const pugi::xml_node &element)
{
    cleanup();
    m_loaded = true;
    for (const pugi::xml_node &child : Xml::Elements(element)) {
        const auto term = std::make_shared<const TermTranslation>(child);
        m_terms.append(term);
        m_termMap.insert(term->termTranslationId(), term);
        for (const qint64 questionId : term->questionIds())
            m_questionMap[questionId].append(term);
    }
}

void TermTranslationContainer::cleanup()
{
    m_loaded = false;
    m_terms.clear();
    m_termMap.clear();
    m_questionMap.clear();
}

bool TermTranslationContainer::isLoaded() const
{
    return m_loaded && SessionData::isLoaded();
}

namespace {

bool isWordCharacter(QStringView text, qsizetype place)
{
    return place >= 0 && place < text.size() && (text.at(place).isLetterOrNumber() || text.at(place) == u'_');
}

/// Where the term stands as a word of its own; -1 where it does not.
qsizetype findWord(QStringView text, const QString &term, qsizetype from = 0)
{
    if (term.isEmpty())
        return -1;
    for (qsizetype place = text.indexOf(term, from, Qt::CaseInsensitive); place >= 0;
         place = text.indexOf(term, place + 1, Qt::CaseInsensitive)) {
        if (!isWordCharacter(text, place - 1) && !isWordCharacter(text, place + term.size()))
            return place;
    }
    return -1;
}

/// The earlier of the German term and the first of its alternates that stands in the text; -1 when none does.
qsizetype findTerm(QStringView text, const TermTranslation &term)
{
    const qsizetype german = findWord(text, term.german().trimmed());
    for (const QString &alternate : term.alternates()) {
        if (const qsizetype place = findWord(text, alternate); place >= 0)
            return german < 0 ? place : std::min(german, place);
    }
    return german;
}

/// The texts in which the terms of the question are looked for, in the order in which they are shown.
QStringList shownTexts(const QuestionBase &question)
{
    const QuestionTextContainer &texts =
        SessionData::getQuestionTextsByProductId(StatusData::instance().currentProductId());
    IQuestionVariant *variant = question.currentVariant();
    const auto text = [&](const char *attribute) {
        return texts.getText(question.questionId(), variant->variantId(), attribute);
    };
    if (auto *choice = qobject_cast<MCQuestionVariant *>(variant)) {
        QStringList answers;
        for (const int index : choice->sortArray())
            answers.append(text(("Answer" + std::to_string(index + 1)).c_str()));
        return {text("QuestionText"), answers.join(u',')};
    }
    if (const auto *open = qobject_cast<OpenQuestionVariant *>(variant))
        return {text("QuestionText"), open->solution()};
    return {};
}

} // namespace

QList<TermTranslationContainer::Term>
TermTranslationContainer::getSortedTermTranslationsByQuestion(const QuestionBase &question) const
{
    const QList<Term> terms = getTermTranslationsByQuestionId(question.questionId());
    const QStringList texts = shownTexts(question);
    if (texts.isEmpty())
        return terms;
    QList<Term> sorted;
    for (const QString &text : texts) {
        QList<std::pair<qsizetype, Term>> found;
        for (const Term &term : terms) {
            if (std::ranges::find(sorted, term->german(), &TermTranslation::german) != sorted.cend())
                continue;
            if (const qsizetype place = findTerm(text, *term); place >= 0)
                found.append({place, term});
        }
        std::ranges::stable_sort(found, {}, &std::pair<qsizetype, Term>::first);
        for (const auto &[place, term] : std::as_const(found))
            sorted.append(term);
    }
    return sorted;
}

QString TermTranslationContainer::highlightTermTranslation(qint64 questionId, const QString &text) const
{
    struct Range
    {
        qsizetype begin;
        qsizetype end;
    };
    QList<Range> underlined;
    // A term is underlined where it stands first, unless a longer one around it is underlined already.
    const auto underline = [&](const QString &term) {
        for (qsizetype place = findWord(text, term); place >= 0; place = findWord(text, term, place + 1)) {
            const Range range{place, place + term.size()};
            const auto overlapping = std::ranges::find_if(underlined, [&](const Range &other) {
                return range.begin < other.end && other.begin < range.end;
            });
            if (overlapping == underlined.cend()) {
                underlined.append(range);
                return;
            }
            if (overlapping->begin <= range.begin && range.end <= overlapping->end)
                return;
        }
    };
    for (const Term &term : getTermTranslationsByQuestionId(questionId)) {
        underline(term->german().trimmed());
        for (const QString &alternate : term->alternates())
            underline(alternate);
    }

    const auto escaped = [&](qsizetype begin, qsizetype end) {
        return text.sliced(begin, end - begin)
            .toHtmlEscaped()
            .replace(u'\'', "&apos;"_L1)
            .replace(u'\n', "<br/>"_L1);
    };
    std::ranges::sort(underlined, {}, &Range::begin);
    QString markup;
    qsizetype end = 0;
    for (const Range &range : std::as_const(underlined)) {
        markup += escaped(end, range.begin) + "<span textDecoration=\"underline\">"_L1 +
                  escaped(range.begin, range.end) + "</span>"_L1;
        end = range.end;
    }
    markup += escaped(end, text.size());
    return "<p>"_L1 + (underlined.isEmpty() ? markup : markup.trimmed()) + "</p>"_L1;
}
