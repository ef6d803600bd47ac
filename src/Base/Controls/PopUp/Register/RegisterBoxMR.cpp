#include "RegisterBoxMR.h"

using namespace Qt::StringLiterals;

RegisterBox::Stage RegisterBoxMR::nextStage() const
{
    return registerCurrentStage() == UserData ? Terms : RegisterBox::nextStage();
}

RequestManager::NewAccount RegisterBoxMR::choices() const
{
    RequestManager::NewAccount account;
    account.classes = u"B;GW"_s;
    account.languages = u"EN;AR"_s;
    return account;
}

#include "moc_RegisterBoxMR.cpp"
