#include "ProductLook.h"

#include "Account.h"
#include "ApplicationFeatureContainer.h"
#include "ConfigContainer.h"
#include "Edition.h"
#include "Enum.h"
#include "SessionData.h"
#include "StatusData.h"

#include <QHash>

using namespace Qt::StringLiterals;

namespace {

constexpr quint32 MainColor = 0x183E7A;
constexpr quint32 MainDarkColor = 0x132646;
constexpr quint32 ProfessionalColor = 0x75B62C;
constexpr quint32 ProfessionalDarkColor = 0x10553B;
constexpr quint32 EditionColor = 0x00BE91;

/// The partner's product line of an account: a name and a logo of its own, while all licence classes belong
/// to one line.
struct PartnerLine
{
    QString label;
    QString logo;
};

PartnerLine partnerLine()
{
    const PartnerLine general{u"Gearling"_s, u"logoGearling"_s};
    const Account &student = SessionData::account();
    if (!student.isDataLoaded())
        return general;
    static const PartnerLine lines[] = {{u"Gearling Moped"_s, u"logoGearlingMoped"_s},
                                        {u"Gearling Farm"_s, u"logoGearlingFarm"_s},
                                        {u"Gearling Van"_s, u"logoGearlingVan"_s},
                                        {u"Gearling Lorry"_s, u"logoGearlingLorry"_s},
                                        {u"Gearling Pro"_s, u"logoGearlingPro"_s}};
    static const QHash<QString, int> lineOfClass{{u"A"_s, -1},    {u"A1"_s, -1},  {u"B"_s, -1}, {u"M"_s, 0},
                                                 {u"F"_s, 1},     {u"G"_s, 1},    {u"C1"_s, 2}, {u"D1"_s, 2},
                                                 {u"C"_s, 3},     {u"CE"_s, 3},   {u"D"_s, 3},  {u"DE"_s, 3},
                                                 {u"CZV C"_s, 4}, {u"CZV D"_s, 4}};
    std::optional<int> found;
    for (const QString &key : student.licenseClassesKeys()) {
        const auto line = lineOfClass.constFind(key);
        if (line == lineOfClass.constEnd())
            continue;
        if (*line < 0 || found.value_or(*line) != *line)
            return general;
        found = *line;
    }
    return found ? lines[*found] : general;
}

QString mainLabel()
{
    static const QHash<QString, QString> labels{{Enum::APPLICATIONTYPE_Summit, u"Tarnwick Summit"_s},
                                                {Enum::APPLICATIONTYPE_Ascent, u"Tarnwick Ascent"_s},
                                                {Enum::APPLICATIONTYPE_Swiftscan, u"Swiftscan"_s},
                                                {Enum::APPLICATIONTYPE_Tidepass, u"Tidepass"_s},
                                                {Enum::APPLICATIONTYPE_Midway, u"Midway"_s},
                                                {Enum::APPLICATIONTYPE_Slate, u"Tarnwick Online"_s}};
    return labels.value(SessionData::applicationFeatures().applicationType(), u"Tarnwick"_s);
}

} // namespace

ProductLook ProductLook::current()
{
    const ProductLook mainLook{.productLogo1 = u"logoTW1"_s,
                               .productLogo1Fill = MainColor,
                               .productLogo2 = u"logoTW2"_s,
                               .productLogo2Fill = MainDarkColor,
                               .smallProductLogo = u"smallLogoTW"_s};
    const ProductLook furtherTrainingLook{.productLogo1 = u"logoEUBKF1"_s,
                                          .productLogo1Fill = ProfessionalColor,
                                          .productLogo2 = u"logoEUBKF2"_s,
                                          .productLogo2Fill = ProfessionalDarkColor,
                                          .smallProductLogo = u"smallLogoEUBKF"_s};
    const ConfigContainer &config = SessionData::config();
    const int product = StatusData::instance().currentProductId();

    ProductLook look = config.euBkfApp ? furtherTrainingLook : mainLook;
    switch (product) {
    case Enum::PRODUCT_TARNWICK:
        look = mainLook;
        look.applicationLabel = mainLabel();
        break;
    case Enum::PRODUCT_EUBKF:
        look = furtherTrainingLook;
        look.applicationLabel = u"Brindle BKF"_s;
        break;
    case Enum::PRODUCT_BGQ:
    case Enum::PRODUCT_BKF:
        look = {.productLogo1 = u"logoBrindleCheck1"_s,
                .productLogo1Fill = ProfessionalColor,
                .productLogo2 = u"logoBrindleCheck2"_s,
                .productLogo2Fill = ProfessionalDarkColor,
                .smallProductLogo = u"smallLogoBrindleCheck"_s,
                .applicationLabel =
                    product == Enum::PRODUCT_BGQ ? u"BrindleCheck Grundquali"_s : u"BrindleCheck BKF"_s};
        break;
    case Enum::PRODUCT_ProfessionalDriverNews:
        look.productLogo1 = u"productIconProfessionalDriverNews"_s;
        look.productLogo1Fill = ProfessionalColor;
        look.productLogo2 = QString();
        break;
    case Enum::PRODUCT_SANDREEF:
        look.productLogo1 = look.smallProductLogo = u"smallLogoMR"_s;
        look.productLogo1Fill = EditionColor;
        look.productLogo2 = QString();
        look.applicationLabel = u"ساندريف"_s;
        look.applicationLabelFontColor = EditionColor;
        break;
    case Enum::PRODUCT_ASK_GRID:
        look.applicationLabel = u"Roadly"_s;
        break;
    case Enum::PRODUCT_GEARLING:
        look.applicationLabel = partnerLine().label;
        break;
    }
    if (SessionData::edition().partnerBrand) {
        if (SessionData::account().isDataLoaded())
            look.productLogo1 = partnerLine().logo;
        look.productLogo1Fill = MainColor;
        look.productLogo2 = QString();
        look.productLogo2Fill.reset();
        look.smallProductLogo = partnerLine().logo;
    }
    return look;
}
