#pragma once

#include <memory>

#include "ComponentTest.h"

class ILayout;

/// A window with this edition's layout and the English texts, for tests of the app's own components.
class UiTest : public ComponentTest
{
public:
    explicit UiTest(bool phone = false);
    ~UiTest();

    const ILayout &layout() const { return *m_layout; }

private:
    std::unique_ptr<ILayout> m_layout;
};
