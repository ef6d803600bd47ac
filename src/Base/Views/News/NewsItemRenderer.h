#pragma once

#include "FailsafeImage.h"
#include "ItemRenderer.h"

class NewsItem;

/// An article in the list of news; a tap opens it.
class NewsItemRenderer : public ItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(QString date READ date NOTIFY dataChanged)
    Q_PROPERTY(QString category READ category NOTIFY dataChanged)
    Q_PROPERTY(QString magazine READ magazine NOTIFY dataChanged)
    Q_PROPERTY(QString contentPlainText READ contentPlainText NOTIFY dataChanged)
    OBSERVABLE(bool, isNew, IsNew, false, updateAccessible())
    QML_ELEMENT

public:
    using ItemRenderer::ItemRenderer;

    QString date() const;
    /// "BUS" or "LKW".
    QString category() const;
    /// Empty for an article from elsewhere.
    QString magazine() const;
    QString contentPlainText() const;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;
    void onDataChange() override;
    void onMouseClick() override;
    QString accessibleRemark() const override;

    SkinPart<FailsafeImage> decoImage{this, "decoImage", SkinPartBase::Required};

private:
    std::shared_ptr<NewsItem> newsItem() const;
    void showPicture();
    void showDecoration();
    void updateIsNew();

    QMetaObject::Connection m_itemChange;
    bool m_isDecorated = false;
};
