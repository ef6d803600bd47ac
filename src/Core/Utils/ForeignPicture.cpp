#include "ForeignPicture.h"

#include <QDateTime>
#include <QFile>
#include <QFileInfo>
#include <QHash>
#include <QRegularExpression>
#include <QXmlStreamReader>

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

/// So many bytes tell a drawing from pixels.
constexpr qsizetype StartLength = 64;
/// Whoever draws needs memory for each level.
constexpr int MostLevels = 200;
/// Each takes half a kilobyte when it is drawn; real pictures have some thousands.
constexpr int MostElements = 100'000;

/// An embedded picture may be a drawing itself, with references of its own.
bool holdsPixels(QStringView address)
{
    constexpr auto Encoding = "base64,"_L1;
    const qsizetype start = address.lastIndexOf(Encoding);
    if (!address.startsWith("data:"_L1) || start < 0)
        return false;
    const QByteArray bytes =
        QByteArray::fromBase64(address.mid(start + Encoding.size(), StartLength).toLatin1());
    const std::initializer_list<const char *> formats{"\x89PNG", "\xFF\xD8\xFF", "GIF8", "RIFF", "BM"};
    return std::any_of(formats.begin(), formats.end(),
                       [&bytes](const char *format) { return bytes.startsWith(format); });
}

bool isInside(QStringView address)
{
    address = address.trimmed();
    return address.isEmpty() || address.startsWith(u'#') || holdsPixels(address);
}

/// The name behind a prefix.
QStringView localNameOf(QStringView name)
{
    return name.sliced(name.lastIndexOf(u':') + 1);
}

/// Whether all that a style or an attribute names lies inside.
bool hasOwnStyle(QStringView style)
{
    // Paths are long, and have neither.
    if (!style.contains(u'@') && (!style.contains(u'(') || !style.contains("url"_L1, Qt::CaseInsensitive)))
        return true;
    static const QRegularExpression reference(u"@import|url\\s*\\(\\s*[\"']?\\s*([^\"')]*)"_s,
                                              QRegularExpression::CaseInsensitiveOption);
    for (auto found = reference.globalMatch(style.toString()); found.hasNext();) {
        const QStringView address = found.next().capturedView(1);
        if (!address.startsWith(u'#') && !address.startsWith("data:"_L1))
            return false;
    }
    return true;
}

bool isInside(const QXmlStreamReader &element)
{
    // A link is only followed by those who tap it, and here nobody can.
    const bool isLink = localNameOf(element.name()) == "a"_L1;
    const QXmlStreamAttributes attributes = element.attributes();
    return std::all_of(attributes.begin(), attributes.end(), [isLink](const QXmlStreamAttribute &attribute) {
        return localNameOf(attribute.name()) == "href"_L1 ? isLink || isInside(attribute.value())
                                                          : hasOwnStyle(attribute.value());
    });
}

} // namespace

bool ForeignPicture::isDrawing(const QByteArray &bytes)
{
    QByteArray start = bytes.left(StartLength);
    // Text may come in wider characters, with a mark before them.
    start.replace('\0', "");
    for (const char *mark : {"\xEF\xBB\xBF", "\xFF\xFE", "\xFE\xFF"}) {
        if (start.startsWith(mark))
            start.remove(0, qsizetype(qstrlen(mark)));
    }
    return start.trimmed().startsWith('<') || start.startsWith("\x1F\x8B");
}

bool ForeignPicture::isWholeDrawing(const QByteArray &bytes)
{
    // The parser that Qt draws with: what one reads otherwise than the other would be a way past this.
    QXmlStreamReader reader(bytes);
    reader.setNamespaceProcessing(false);
    int level = 0;
    int count = 0;
    bool isInStyle = false;
    while (!reader.atEnd()) {
        switch (reader.readNext()) {
        case QXmlStreamReader::StartElement:
            if (++level > MostLevels || ++count > MostElements ||
                (level == 1 && localNameOf(reader.name()) != "svg"_L1) || !isInside(reader))
                return false;
            isInStyle = localNameOf(reader.name()) == "style"_L1;
            break;
        case QXmlStreamReader::EndElement:
            --level;
            isInStyle = false;
            break;
        case QXmlStreamReader::Characters:
            if (isInStyle && !hasOwnStyle(reader.text()))
                return false;
            break;
        case QXmlStreamReader::DTD: {
            const QXmlStreamEntityDeclarations entities = reader.entityDeclarations();
            if (std::any_of(entities.begin(), entities.end(),
                            [](const auto &entity) { return !entity.systemId().isEmpty(); }))
                return false;
            break;
        }
        case QXmlStreamReader::ProcessingInstruction:
            if (reader.processingInstructionTarget() == "xml-stylesheet"_L1)
                return false;
            break;
        default:
            break;
        }
    }
    return !reader.hasError();
}

bool ForeignPicture::isHarmlessFile(const QString &path)
{
    static QHash<QString, QDateTime> harmless;
    QFile file(path);
    // No picture is no drawing either.
    if (path.isEmpty() || !file.open(QFile::ReadOnly) || !isDrawing(file.peek(StartLength)))
        return true;
    const QDateTime written = QFileInfo(path).lastModified();
    if (harmless.value(path) == written)
        return true;
    if (!isWholeDrawing(file.readAll()))
        return false;
    harmless.insert(path, written);
    return true;
}
