#pragma once

#include <QObject>
#include <QPointer>
#include <QStringList>

#include <pugixml.hpp>

#include <optional>

#include "Fill.h"
#include "HttpCall.h"

/// One theme: the colours, fills and other values that its file gives by name. While there is none, or where
/// it is silent, the defaults of whoever asks hold.
class ThemePackage : public QObject
{
    Q_OBJECT

public:
    static constexpr const char *VERSION_PATH = "Version3/";

    /// The account's themes. The school's theme stands first unless it is among them.
    explicit ThemePackage(const QStringList &availableThemes = {}, const QString &drivingSchoolTheme = {});

    const QStringList &availableThemes() const { return m_availableThemes; }

    /// Loads the student's theme, or the first one where the choice is locked or not made yet.
    void loadTheme(bool selectionLocked, const QString &chosenTheme);

    /// The folder of the theme's pictures: all themes share the pictures of one.
    static QString currentTheme() { return QStringLiteral("Hell"); }
    /// Loads the theme of that name unless it is the current one.
    void setCurrentTheme(const QString &name);

    void loadFromXML(pugi::xml_document theme);
    /// Puts the entry in the place of the one with its key; without one nothing changes.
    void updateEntry(const pugi::xml_node &entry);

    quint32 parseColor(const QString &key, quint32 defaultColor) const;
    /// None when there is no such entry, or one of another kind.
    std::optional<Fill> parseFill(const QString &key) const;
    bool parseBoolean(const QString &key, bool defaultFlag) const;
    double parseNumber(const QString &key, double defaultNumber) const;
    /// The address of a picture of the theme.
    QString parseUrl(const QString &key, const QString &defaultUrl) const;

signals:
    /// Loading has ended, whether or not there is a theme now.
    void loaded();

private:
    void load();
    void onFileLoaded(const QByteArray &file);
    QString themeFolder() const;
    pugi::xml_node getEntry(const QString &key) const;

    QStringList m_availableThemes;
    QString m_currentTheme;
    pugi::xml_document m_theme;
    QPointer<HttpCall> m_call;
    int m_themeReloadCount = 0;
};
