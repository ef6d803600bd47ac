/*
 * Lays the catalogue's rules out as a book and draws its pages on request. The constructor cuts
 * each topic's questions into pages once, and the page list stays as it is from then on. The table
 * of contents, references, courses, chapters, search and drawing all walk that same list. The
 * cover is page 1, so the entry at position 0 is page 2, and whatever counts pages has to keep to
 * this, or links and pictures would no longer match.
 */
#include "ServiceBook.h"

#include "ServiceCatalogue.h"
#include "ServicePictures.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

namespace {

const QString Key = u"B"_s;
constexpr int Width = 700;
constexpr int Height = 990;
constexpr int Margin = 60;
// Bound to the layout in page(): rules start at 160, 410 and 660, and a fourth at 910 with a
// picture 180 high would run past the height of 990.
constexpr int RulesOnPage = 3;

QString titleOf(const QString &languageKey)
{
    static const QHash<QString, QString> titles{
        {u"DE"_s, u"Die Straße und ihre Regeln"_s},
        {u"AR"_s, u"الطريق وقواعده"_s},
    };
    return titles.value(languageKey, u"The Road and Its Rules"_s);
}

// Breaks only at spaces, so a word longer than the limit gets a line of its own, uncut. The test
// leaves room for the space: with a limit of 34, a line of 20 takes a word of 13 and becomes
// exactly 34 long, while a word of 14 starts the next line. Empty text gives one empty line.
QStringList wrap(const QString &text, int length)
{
    QStringList lines{QString()};
    for (const QString &word : text.split(u' ')) {
        if (!lines.last().isEmpty() && lines.last().size() + word.size() >= length)
            lines.append(QString());
        lines.last() += lines.last().isEmpty() ? word : u' ' + word;
    }
    return lines;
}

/// A page that is drawn; in languages that are read from the right, everything begins there.
class Drawing
{
public:
    explicit Drawing(const QString &languageKey) : m_isMirrored(languageKey == "AR"_L1)
    {
        m_root = m_document.append_child("svg");
        Xml::setAttribute(m_root, "xmlns", u"http://www.w3.org/2000/svg"_s);
        Xml::setAttribute(m_root, "xmlns:xlink", u"http://www.w3.org/1999/xlink"_s);
        Xml::setAttribute(m_root, "viewBox", u"0 0 %1 %2"_s.arg(Width).arg(Height));
        box(0, 0, Width, Height, u"#FFFFFF"_s);
    }

    pugi::xml_node box(int x, int y, int width, int height, const QString &color)
    {
        pugi::xml_node node = place("rect", x, y, width, height);
        Xml::setAttribute(node, "fill", color);
        return node;
    }

    // The picture is embedded as base64 in the SVG itself, so a page needs no second request to be
    // complete.
    void picture(int x, int y, int width, int height, const QByteArray &jpeg)
    {
        Xml::setAttribute(place("image", x, y, width, height), "xlink:href",
                          u"data:image/jpeg;base64,"_s + QString::fromLatin1(jpeg.toBase64()));
    }

    // The y is the baseline of the first line; each further one is one and a half font sizes
    // lower, 27 for a size of 18. Mirrored text is anchored at its end, so it runs leftwards from
    // the mirrored x: 60 becomes 640.
    void text(int x, int y, int size, const QString &color, const QStringList &lines, bool isBold = false)
    {
        for (const QString &line : lines) {
            pugi::xml_node node = m_root.append_child("text");
            Xml::setNumber(node, "x", m_isMirrored ? Width - x : x);
            Xml::setNumber(node, "y", y);
            Xml::setNumber(node, "font-size", size);
            Xml::setAttribute(node, "font-family", u"sans-serif"_s);
            Xml::setAttribute(node, "font-weight", isBold ? u"bold"_s : u"normal"_s);
            Xml::setAttribute(node, "fill", color);
            Xml::setAttribute(node, "text-anchor", m_isMirrored ? u"end"_s : u"start"_s);
            node.text().set(line.toUtf8().constData());
            y += size * 3 / 2;
        }
    }

    QByteArray bytes() const { return Xml::toBytes(m_root); }

private:
    // Callers give x as for a page read from the left. Mirroring has to take off the width too,
    // since a rectangle is placed by its left edge: a box 90 wide at 60 goes to 700 - 60 - 90 =
    // 550.
    pugi::xml_node place(const char *element, int x, int y, int width, int height)
    {
        pugi::xml_node node = m_root.append_child(element);
        Xml::setNumber(node, "x", m_isMirrored ? Width - x - width : x);
        Xml::setNumber(node, "y", y);
        Xml::setNumber(node, "width", width);
        Xml::setNumber(node, "height", height);
        return node;
    }

    pugi::xml_document m_document;
    pugi::xml_node m_root;
    bool m_isMirrored;
};

} // namespace

