#pragma once

#include "NotificationBar.h"

/// Tells why a log-in did not work. Its button opens an explanation, where there is one.
class ValidationNotificationBar : public NotificationBar
{
    Q_OBJECT
    /// The key of the explanation; null when there is none.
    Q_PROPERTY(QString infoButtonString READ infoButtonString WRITE setInfoButtonString NOTIFY
                   infoButtonStringChanged)
    QML_ELEMENT

public:
    using NotificationBar::NotificationBar;

    QString infoButtonString() const { return m_infoButtonString; }
    void setInfoButtonString(const QString &key);

signals:
    void infoButtonStringChanged();

protected:
    QString currentSkinState() const override;
    void doAction() override;

private:
    QString m_infoButtonString;
};
