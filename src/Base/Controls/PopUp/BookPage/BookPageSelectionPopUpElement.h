#pragma once

#include "AlertPopUpElement.h"
#include "DataGroup.h"

/// Lets the student choose one of the textbook's pages that explain a question. It stays open below the page.
class BookPageSelectionPopUpElement : public AlertPopUpElement
{
    Q_OBJECT
    /// Each page is named by its key: the book's, a blank and the number.
    Q_PROPERTY(QStringList bookPages MEMBER m_bookPages)
    QML_ELEMENT

public:
    explicit BookPageSelectionPopUpElement(const QStringList &bookPages = {}) : m_bookPages(bookPages) {}

    /// The kind of picture that the previews are now, as the image cache knows it.
    static QString previewType();

    QString spokenTitle() const override;
    bool showCloseButton() const override { return true; }
    bool close() override;

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<DataGroup> bookPageGroup{this, "bookPageGroup", SkinPartBase::Required};

private:
    QStringList m_bookPages;
};