ServiceBook::ServiceBook(const ServiceCatalogue &catalogue, ServicePictures &pictures)
    : m_catalogue(catalogue), m_pictures(pictures)
{
    // Only topics with questions directly in them get pages; one that merely groups other topics
    // has none. The pages of a topic are added in one run, which the methods below rely on to
    // notice where a topic begins.
    for (const pugi::xpath_node &found : catalogue.element(u"Topics"_s).select_nodes(".//Topic[Question]")) {
        const qint64 topicId = Xml::id(found.node(), "TopicId");
        const QList<qint64> ids = catalogue.questionIdsOfTopic(topicId);
        // Seven questions make pages of 3, 3 and 1, as mid() stops at the end of the list. No page
        // mixes two topics.
        for (qsizetype first = 0; first < ids.size(); first += RulesOnPage)
            m_pages.append({topicId, ids.mid(first, RulesOnPage)});
    }
}

/// Languages without texts of their own read the English ones.
pugi::xml_node ServiceBook::texts(const QString &kind, const QString &languageKey) const
{
    const pugi::xml_node own = m_catalogue.element(kind + languageKey);
    return own ? own : m_catalogue.element(kind + u"EN"_s);
}

// Texts with a VariantId are passed over, so that the wording of a variant does not replace the
// rule of its question.
QHash<qint64, QString> ServiceBook::rules(const QString &languageKey) const
{
    QHash<qint64, QString> rules;
    for (const pugi::xml_node &text : texts(u"QuestionTextList_"_s, languageKey)) {
        if (const QString rule = Xml::text(text, "ShortHelp"); !text.attribute("VariantId"))
            rules.insert(Xml::id(text, "QuestionId"), rule);
    }
    return rules;
}

QString ServiceBook::topicName(qint64 topicId, const QString &languageKey) const
{
    return Xml::text(texts(u"TopicTexts_"_s, languageKey)
                         .find_child_by_attribute("TopicId", QByteArray::number(topicId).constData()),
                     "Name");
}

// Serves the full list of pages as well as the search hits, so both name a page alike: index 2
// becomes "B 2".
void ServiceBook::writePage(pugi::xml_node pages, int index)
{
    pugi::xml_node page = pages.append_child("Page");
    Xml::setNumber(page, "PageIndex", index);
    Xml::setAttribute(page, "Page", Key + u' ' + QString::number(index));
}

void ServiceBook::write(pugi::xml_node list, const QString &languageKey) const
{
    Xml::setAttribute(list, "LanguageKey", languageKey);
    pugi::xml_node book = list.append_child("Book");
    Xml::setNumber(book, "BookId", 1);
    Xml::setAttribute(book, "Name", titleOf(languageKey));
    Xml::setAttribute(book, "Key", Key);
    Xml::setAttribute(book, "ShowMenuItem", u"true"_s);
    Xml::setNumber(book, "Width", Width);
    Xml::setNumber(book, "Height", Height);
    pugi::xml_node pages = book.append_child("BookPages");
    pugi::xml_node entries = book.append_child("BookIndexEntries");
    writePage(pages, 1);
    int lastTopic = 0;
    for (int index = 2; const Page &page : m_pages) {
        // The exchange compares with the topic of the page before and remembers this one in the
        // same step, so a topic is entered once, at its first page. If the first topic has three
        // pages, its entry says 2 and that of the next topic says 5.
        if (page.topicId != std::exchange(lastTopic, page.topicId)) {
            pugi::xml_node entry = entries.append_child("BookIndexEntry");
            Xml::setNumber(entry, "Page", index);
            Xml::setAttribute(entry, "Text", topicName(page.topicId, languageKey));
            Xml::setAttribute(entry, "Color", u"#2F6F8F"_s);
        }
        writePage(pages, index++);
    }
}

// Changes the texts in the document to which the node belongs. The references are gathered first,
// by question, so that the texts may come in any order.
void ServiceBook::writeReferences(pugi::xml_node questionTexts) const
{
    QHash<qint64, QString> references;
    int first = 0;
    int lastTopic = 0;
    for (int index = 2; const Page &page : m_pages) {
        if (page.topicId != std::exchange(lastTopic, page.topicId))
            first = index;
        // On the topic's first page one number is enough: "B-2". A question on the page after it
        // gets "B-2,3".
        const QString own = index == first ? QString() : u',' + QString::number(index);
        for (const qint64 id : page.questionIds)
            references.insert(id, Key + u'-' + QString::number(first) + own);
        ++index;
    }
    for (pugi::xml_node text : questionTexts) {
        // A question without a page yields a null string and keeps its element as it was.
        if (const QString pages = references.value(Xml::id(text, "QuestionId")); !pages.isNull())
            Xml::setAttribute(text, "BookPages", pages);
    }
}

