#pragma once

#include <memory>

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

private:
    TestApplication m_application;
    std::unique_ptr<ILayout> m_layout;
    std::unique_ptr<PopUpStack> m_popUps;
};
