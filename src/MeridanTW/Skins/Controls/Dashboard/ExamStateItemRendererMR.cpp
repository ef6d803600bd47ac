#include "ExamStateItemRendererMR.h"

#include "LicenseClassUtility.h"
#include "StringUtil.h"

using namespace Qt::StringLiterals;

QString ExamStateItemRendererMR::classes() const
{
    return LicenseClassUtility::formatClasses(quint32(exam().licenseClasses), u", "_s);
}

QString ExamStateItemRendererMR::points() const
{
    if (exam().classResults.isEmpty())
        return {};
    const double total = exam().totalWrongValueSum();
    return StringUtil::fromNumber(total - exam().wrongValueSum()) + u'/' + StringUtil::fromNumber(total);
}

#include "moc_ExamStateItemRendererMR.cpp"
