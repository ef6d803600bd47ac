#pragma once

#include "ComponentTest.h"
#include "DataGroup.h"
#include "ItemRenderer.h"

/// A row that shows its text; a tap chooses it.
class TextRow : public ItemRenderer
{
    Q_OBJECT

public:
    TextRow() { ++count; }
    ~TextRow() { --count; }

    static inline int count = 0;

protected:
    void onDataChange() override { setLabel(data().toString()); }
    void onMouseClick() override { tellChange(); }
};

/// One that is twice as high.
class HighRow : public TextRow
{
    Q_OBJECT
};

/// A list of 2500 numbers, 20 units high each, in a viewport of 200 by 100.
class ListTest : public ComponentTest
{
public:
    ListTest();

    DataGroup *showList(const QByteArray &type = "DataGroup", const QByteArray &viewport = {});
    static QVariantList numbers(int from, int to);

    double position() const { return m_viewport->property("contentY").toDouble(); }
    void scroll(double position);

    /// The texts in sight from top to bottom, each with its place in the viewport.
    QStringList inSight() const;

private:
    QQuickItem *m_viewport = nullptr;
    DataGroup *m_list = nullptr;
};
