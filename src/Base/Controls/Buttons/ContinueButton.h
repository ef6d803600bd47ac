#pragma once

#include "IconButton.h"

/// The button of a screen's second action, with a further icon that points onwards.
class ContinueButton : public IconButton
{
    Q_OBJECT
    Q_PROPERTY(QString continueIconSource READ continueIconSource WRITE setContinueIconSource NOTIFY
                   continueIconSourceChanged)
    QML_ELEMENT

public:
    using IconButton::IconButton;

    QString continueIconSource() const { return m_continueIconSource; }
    void setContinueIconSource(const QString &symbol);

signals:
    void continueIconSourceChanged();

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<SWFSymbol> continueIconMask{this, "continueIconMask"};

private:
    QString m_continueIconSource;
};
