#include "UiTest.h"

#include "Screens.h"
#include "SessionData.h"
#include "SmartphoneLayoutMR.h"
#include "StringTableContainer.h"
#include "StringTableSymbols.h"
#include "TabletLayoutMR.h"

using namespace Qt::StringLiterals;

UiTest::UiTest(bool phone)
{
    SessionData::stringTable().loadFromXML(u"EN"_s, StringTableSymbols().getStringTable(u"EN"_s));
    SessionData::stringTable().setActiveLanguageKey(u"EN"_s);
    Screens::prepare(engine());
    if (phone)
        m_layout = std::make_unique<SmartphoneLayoutMR>(window());
    else
        m_layout = std::make_unique<TabletLayoutMR>(window());
    m_layout->initialize();
}

UiTest::~UiTest() = default;
