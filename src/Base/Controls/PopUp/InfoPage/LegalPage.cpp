#include "LegalPage.h"

#include "ConfigContainer.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "Student.h"

using namespace Qt::StringLiterals;

QString LegalPage::imageReference() const
{
    const Student &student = SessionData::student();
    if (!student.isDataLoaded() || infoPageKey() != IMPRINT || SessionData::config().gearling())
        return {};
    QStringList references;
    for (const auto &[isOwned, key] :
         {std::pair(student.hasTarnwick(), u"ImageReference.Tarnwick"_s),
          std::pair(student.hasBrindleCheckBGQ(), u"ImageReference.BrindleCheckBGQ"_s),
          std::pair(student.hasBrindleCheckBKF(), u"ImageReference.BrindleCheckBKF"_s),
          std::pair(student.hasFurtherTraining(), u"ImageReference.FurtherTraining"_s),
          std::pair(student.hasProfessionalDriverNews(), u"ImageReference.ProfessionalDriverNews"_s)}) {
        const QString reference = SessionData::stringTable().getText(key).trimmed();
        if (isOwned && !reference.isEmpty())
            references += reference;
    }
    return references.join(u'\n');
}

#include "moc_LegalPage.cpp"
