#include "RegistrationDataContainer.h"

#include "Xml.h"

#include <QRegularExpression>

#include <algorithm>

using namespace Qt::StringLiterals;

void RegistrationDataContainer::loadVerifyEmailAddressFromXML(const pugi::xml_node &element)
{
    m_verifyEmailAddressResult = Xml::text(element, "Result");
}

bool RegistrationDataContainer::isAccountProducts(const pugi::xml_node &element)
{
    return element.attribute("NewestQMVDate") ||
           element.find_child([](const pugi::xml_node &child) { return child.attribute("ProductId"); });
}

void RegistrationDataContainer::loadAccountProductsFromXML(const pugi::xml_node &element)
{
    m_newestQMVDate = Xml::date(element, "NewestQMVDate");
    m_productInfoList.clear();
    for (const pugi::xml_node &product : Xml::Elements(element)) {
        const int id = Xml::integer(product, "ProductId");
        const Kind kind = id == 24 || id == 27 ? Kind::BGQ : id == 25 ? Kind::BKF : Kind::Licence;
        m_productInfoList.push_back({kind, Xml::text(product, "LicenseClasses"),
                                     Xml::count(product, "MaxChoosableClasses", 1000),
                                     Xml::count(product, "MaxChoosableForeignLanguages", 1000)});
    }
}

int RegistrationDataContainer::maxChoosableForeignLanguages() const
{
    int maximum = 0;
    for (const ProductInfo &product : m_productInfoList)
        maximum = std::max(maximum, product.maxChoosableForeignLanguages);
    return maximum;
}

std::vector<RegistrationDataContainer::ProductInfo> RegistrationDataContainer::products(Kind kind) const
{
    std::vector<ProductInfo> result;
    std::ranges::copy_if(m_productInfoList, std::back_inserter(result), [kind](const ProductInfo &product) {
        return product.kind == kind && !product.licenseClasses.isEmpty();
    });
    return result;
}

int RegistrationDataContainer::maxChoosable(Kind kind) const
{
    int sum = 0;
    for (const ProductInfo &product : products(kind))
        sum += product.maxChoosableClasses;
    return sum;
}

QStringList RegistrationDataContainer::classes(Kind kind) const
{
    static const QRegularExpression separator(u"[;/]"_s);
    QStringList keys;
    for (const ProductInfo &product : products(kind))
        keys += product.licenseClasses.split(separator);
    keys.removeDuplicates();
    return keys;
}

bool RegistrationDataContainer::isOnlyDrillmark() const
{
    return std::ranges::all_of(m_productInfoList,
                               [](const ProductInfo &product) { return product.licenseClasses.isEmpty(); });
}
