#include "Screens.h"

#include "SessionData.h"
#include "Skins.h"
#include "StringTableContainer.h"
#include "Texts.h"
#include "Theme.h"
#include "ThemeManager.h"

#include <QQmlEngine>

/// Written by CMake, with a call for each feature.
void registerQmlTypes();

static void readTexts()
{
    const StringTableContainer &stringTable = SessionData::stringTable();
    Texts::instance().setLanguage([&](const QString &key) { return stringTable.getText(key); },
                                  stringTable.isActiveLanguageRTL());
}

static void readTheme()
{
    Theme::instance().setEntries(ThemeManager::instance().entries());
}

void Screens::prepare(QQmlEngine &engine)
{
    [[maybe_unused]] static const bool registered = (registerQmlTypes(), true);
    engine.addImportPath(QStringLiteral("qrc:/"));
    Skins::setEngine(&engine);
    QObject::connect(&SessionData::stringTable(), &StringTableContainer::change, &engine, readTexts);
    readTexts();
    QObject::connect(&ThemeManager::instance(), &ThemeManager::changed, &engine, readTheme);
    readTheme();
}
