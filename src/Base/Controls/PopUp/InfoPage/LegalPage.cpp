#include "LegalPage.h"

#include "Accessors.h"
#include "Edition.h"
#include "GetText.h"
#include "Student.h"

using namespace Qt::StringLiterals;

QString LegalPage::imageReference() const
{
    if (!student().isDataLoaded() || infoPageKey() != IMPRINT || edition().partnerBrand)
        return {};
    QStringList references;
    const QStringList products = ownedProducts();
    for (const QString &product : products) {
        const QString reference = getText(u"ImageReference."_s + product).trimmed();
        if (!reference.isEmpty())
            references += reference;
    }
    return references.join(u'\n');
}

#include "moc_LegalPage.cpp"
