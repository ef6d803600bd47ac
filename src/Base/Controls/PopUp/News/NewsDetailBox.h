#pragma once

#include "FailsafeImage.h"
#include "RichText.h"
#include "SkinnablePopUpElement.h"

class NewsItem;

/// An article of the news for professional drivers, over the whole screen. Tab leads to its text.
class NewsDetailBox : public SkinnablePopUpElement
{
    Q_OBJECT
    /// The magazine of the article; empty for one from elsewhere.
    Q_PROPERTY(QString newsSource READ newsSource CONSTANT)
    QML_ELEMENT

public:
    explicit NewsDetailBox(const std::shared_ptr<NewsItem> &item = {});

    QString newsSource() const;
    /// A link in the article or below it.
    Q_INVOKABLE void openAddress(const QString &address);

    QString icon() const override { return QStringLiteral("iconEbook"); }
    QString spokenTitle() const override;
    bool showCloseButton() const override { return true; }
    double popUpLeft() const override { return 0; }
    double popUpRight() const override { return 0; }
    double popUpTop() const override { return 0; }
    double popUpBottom() const override { return 0; }
    Qt::ScrollBarPolicy verticalScrollPolicy() const override { return Qt::ScrollBarAlwaysOff; }

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    QAccessible::Role accessibleRole() const override
    {
        return m_item ? QAccessible::Paragraph : QAccessible::NoRole;
    }
    QString accessibleText() const override;

    SkinPart<QQuickItem> newsDetailDateLabel{this, "newsDetailDateLabel", SkinPartBase::Required};
    SkinPart<QQuickItem> newsDetailTitleLabel{this, "newsDetailTitleLabel", SkinPartBase::Required};
    SkinPart<QQuickItem> authorNewsLabel{this, "authorNewsLabel", SkinPartBase::Required};
    SkinPart<QQuickItem> dpaNewsLabel{this, "dpaNewsLabel", SkinPartBase::Required};
    SkinPart<QQuickItem> adNewsLabel{this, "adNewsLabel", SkinPartBase::Required};
    SkinPart<RichText> newsDetailContentLabel{this, "newsDetailContentLabel", SkinPartBase::Required};
    /// Stands in the article.
    SkinPart<FailsafeImage> newsImage{this, "newsImage", SkinPartBase::Required};
    SkinPart<RichText> newsDetailFooterLabel{this, "newsDetailFooterLabel"};

private:
    std::shared_ptr<NewsItem> m_item;
};
