#include "ExamStateItemRendererMR.h"

#include "LicenseClassUtility.h"
#include "StringUtil.h"
#include "Texts.h"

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

void ExamStateItemRendererMR::enterScreen()
{
    ExamStateItemRenderer::enterScreen();
    // The names of the classes are texts.
    subscribe(&Texts::instance(), &Texts::changed, this, &ItemRenderer::dataChanged);
}

#include "moc_ExamStateItemRendererMR.cpp"
