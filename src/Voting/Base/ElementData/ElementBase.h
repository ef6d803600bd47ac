#pragma once

#include "Xml.h"

/// What the instructor puts to the class in a vote: a question with its pictures, or a course.
class ElementBase
{
public:
    ElementBase(const pugi::xml_node &data, int id) : m_data(Xml::keep(data)), m_id(id) {}
    virtual ~ElementBase() = default;

    /// The vote's number at the voting service.
    int id() const { return m_id; }
    /// One of VotingType.
    int type() const { return Xml::integer(data(), "type"); }
    QString question() const { return Xml::text(data(), "question"); }
    /// How long the class may answer. The time that is really left comes with each answer of the service.
    double timer() const { return Xml::number(data(), "timer", DEFAULT_DURATION); }
    double pcptimer() const { return Xml::number(data(), "pcptimer", timer()); }
    bool bigImage() const { return Xml::text(data(), "bigImage") == QLatin1String("true"); }
    /// A name in the cache of voting pictures; null when there is no picture.
    QString image() const { return Xml::text(data(), "image"); }
    /// Photos get a border.
    bool imageWithBorder() const { return image().contains(QLatin1String(".jpg"), Qt::CaseInsensitive); }
    /// The picture that appears when the question's fades away.
    QString solutionImage() const { return Xml::text(data(), "solutionImage"); }
    /// Milliseconds until the question's picture fades; NaN when it stays.
    double fade() const { return Xml::number(data(), "fade"); }

    static constexpr double DEFAULT_DURATION = 300;

protected:
    const pugi::xml_node &data() const { return m_data.node; }

private:
    Xml::KeptElement m_data;
    int m_id;
};
