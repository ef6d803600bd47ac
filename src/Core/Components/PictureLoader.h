#pragma once

#include <QObject>
#include <QVariant>

#include "Picture.h"

/// Loads the picture of an element and tries a failed load up to three times more.
class PictureLoader : public QObject
{
    Q_OBJECT

public:
    using QObject::QObject;

    const QVariant &source() const { return m_source; }
    /// The name of a symbol, a file or the bytes of a picture; it is loaded at once. Only another text gets
    /// new attempts.
    void setSource(const QVariant &source);
    const Picture &picture() const { return m_picture; }

signals:
    /// There is another picture, or none.
    void changed();
    void failed(const QString &error);

private:
    void load();

    QVariant m_source;
    QString m_lastText;
    int m_reloadCount = 0;
    Picture m_picture;
};
