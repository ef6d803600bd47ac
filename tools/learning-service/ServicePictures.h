#pragma once

#include <QByteArray>
#include <QHash>
#include <QString>

/// The pictures that the service sends, drawn from their SVG sources when they are first asked for.
class ServicePictures
{
public:
    /// Where the pictures of questions are.
    static constexpr QLatin1String QuestionFolder{"images/824x618/"};

    explicit ServicePictures(const QString &assetsFolder);

    /// The picture file at a path below the service's address; null when there is none.
    QByteArray picture(const QString &path);

private:
    QByteArray draw(const QString &path) const;

    QString m_assetsFolder;
    /// For every service of the program: tests start one after the other.
    static inline QHash<QString, QByteArray> s_drawn;
};
