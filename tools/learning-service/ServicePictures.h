#pragma once

#include <QByteArray>
#include <QHash>
#include <QString>
#include <QStringList>

/// The pictures that the service sends, drawn from their SVG sources when they are first asked for.
class ServicePictures
{
public:
    explicit ServicePictures(const QString &assetsFolder);

    /// The picture file at a path below the service's address; null when there is none.
    QByteArray picture(const QString &path);

    /// Draws many at once, on all processors.
    void prepare(const QStringList &paths);

private:
    QByteArray draw(const QString &path) const;

    QString m_assetsFolder;
    QHash<QString, QByteArray> m_drawn;
};
