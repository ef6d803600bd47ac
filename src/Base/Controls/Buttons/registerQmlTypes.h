#pragma once

/// Makes the components and skins of all features known to QML. Call it once, before the first engine.
void registerQmlTypes();
