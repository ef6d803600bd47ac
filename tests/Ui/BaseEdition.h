#pragma once

#include "Base/TestEdition.h"
#include "SmartphoneLayout.h"
#include "TabletLayout.h"
#include "UiTest.h"

/// Gives a test the layout of the base edition in place of this edition's, or that of the application key.
/// Before the first screen.
inline void wearBaseEdition(UiTest &test, bool phone, const QString &applicationKey = {})
{
    setEdition(applicationKey);
    // On devices the media come before the first screen.
    SessionData::config().set(QStringLiteral("mobile"), QStringLiteral("false"));
    if (phone)
        test.setLayout(std::make_unique<SmartphoneLayout>(test.window()));
    else
        test.setLayout(std::make_unique<TabletLayout>(test.window()));
}
