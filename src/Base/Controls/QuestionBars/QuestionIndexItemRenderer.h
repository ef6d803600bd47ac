#pragma once

#include <memory>

#include "DrawnItemRenderer.h"

class IQuestion;

/// The number of a question in a run: whether it is the current one, how it was answered, whether it is
/// marked and has a film. A tap leads to the question.
class QuestionIndexItemRenderer : public DrawnItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(bool answered READ answered NOTIFY updated)
    Q_PROPERTY(bool shownAsRight READ shownAsRight NOTIFY updated)
    QML_ELEMENT

public:
    using DrawnItemRenderer::DrawnItemRenderer;

    /// The question is the current one.
    bool selected() const override;
    bool answered() const;
    /// An exam keeps it to itself.
    bool shownAsRight() const;

    /// Shows the question as it stands now.
    void update();

signals:
    void updated();

protected:
    void onDataChange() override;
    void onMouseClick() override;
    void draw(QPainter &painter) const override;
    void hoverMoveEvent(QHoverEvent *event) override;
    /// There are keys with numbers as well.
    QString accessibleText() const override;
    /// What the colours and the corner say.
    QString accessibleRemark() const override;

    virtual double topBorderHeight() const { return 2; }
    virtual double feedbackHeight() const { return 6; }
    virtual double markSize() const { return 15; }
    virtual void drawVideoIcon(QPainter &painter) const;
    /// A dark square in the corner with a light triangle.
    void drawVideoIcon(QPainter &painter, const QRectF &plate, const QPolygonF &sign) const;

    std::shared_ptr<IQuestion> question() const;

private:
    bool isExamRunning() const;
    void drawFeedback(QPainter &painter) const;
    void drawMark(QPainter &painter) const;
};
