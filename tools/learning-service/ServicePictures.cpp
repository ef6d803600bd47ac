/*
 * Turns the address of a picture into an SVG source, draws it at the size that its folder asks for
 * and encodes it as JPG or PNG. The result is kept by address in a cache that all instances share,
 * so each picture is drawn once.
 */
#include "ServicePictures.h"

#include "FileUtil.h"

#include <QBuffer>
#include <QFileInfo>
#include <QImage>
#include <QPainter>
#include <QSvgRenderer>

using namespace Qt::StringLiterals;

namespace {

struct Folder
{
    QLatin1String address;
    QLatin1String source;
    QSize size; ///< of the drawn pictures; where there is none, twice the size of the source
};

// The first address that the path begins with wins, so "program/Hell/" must stay before the
// shorter "program/".
const Folder Folders[] = {
    {ServicePictures::QuestionFolder, "demo/pictures"_L1, {824, 618}},
    {"images/PracticalPackages/"_L1, "demo/exercises"_L1, {550, 309}},
    {"images/PracticalModules/"_L1, "demo/exercises"_L1, {1280, 960}},
    {"images/456x342/"_L1, "demo/pictures"_L1, {456, 342}},
    {"images/360x270/"_L1, "demo/pictures"_L1, {360, 270}},
    {"images/192x144/"_L1, "demo/pictures"_L1, {192, 144}},
    {"voting/"_L1, "demo/pictures"_L1, {824, 618}},
    {"program/Hell/"_L1, "pictures/theme"_L1, {}},
    {"program/"_L1, "pictures/program"_L1, {}},
    {"school/"_L1, "pictures/school"_L1, {}},
};

} // namespace

ServicePictures::ServicePictures(const QString &assetsFolder) : m_assetsFolder(assetsFolder) {}

QByteArray ServicePictures::picture(const QString &path)
{
    const auto drawn = s_drawn.constFind(path);
    if (drawn != s_drawn.cend())
        return *drawn;
    const QByteArray bytes = draw(path);
    // A failure is not remembered, so a missing picture is looked for again at the next request.
    if (!bytes.isNull())
        s_drawn.insert(path, bytes);
    return bytes;
}

QByteArray ServicePictures::draw(const QString &path) const
{
    const auto folder = std::find_if(std::begin(Folders), std::end(Folders),
                                     [&](const Folder &folder) { return path.startsWith(folder.address); });
    if (folder == std::end(Folders))
        return {};
    // "images/360x270/12.jpg" leaves "12.jpg", whose source is "12.svg" in demo/pictures. Folders
    // below the address are kept.
    const QFileInfo name(path.mid(folder->address.size()));
    const bool opaque = name.suffix() == "jpg"_L1;
    const QString source = FileUtil::join(m_assetsFolder + u'/' + folder->source,
                                          {name.path() + u'/' + name.completeBaseName() + u".svg"_s});
    QSvgRenderer svg;
    if (!QFileInfo::exists(source) || !svg.load(source))
        return {};

    // An empty size means twice the default of the source: 100 by 50 becomes 200 by 100.
    QImage image(folder->size.isEmpty() ? svg.defaultSize() * 2 : folder->size,
                 QImage::Format_ARGB32_Premultiplied);
    // A new image has undefined pixels, so it must be filled first. JPG has no transparency and
    // gets a white ground.
    image.fill(opaque ? Qt::white : Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    svg.render(&painter);
    // The painter must let go of the image before it is saved.
    painter.end();

    QBuffer file;
    file.open(QIODevice::WriteOnly);
    // The quality of -1 leaves the choice to Qt.
    image.save(&file, opaque ? "JPG" : "PNG", opaque ? 88 : -1);
    return file.data();
}
