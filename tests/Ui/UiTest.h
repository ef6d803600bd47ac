#pragma once

#include <memory>

#include "Base/TestImageCache.h"
#include "ComponentTest.h"
#include "TestApplication.h"

class ILayout;
class PopUpStack;

/// An application with a window, this edition's layout and the English texts, for tests of the app's own
/// components.
class UiTest : public ComponentTest
{
public:
    explicit UiTest(bool phone = false);
    ~UiTest();

    const ILayout &layout() const { return *m_layout; }
    PopUpStack &popUps() { return *m_popUps; }

    TestApplication &application() { return m_application; }
    /// The pictures on the device: none at first.
    TestImageCache &images() { return m_images; }

private:
    TestApplication m_application;
    TestImageCache m_images;
    std::unique_ptr<ILayout> m_layout;
    std::unique_ptr<PopUpStack> m_popUps;
};
