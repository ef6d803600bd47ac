#include "Texts.h"

#include "SkinnedComponent.h"

#include <QJSEngine>

using namespace Qt::StringLiterals;

Texts &Texts::instance()
{
    static Texts texts;
    return texts;
}

Texts *Texts::create(QQmlEngine *, QJSEngine *engine)
{
    Texts &texts = instance();
    QJSEngine::setObjectOwnership(&texts, QJSEngine::CppOwnership);
    texts.m_getter = engine->newQObject(&texts).property(u"lookUp"_s);
    return &texts;
}

void Texts::setLanguage(Lookup lookup, bool rightToLeft, const QString &fontFamily)
{
    m_lookup = std::move(lookup);
    m_rightToLeft = rightToLeft;
    m_fontFamily = fontFamily;
    emit changed();
}

bool Texts::isInNameAround(const QQuickItem *item, const QString &text)
{
    QString name;
    while (name.isEmpty() && (item = item->parentItem())) {
        if (const auto *component = qobject_cast<const SkinnedComponent *>(item))
            name = component->spokenName();
    }
    return name.contains(text);
}

#include "moc_Texts.cpp"
