#pragma once

#include "CourseListBase.h"

/// The chapters of the e-book in the language of the app.
class EbookLearningView : public CourseListBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit EbookLearningView(QQuickItem *parent = nullptr);

protected:
    QList<Course> courses() const override;
    void start(const Course &course) const override;
    QString decoImageName() const override { return QStringLiteral("decoEbook.jpg"); }
    QString infoKey() const override { return QStringLiteral("Info.State.Ebook"); }
};
