#include "Enumerable.h"

using namespace Qt::StringLiterals;

template <>
const QStringList &Enumerable<DataTypes>::names()
{
    static const QStringList names = initEnum({u"Pdf"_s, u"Docx"_s, u"Image"_s, u"Doc"_s}, false);
    return names;
}

template <>
const QStringList &Enumerable<GetStudentStatusResult>::names()
{
    static const QStringList names =
        initEnum({u"Success"_s, u"Failed"_s, u"StudentNotFound"_s, u"MultipleStudentsFound"_s,
                  u"NoCloudCustomer"_s, u"NoStudentContainerFound"_s},
                 false);
    return names;
}
