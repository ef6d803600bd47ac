#include "Texts.h"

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

void Texts::setLanguage(Lookup lookup, bool rightToLeft)
{
    m_lookup = std::move(lookup);
    m_rightToLeft = rightToLeft;
    emit changed();
}

#include "moc_Texts.cpp"
