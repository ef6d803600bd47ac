#include "SmartQuestionHelpPopUpElement.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "FrameClock.h"
#include "GetText.h"
#include "Guide.h"
#include "IHostPage.h"
#include "ScreenReader.h"
#include "SessionData.h"
#include "SmartQuestionHelpContainer.h"
#include "Symbol.h"
#include "WriteLabel.h"

#include <QPainter>

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

/// A wider picture would cost more at each stroke than a finger can make use of.
constexpr double MAX_MOBILE_WIDTH = 600;

const SmartQuestionHelpContainer &help()
{
    return SessionData::smartQuestionHelp();
}

/// The tool in the hand: its icon in black with a white rim, to be seen on any picture.
QCursor cursorOf(const QString &icon)
{
    constexpr int size = 32;
    QImage shape(size, size, QImage::Format_ARGB32_Premultiplied);
    shape.fill(Qt::transparent);
    QPainter painter(&shape);
    Symbol::find(icon).picture.draw(&painter, QRectF(2, 2, size - 4, size - 4));
    painter.end();
    QImage rim = shape;
    painter.begin(&rim);
    painter.setCompositionMode(QPainter::CompositionMode_SourceIn);
    painter.fillRect(rim.rect(), Qt::white);
    painter.end();

    QPixmap cursor(size, size);
    cursor.fill(Qt::transparent);
    painter.begin(&cursor);
    for (const QPoint at : {QPoint(-1, 0), QPoint(1, 0), QPoint(0, -1), QPoint(0, 1)})
        painter.drawImage(at, rim);
    painter.drawImage(0, 0, shape);
    painter.end();
    return QCursor(cursor);
}

} // namespace

QString SmartQuestionHelpPopUpElement::title() const
{
    return getText(u"SmartQuestionHelp.Title"_s);
}

QString SmartQuestionHelpPopUpElement::icon() const
{
    return u"iconSmartQuestionHelp"_s;
}

bool SmartQuestionHelpPopUpElement::isFullscreen() const
{
    return Guide::instance().isPhone();
}

bool SmartQuestionHelpPopUpElement::close()
{
    // The presenting host closes what it has opened.
    if (!config().syncShowSmartQuestionHelp().isNull()) {
        if (IHostPage *host = IHostPage::instance())
            host->call(u"Exit"_s, {});
        return false;
    }
    setCurrentToolButton(nullptr);
    return SkinnablePopUpElement::close();
}

QString SmartQuestionHelpPopUpElement::currentSkinState() const
{
    QString state = u"help"_s;
    if (help().hasEraserPicture())
        state += "AndEraser"_L1;
    if (help().hasMagicWandPicture())
        state += "AndMagicWand"_L1;
    if (help().hasTorchPicture())
        state += "AndTorch"_L1;
    return state;
}

void SmartQuestionHelpPopUpElement::partAdded(const SkinPartBase &part)
{
    SkinnablePopUpElement::partAdded(part);
    if (part == ctlImage) {
        connect(ctlImage, &QQuickItem::widthChanged, this, &SmartQuestionHelpPopUpElement::startWhenLaidOut);
        connect(ctlImage, &QQuickItem::heightChanged, this, &SmartQuestionHelpPopUpElement::startWhenLaidOut);
        startWhenLaidOut();
        if (m_currentData)
            ctlImage->show(m_currentData->image());
    } else if (part == grpDrawingArea) {
        connect(grpDrawingArea, &DrawingArea::pressed, this, [this] { m_lastPosition.reset(); });
        connect(grpDrawingArea, &DrawingArea::stroke, this, &SmartQuestionHelpPopUpElement::onStroke);
    } else if (part == txtInstruction) {
        writeLabel(txtInstruction, help().getText(u"Text"_s));
    } else if (part == txtSolution) {
        writeLabel(txtSolution, help().getText(u"FinalText"_s));
        txtSolution->setVisible(m_isSolved);
    } else if (part == btnFinal) {
        btnFinal->setShown(m_isSolved);
        if (const auto *button = qobject_cast<PushButton *>(btnFinal))
            connect(button, &PushButton::clicked, this, &SmartQuestionHelpPopUpElement::onFinal);
        connect(btnFinal, &SkinnedComponent::bubbling, this, [this](const BubblingEvent *event) {
            if (event->type == "click"_L1)
                onFinal();
        });
    }
    for (const Tool &tool : m_tools) {
        if (part == tool.uncover)
            connect(tool.uncover, &PushButton::clicked, this, [this, &tool] { take(tool, false); });
        else if (part == tool.undo)
            connect(tool.undo, &PushButton::clicked, this, [this, &tool] { take(tool, true); });
    }
}

