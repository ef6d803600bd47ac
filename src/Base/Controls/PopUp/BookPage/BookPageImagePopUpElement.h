#pragma once

#include "MultitouchImage.h"
#include "SkinnablePopUpElement.h"

/// A page of the textbook over the whole screen, to zoom and drag. A swipe turns to the next one or back, and
/// from the last to the first.
class BookPageImagePopUpElement : public SkinnablePopUpElement
{
    Q_OBJECT
    Q_PROPERTY(QStringList bookPages MEMBER m_bookPages)
    /// The page could not be loaded.
    OBSERVABLE(bool, hasFailed, HasFailed, false)
    QML_ELEMENT

public:
    explicit BookPageImagePopUpElement(const QStringList &bookPages = {}, int index = 0)
        : m_bookPages(bookPages), m_index(index)
    {
    }

    /// The page itself is a picture: its book, its number and its chapter tell what it is about.
    static QString spokenPage(const QString &key);

    QString icon() const override { return QStringLiteral("iconBook"); }
    /// The key of the page.
    QString title() const override { return m_bookPages.value(m_index); }
    QString spokenTitle() const override { return spokenPage(title()); }
    /// A host that presents a single page also takes it away.
    bool showCloseButton() const override;
    double popUpLeft() const override { return 0; }
    double popUpRight() const override { return 0; }
    double popUpTop() const override { return 0; }
    double popUpBottom() const override { return 0; }
    Qt::ScrollBarPolicy verticalScrollPolicy() const override { return Qt::ScrollBarAlwaysOff; }
    bool isFullscreen() const override { return true; }
    bool isStageElement() const override;
    bool close() override;
    void setPopUp(DynamicTitleWindow *popUp) override;

protected:
    bool eventFilter(QObject *window, QEvent *event) override;
    void partAdded(const SkinPartBase &part) override;
    void leaveScreen() override;

    SkinPart<MultitouchImage> imgBookPage{this, "imgBookPage", SkinPartBase::Required};

private:
    void turn(int pages);
    void showPage();

    QStringList m_bookPages;
    int m_index;
};