// Takes one page per topic and skips those that follow. The key is the topic id, which chapter()
// accepts.
void ServiceBook::writeCourses(pugi::xml_node list, const QString &languageKey) const
{
    Xml::setAttribute(list, "LanguageKey", languageKey);
    int lastTopic = 0;
    for (const Page &page : m_pages) {
        if (page.topicId == std::exchange(lastTopic, page.topicId))
            continue;
        pugi::xml_node course = list.append_child("Course");
        Xml::setNumber(course, "Key", page.topicId);
        Xml::setAttribute(course, "Name", topicName(page.topicId, languageKey));
    }
}

// Collects from all pages of the topic, in their order. The rules get one entry per question, an
// empty one where a question has no rule in this language. For a topic without pages the loop sets
// nothing and the chapter stays empty.
ServiceBook::Chapter ServiceBook::chapter(qint64 topicId, const QString &languageKey) const
{
    Chapter chapter;
    const QHash<qint64, QString> texts = rules(languageKey);
    for (const Page &page : m_pages) {
        if (page.topicId != topicId)
            continue;
        chapter.key = QString::number(topicId);
        chapter.title = topicName(topicId, languageKey);
        for (const qint64 id : page.questionIds)
            chapter.rules += texts.value(id);
    }
    return chapter;
}

// A page counts when its topic's name or one of its rules contains the term, regardless of case; a
// match in the name therefore brings up all pages of that topic. The cover is not searched, but
// the numbers still begin at 2 because of it.
void ServiceBook::search(pugi::xml_node book, const QString &languageKey, const QString &term) const
{
    Xml::setNumber(book, "BookId", 1);
    Xml::setAttribute(book, "Key", Key);
    pugi::xml_node hits = book.append_child("BookPages");
    const QHash<qint64, QString> texts = rules(languageKey);
    for (int index = 2; const Page &page : m_pages) {
        const bool isHit = topicName(page.topicId, languageKey).contains(term, Qt::CaseInsensitive) ||
                           std::ranges::any_of(page.questionIds, [&](qint64 id) {
                               return texts.value(id).contains(term, Qt::CaseInsensitive);
                           });
        if (isHit)
            writePage(hits, index);
        ++index;
    }
}

QByteArray ServiceBook::page(const QString &path) const
{
    // ebook/EN/B/SWF/2.swf or ebook/EN/B/JPG/thumb/2.jpg
    const QString languageKey = path.section(u'/', 1, 1);
    // Only the number in the file name matters: the folder before it and the ending are ignored,
    // so page and thumbnail are the same scalable picture. A name that is no number gives 0 and is
    // turned away below.
    const int index = path.section(u'/', -1).section(u'.', 0, 0).toInt();
    const QHash<qint64, QString> texts = rules(languageKey);
    // Has to come before the page is looked up: with ten pages in the list, 1 to 11 are valid, and
    // 11 leads to position 9, the last. An unknown language still gets the English rules, so the
    // texts are empty only when those are missing too.
    if (!path.startsWith(Folder) || path.section(u'/', 2, 2) != Key || texts.isEmpty() || index < 1 ||
        index > m_pages.size() + 1)
        return {};

    Drawing drawing(languageKey);
    if (index == 1) {
        // SVG paints in document order, so this covers the white ground that the constructor has
        // drawn, and the title has to follow it.
        drawing.box(0, 0, Width, Height, u"#2F6F8F"_s);
        drawing.box(Margin, 420, 90, 8, u"#F5C04A"_s);
        drawing.text(Margin, 340, 44, u"#FFFFFF"_s, wrap(titleOf(languageKey), 24), true);
        return drawing.bytes();
    }
    const Page &page = m_pages.at(index - 2);
    drawing.text(Margin, 90, 30, u"#2F6F8F"_s, {topicName(page.topicId, languageKey)}, true);
    drawing.box(Margin, 110, 60, 5, u"#F5C04A"_s);
    for (int y = 160; const qint64 id : page.questionIds) {
        const pugi::xml_node question =
            m_catalogue.element(u"QuestionList"_s)
                .find_child_by_attribute("QuestionId", QByteArray::number(id).constData());
        // The picture may belong to the question itself or to one of its variants; the first in
        // document order is taken, so the question's own comes before those of its variants.
        const pugi::xml_node picture = question.select_node("(. | *)[@PictureName]").node();
        const QString name = Xml::text(picture, "PictureName");
        if (!name.isNull())
            drawing.picture(Margin, y, 240, 180, m_pictures.picture(ServicePictures::QuestionFolder + name));
        // Beside a picture, which ends at 300, the text starts at 325 and has little more than
        // half the width, hence the shorter lines. The 20 are added because y is the baseline,
        // which would otherwise put the first line above the picture's top edge.
        drawing.text(name.isNull() ? Margin : Margin + 265, y + 20, 18, u"#2B3338"_s,
                     wrap(texts.value(id), name.isNull() ? 62 : 34));
        y += 250;
    }
    drawing.text(Margin, Height - 45, 14, u"#6D7680"_s, {QString::number(index)});
    return drawing.bytes();
}
