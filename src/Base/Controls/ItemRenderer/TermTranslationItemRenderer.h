#pragma once

#include "ItemRenderer.h"

/// A technical term of a professional driver's question, in German and in the language chosen for terms.
class TermTranslationItemRenderer : public ItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(QString translation READ translation NOTIFY dataChanged)
    QML_ELEMENT

public:
    explicit TermTranslationItemRenderer(QQuickItem *parent = nullptr);

    QString translation() const;

protected:
    void onDataChange() override;
};
