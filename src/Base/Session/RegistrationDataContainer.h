#pragma once

#include <QDateTime>
#include <QStringList>

#include <pugixml.hpp>

#include <vector>

/// What the service tells while a new account is being created: whether the address can be used, and how much
/// the products of the account let the user choose.
class RegistrationDataContainer
{
public:
    /// The verdict on the address, one of VERIFY_EMAIL_ADDRESS_RESULT_...
    void loadVerifyEmailAddressFromXML(const pugi::xml_node &element);
    QString verifyEmailAddressResult() const { return m_verifyEmailAddressResult; }

    /// The element describes the products of an account, whatever its name.
    static bool isAccountProducts(const pugi::xml_node &element);
    void loadAccountProductsFromXML(const pugi::xml_node &element);
    /// No date until the service has told one.
    QDateTime newestQMVDate() const { return m_newestQMVDate; }

    /// Forgets the products only.
    void cleanup() { m_productInfoList.clear(); }

    int maxChoosableForeignLanguages() const;
    int maxChoosableClasses() const { return maxChoosable(Kind::Licence); }
    /// The basic qualification of professional drivers, and their further training.
    int maxChoosableBGQClasses() const { return maxChoosable(Kind::BGQ); }
    int maxChoosableBKFClasses() const { return maxChoosable(Kind::BKF); }

    // The keys of the classes to choose from.
    QStringList licenseClasses() const { return classes(Kind::Licence); }
    QStringList licenseBGQClasses() const { return classes(Kind::BGQ); }
    QStringList licenseBKFClasses() const { return classes(Kind::BKF); }
    /// No product has any classes.
    bool isOnlyDrillmark() const;

private:
    enum class Kind { Licence, BGQ, BKF };
    struct ProductInfo
    {
        Kind kind;
        QString licenseClasses;
        int maxChoosableClasses;
        int maxChoosableForeignLanguages;
    };

    /// Those of the kind that have classes.
    std::vector<ProductInfo> products(Kind kind) const;
    int maxChoosable(Kind kind) const;
    QStringList classes(Kind kind) const;

    std::vector<ProductInfo> m_productInfoList;
    QDateTime m_newestQMVDate;
    QString m_verifyEmailAddressResult;
};
