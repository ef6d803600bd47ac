#include "IDrivingSchool.h"

namespace {

IDrivingSchool *s_school = nullptr;

} // namespace

IDrivingSchool &IDrivingSchool::instance()
{
    static IDrivingSchool none;
    return s_school ? *s_school : none;
}

void IDrivingSchool::install(IDrivingSchool *school)
{
    s_school = school;
}
