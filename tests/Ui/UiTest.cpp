#include "UiTest.h"

#include "Base/TestEdition.h"
#include "Enum.h"
#include "ImageCacheManager.h"
#include "PopUpStack.h"
#include "Screens.h"
#include "SmartphoneLayoutMR.h"
#include "StringTableContainer.h"
#include "StringTableSymbols.h"
#include "TabletLayoutMR.h"

using namespace Qt::StringLiterals;

UiTest::UiTest(bool phone)
{
    setEdition(Enum::ApplicationKey_ZUKT);
    SessionData::config().set(u"mobile"_s, u"true"_s);
    SessionData::stringTable().loadFromXML(u"EN"_s, StringTableSymbols().getStringTable(u"EN"_s));
    SessionData::stringTable().setActiveLanguageKey(u"EN"_s);
    ImageCacheManager::instance().initialize(&m_images);
    Screens::prepare(engine());
    if (phone)
        m_layout = std::make_unique<SmartphoneLayoutMR>(window());
    else
        m_layout = std::make_unique<TabletLayoutMR>(window());
    m_layout->initialize();
    m_popUps = std::make_unique<PopUpStack>(window().contentItem());
    m_popUps->setCurrentLayout(m_layout.get());
}

UiTest::~UiTest() = default;
