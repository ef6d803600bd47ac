#include "Xml.h"

#include "DateUtil.h"
#include "StringUtil.h"

#include <QHash>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstring>

namespace {

struct ByteWriter : pugi::xml_writer
{
    QByteArray bytes;
    void write(const void *data, size_t size) override
    {
        bytes.append(static_cast<const char *>(data), qsizetype(size));
    }
};

int wrapped(double value)
{
    if (std::abs(value) <= std::numeric_limits<int>::max())
        return int(value);
    if (!std::isfinite(value))
        return 0;
    return int(quint32(qint64(std::fmod(std::trunc(value), 4294967296.0))));
}

qint64 toId(const QByteArray &text)
{
    // A double would round the long ones.
    qint64 id = 0;
    const auto [end, error] = std::from_chars(text.begin(), text.end(), id);
    if (error == std::errc() && end == text.end())
        return id;
    constexpr double End = 9223372036854775808.0;
    const double value = StringUtil::toNumber(QString::fromUtf8(text));
    return std::abs(value) < End ? qint64(value) : 0;
}

template <typename Number>
QList<Number> readList(const pugi::xml_node &node, const char *attribute,
                       Number (*convert)(const QByteArray &))
{
    QList<Number> numbers;
    const QByteArray list = node.attribute(attribute).value();
    for (const QByteArray &part : list.split(';')) {
        if (!list.isEmpty())
            numbers.append(convert(part));
    }
    return numbers;
}

/// Reads the decimal digits that nearly all numbers of the service are. False for anything else.
bool readDigits(const char *text, double &value)
{
    constexpr int MaximumDigits = 15; // a double holds them exactly
    qint64 digits = 0;
    int count = 0;
    for (; *text >= '0' && *text <= '9' && count <= MaximumDigits; ++text, ++count)
        digits = digits * 10 + (*text - '0');
    value = double(digits);
    return *text == 0 && count > 0 && count <= MaximumDigits;
}

/// Tabs and line breaks are written as references too; other control characters no strict parser accepts.
void removeControlCharacters(QByteArray &text)
{
    constexpr qsizetype Length = 5; // "&#01;"
    for (qsizetype start = 0; (start = text.indexOf("&#", start)) >= 0;) {
        bool isNumber = false;
        const int character = text.mid(start + 2, 2).toInt(&isNumber);
        const bool isControl = isNumber && character < ' ' && text.mid(start + Length - 1, 1) == ";";
        if (isControl && character != '\t' && character != '\n' && character != '\r')
            text.remove(start, Length);
        else
            start += 2;
    }
}

constexpr unsigned ParseOptions = pugi::parse_default | pugi::parse_ws_pcdata_single;

/// An element may take fifteen times as much memory as its text. The longest answers have less than a
/// million.
bool hasTooManyElements(const QByteArray &bytes)
{
    constexpr qsizetype Most = 4'000'000;
    // Counting takes as long as half of the reading.
    return bytes.size() > Most && std::count(bytes.begin(), bytes.end(), '<') > Most;
}

/// Whoever walks down the tree needs memory for each level.
bool isTooDeep(pugi::xml_document &document)
{
    struct Levels : pugi::xml_tree_walker
    {
        bool for_each(pugi::xml_node &) override { return depth() < 200; }
    } levels;
    return !document.traverse(levels);
}

/// After an error a partial tree remains, which nobody must see.
bool isWhole(pugi::xml_document &document, const pugi::xml_parse_result &result)
{
    if (result && document.document_element() && !isTooDeep(document))
        return true;
    document.reset();
    return false;
}

/// Finds the shared document that an element belongs to.
class SharedDocument : public pugi::xml_document, public std::enable_shared_from_this<SharedDocument>
{
public:
    explicit SharedDocument(QByteArray bytes) : m_bytes(std::move(bytes))
    {
        s_documents.insert(internal_object(), this);
    }
    ~SharedDocument() { s_documents.remove(internal_object()); }

    static std::shared_ptr<const SharedDocument> of(const pugi::xml_node &node)
    {
        const SharedDocument *document = s_documents.value(node.root().internal_object());
        return document ? document->shared_from_this() : nullptr;
    }

