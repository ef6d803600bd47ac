#include "Theme.h"

#include "GraphicUtil.h"

#include <QJSEngine>

using namespace Qt::StringLiterals;

Theme &Theme::instance()
{
    static Theme theme;
    return theme;
}

Theme *Theme::create(QQmlEngine *, QJSEngine *engine)
{
    Theme &theme = instance();
    theme.m_engine = engine;
    theme.buildValues();
    QJSEngine::setObjectOwnership(&theme, QJSEngine::CppOwnership);
    return &theme;
}

Theme::Theme()
{
    using enum Fill::Type;
    m_entries = {
        {u"themeFill"_s, 0x006E91},
        {u"themeFill_Over"_s, 0x01799F},
        {u"themeFill_Down"_s, 0x00607F},
        {u"themeBackgroundFill"_s, 0x00BE91},
        {u"themeIconFill"_s, 0xFFFFFF},
        {u"themeHeaderFontColor"_s, 0xFFFFFF},
        {u"tileHeaderFontColor"_s, 0x1F1F1F},
        {u"tileDarkFontColor"_s, 0x2F2F2F},
        {u"tileFontColor"_s, 0x5D5D5D},
        {u"tileHeaderBackgroundFill"_s, 0xFFFFFF},
        {u"buttonBorderFill"_s, 0xC1C1C1},
        {u"buttonFill"_s, {Linear, 90, {{0xECECEC, 0}, {0xD7D7D7, 1}}}},
        {u"buttonFill_Over"_s, {Linear, 90, {{0xF2F2F2, 0}, {0xE1E1E1, 1}}}},
        {u"buttonFill_Down"_s, {Linear, 90, {{0xEAEAEA, 0}, {0xC9C9C9, 1}}}},
        {u"toolButtonIconFill"_s, 0x606060},
        {u"toolButtonIconFill_Over"_s, 0x2F2F2F},
        {u"defaultTextInputFocusedBorderColor"_s, 0x16397B},
    };
}

void Theme::setEntries(const QHash<QString, Fill> &entries)
{
    m_entries.insert(entries);
    if (m_engine)
        buildValues();
    emit changed();
}

QColor Theme::color(const QString &name) const
{
    return GraphicUtil::flatColor(fill(name));
}

void Theme::buildValues()
{
    m_colors = m_engine->newObject();
    m_grays = m_engine->newObject();
    m_fills = m_engine->newObject();
    for (auto entry = m_entries.cbegin(); entry != m_entries.cend(); ++entry) {
        const QColor color = GraphicUtil::flatColor(*entry);
        m_colors.setProperty(entry.key(), m_engine->toScriptValue(color));
        m_grays.setProperty(entry.key(), m_engine->toScriptValue(GraphicUtil::gray(color)));
        m_fills.setProperty(entry.key(), m_engine->toScriptValue(*entry));
    }
}

#include "moc_Theme.cpp"