/// The picture gets its width and its height one after the other, and the window its size after that.
void SmartQuestionHelpPopUpElement::startWhenLaidOut()
{
    if (!m_isStarted && ctlImage->width() > 0 && ctlImage->height() > 0)
        FrameClock::instance().callLater(this, [this] { start(); });
}

void SmartQuestionHelpPopUpElement::start()
{
    if (!ctlImage || std::exchange(m_isStarted, true))
        return;
    QSizeF size = ctlImage->size();
    if (config().mobile() && size.width() > MAX_MOBILE_WIDTH)
        size *= MAX_MOBILE_WIDTH / size.width();
    const auto offer = [&](Tool &tool, bool isOffered, const QString &picture, double width) {
        if (!isOffered)
            return;
        // The first tool is in the hand from the start, unless the student has taken another one by then.
        const bool isFirst = std::ranges::none_of(m_tools, [](const Tool &other) { return other.data; });
        tool.data = new SmartQuestionToolData(size.toSize(), this);
        connect(tool.data, &SmartQuestionToolData::loadComplete, this, [this, &tool, isFirst] {
            if (isFirst && !m_currentData && ctlImage)
                take(tool, false);
            else if (m_currentData == tool.data && ctlImage)
                ctlImage->show(tool.data->image());
        });
        connect(tool.data, &SmartQuestionToolData::loadFailed, this, [this] { setHasFailed(true); });
        tool.data->initialize(help().defaultPicture(), picture, width);
    };
    offer(m_tools[0], help().hasEraserPicture(), help().eraserPicture(), help().eraserWidth());
    offer(m_tools[1], help().hasMagicWandPicture(), help().magicWandPicture(), help().magicWandWidth());
    offer(m_tools[2], help().hasTorchPicture(), help().torchPicture(), help().torchWidth());
}

void SmartQuestionHelpPopUpElement::take(const Tool &tool, bool undo)
{
    if (!tool.data)
        return;
    setCurrentToolButton(undo ? tool.undo : tool.uncover);
    m_currentData = tool.data;
    m_undo = undo;
    ctlImage->show(m_currentData->image());
}

void SmartQuestionHelpPopUpElement::setCurrentToolButton(IconButton *button)
{
    if (m_currentToolButton == button)
        return;
    if (m_currentToolButton)
        m_currentToolButton->setSelected(false);
    m_currentToolButton = button;
    if (button) {
        button->setSelected(true);
        grpDrawingArea->setCursor(cursorOf(button->iconSource()));
    } else if (grpDrawingArea) {
        grpDrawingArea->unsetCursor();
    }
}

void SmartQuestionHelpPopUpElement::onStroke(const QPointF &position)
{
    // A quick finger is seen only here and there on its way.
    const QPointF last = std::exchange(m_lastPosition, position).value_or(position);
    if (!m_currentData || m_currentData->image().isNull())
        return;
    const double scale = m_currentData->image().width() / ctlImage->width();
    m_currentData->modify(QLineF(last * scale, position * scale), m_undo);
    ctlImage->show(m_currentData->image());
    if (btnFinal)
        btnFinal->setShown(m_currentData->percentage() > help().finalPercent());
}

void SmartQuestionHelpPopUpElement::onFinal()
{
    setCurrentToolButton(nullptr);
    if (!m_currentData)
        return;
    m_currentData->finalize();
    ctlImage->show(m_currentData->image());
    m_isSolved = true;
    if (txtSolution)
        txtSolution->setVisible(true);
    ScreenReader::say(this, help().getText(u"FinalText"_s));
}

#include "moc_SmartQuestionHelpPopUpElement.cpp"
