#include "IHostPage.h"

namespace {
IHostPage *s_page = nullptr;
}

IHostPage *IHostPage::instance()
{
    return s_page;
}

void IHostPage::install(IHostPage *page)
{
    s_page = page;
}
