#include "Theme.h"

#include "GraphicUtil.h"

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
    for (QJSValue *values : {&theme.m_colors, &theme.m_grays, &theme.m_fills})
        *values = engine->newObject();
    for (auto entry = theme.m_entries.cbegin(); entry != theme.m_entries.cend(); ++entry)
        theme.showToSkins(entry.key(), *entry);
    QJSEngine::setObjectOwnership(&theme, QJSEngine::CppOwnership);
    return &theme;
}

void Theme::setEntries(const QHash<QString, Fill> &entries)
{
    // Another area of the app has a few of its own, and comes with most changes of the screen.
    bool isChanged = false;
    for (auto entry = entries.cbegin(); entry != entries.cend(); ++entry) {
        if (const auto known = m_entries.constFind(entry.key());
            known != m_entries.cend() && *known == *entry)
            continue;
        isChanged = true;
        m_entries.insert(entry.key(), *entry);
        if (m_engine)
            showToSkins(entry.key(), *entry);
    }
    if (isChanged)
        emit changed();
}

QColor Theme::color(const QString &name) const
{
    return GraphicUtil::flatColor(fill(name));
}

void Theme::showToSkins(const QString &name, const Fill &fill)
{
    const QColor color = GraphicUtil::flatColor(fill);
    m_colors.setProperty(name, m_engine->toScriptValue(color));
    m_grays.setProperty(name, m_engine->toScriptValue(GraphicUtil::gray(color)));
    m_fills.setProperty(name, m_engine->toScriptValue(fill));
}

#include "moc_Theme.cpp"
