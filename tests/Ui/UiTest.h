#pragma once

#include <memory>

#include "ComponentTest.h"

class ILayout;
class PopUpStack;

/// A window with this edition's layout and the English texts, for tests of the app's own components.
class UiTest : public ComponentTest
{
public:
    explicit UiTest(bool phone = false);
    ~UiTest();

    const ILayout &layout() const { return *m_layout; }
    PopUpStack &popUps() { return *m_popUps; }

private:
    std::unique_ptr<ILayout> m_layout;
    std::unique_ptr<PopUpStack> m_popUps;
};
