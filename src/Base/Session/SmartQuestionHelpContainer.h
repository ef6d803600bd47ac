#pragma once

#include "Xml.h"

/// The picture help that was loaded last: a picture that the student rubs free with up to three tools, each
/// of which uncovers another one.
class SmartQuestionHelpContainer
{
public:
    void loadDataFromXML(const pugi::xml_node &help) { m_data = Xml::keep(help); }
    void loadTextFromXML(const pugi::xml_node &texts) { m_textData = Xml::keep(texts); }
    void cleanup();

    /// False when the service had none.
    bool isLoaded() const { return !m_data.node.empty(); }

    /// A help with a start video is that video alone.
    bool hasStartVideo() const { return has("StartVideo"); }
    double startVideoId() const { return number("StartVideo"); }

    /// The file name of the picture that covers the others.
    QString defaultPicture() const { return text("DefaultPicture"); }

    // The tools, each with the file name of the picture that it uncovers and the radius of its brush.
    bool hasEraserPicture() const { return has("EraserPicture"); }
    QString eraserPicture() const { return text("EraserPicture"); }
    double eraserWidth() const { return number("EraserWidth"); }
    bool hasMagicWandPicture() const { return has("MagicWandPicture"); }
    QString magicWandPicture() const { return text("MagicWandPicture"); }
    double magicWandWidth() const { return number("MagicWandWidth"); }
    bool hasTorchPicture() const { return has("FlashlightPicture"); }
    QString torchPicture() const { return text("FlashlightPicture"); }
    double torchWidth() const { return number("FlashlightWidth"); }

    /// The solution is offered once more than this share is uncovered; never when it is NaN.
    double finalPercent() const { return number("FinalPercent"); }

    /// "Text" is the task, "FinalText" the solution. A missing text is its key in square brackets.
    QString getText(const QString &key) const;

private:
    bool has(const char *attribute) const { return !m_data.node.attribute(attribute).empty(); }
    QString text(const char *attribute) const { return Xml::text(m_data.node, attribute); }
    double number(const char *attribute) const { return Xml::number(m_data.node, attribute); }

    Xml::KeptElement m_data;
    Xml::KeptElement m_textData;
};
