#pragma once

#include "ElementBase.h"

/// A question that is answered in the student's own words.
class TextElement : public ElementBase
{
public:
    using ElementBase::ElementBase;

    /// Stands beside the input.
    QString answerText() const { return Xml::text(answer(), "text"); }
    /// The expected answer.
    QString correct() const { return Xml::text(answer(), "correct"); }

protected:
    /// An empty element when there is none.
    pugi::xml_node answer() const { return *Xml::Elements(data()).begin(); }
};

/// A question that is answered with a number.
class NumericElement : public TextElement
{
public:
    using TextElement::TextElement;

    /// NaN when the expected answer is no number with a decimal point.
    double correctNumber() const { return Xml::number(answer(), "correct"); }
};