    bool parse()
    {
        return !hasTooManyElements(m_bytes) &&
               isWhole(*this, load_buffer_inplace(m_bytes.data(), size_t(m_bytes.size()), ParseOptions,
                                                  pugi::encoding_utf8));
    }

private:
    /// The texts of the document lie in here.
    QByteArray m_bytes;
    static inline QHash<const void *, const SharedDocument *> s_documents;
};

} // namespace

namespace Xml {

bool parse(pugi::xml_document &document, const QByteArray &bytes)
{
    document.reset();
    return !hasTooManyElements(bytes) &&
           isWhole(document, document.load_buffer(bytes.constData(), size_t(bytes.size()), ParseOptions,
                                                  pugi::encoding_utf8));
}

std::shared_ptr<pugi::xml_document> parseShared(QByteArray bytes)
{
    auto document = std::make_shared<SharedDocument>(std::move(bytes));
    return document->parse() ? document : nullptr;
}

KeptElement keep(const pugi::xml_node &element)
{
    if (auto document = SharedDocument::of(element))
        return {std::move(document), element};
    auto copy = std::make_shared<pugi::xml_document>();
    const pugi::xml_node node = copy->append_copy(element);
    return {std::move(copy), node};
}

QByteArray toBytes(const pugi::xml_node &node)
{
    ByteWriter writer;
    node.print(writer, "", pugi::format_raw | pugi::format_no_declaration, pugi::encoding_utf8);
    removeControlCharacters(writer.bytes);
    return writer.bytes;
}

QString toString(const pugi::xml_node &node)
{
    return QString::fromUtf8(toBytes(node));
}

QString localName(const pugi::xml_node &node)
{
    return QString::fromUtf8(node.name()).section(u':', -1);
}

QString text(const pugi::xml_node &node, const char *attribute)
{
    const pugi::xml_attribute found = node.attribute(attribute);
    // fromUtf8 of an empty text is empty, not null.
    return found ? QString::fromUtf8(found.value()) : QString();
}

double number(const pugi::xml_node &node, const char *attribute, double absent)
{
    const pugi::xml_attribute found = node.attribute(attribute);
    double value = absent;
    if (found && !readDigits(found.value(), value))
        value = StringUtil::toNumber(QString::fromUtf8(found.value()));
    return value;
}

int integer(const pugi::xml_node &node, const char *attribute)
{
    return wrapped(number(node, attribute));
}

int count(const pugi::xml_node &node, const char *attribute, int maximum)
{
    const double value = number(node, attribute);
    return std::isnan(value) ? 0 : int(std::clamp(value, 0.0, double(maximum)));
}

qint64 id(const pugi::xml_node &node, const char *attribute)
{
    const char *text = node.attribute(attribute).value();
    return toId(QByteArray::fromRawData(text, qsizetype(std::strlen(text))));
}

QList<int> integers(const pugi::xml_node &node, const char *attribute)
{
    return readList<int>(node, attribute, [](const QByteArray &text) {
        return wrapped(StringUtil::toNumber(QString::fromUtf8(text)));
    });
}

QList<qint64> ids(const pugi::xml_node &node, const char *attribute)
{
    return readList<qint64>(node, attribute, toId);
}

bool flag(const pugi::xml_node &node, const char *attribute)
{
    const std::string_view value = node.attribute(attribute).value();
    return value == "True" || value == "true" || value == "1";
}

QDateTime date(const pugi::xml_node &node, const char *attribute)
{
    return DateUtil::parseDate_DD_MM_YYYY_HH_MM(text(node, attribute));
}

QString content(const pugi::xml_node &node)
{
    return QString::fromUtf8(node.text().get());
}

void setAttribute(pugi::xml_node node, const char *attribute, const QString &value)
{
    pugi::xml_attribute target = node.attribute(attribute);
    if (!target)
        target = node.append_attribute(attribute);
    target.set_value(value.toUtf8().constData());
}

void setDate(pugi::xml_node node, const char *attribute, const QDateTime &date)
{
    if (date.isValid())
        setAttribute(node, attribute, date.toString(QStringLiteral("dd.MM.yyyy HH:mm")));
}

void setNumber(pugi::xml_node node, const char *attribute, double value)
{
    if (!std::isnan(value))
        setAttribute(node, attribute, StringUtil::fromNumber(value));
}

} // namespace Xml
