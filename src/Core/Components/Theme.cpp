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
    theme.buildValues();
    QJSEngine::setObjectOwnership(&theme, QJSEngine::CppOwnership);
    return &theme;
}

void Theme::setEntries(const QHash<QString, Fill> &entries)
{
    const QHash before = m_entries;
    m_entries.insert(entries);
    if (m_entries == before)
        return;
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
