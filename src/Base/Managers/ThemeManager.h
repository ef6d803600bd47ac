#pragma once

#include <QHash>
#include <QObject>
#include <QStringList>

#include <memory>

#include "ThemePackage.h"

struct ThemeEntry;

/// Gives the app its colours and its background picture: those of the theme, of the current product and of
/// the student's choice.
class ThemeManager : public QObject
{
    Q_OBJECT

public:
    static constexpr QLatin1String DEFAULT_BACKGROUND{"bg001"};
    static constexpr QLatin1String DEFAULT_PROFESSIONAL_DRIVER_BACKGROUND{"bg049"};

    static ThemeManager &instance();

    /// To be called for each log-in; initialized() follows, also when there is no theme.
    void initialize();
    /// To be called when the session's data are emptied.
    void reset() { emit backgroundChanged(); }

    // The background pictures by name
    const QStringList &arrBackgrounds() const { return m_backgrounds; }
    QString currentBackground() const;
    void setCurrentBackground(const QString &name);

    // The themes by name
    QString currentTarnwickTheme() const { return m_package->currentTheme(); }
    void setCurrentTarnwickTheme(const QString &name) { m_package->setCurrentTheme(name); }
    const QStringList &availableTarnwickThemes() const { return m_package->availableThemes(); }

    /// A colour or fill of the catalogue as it is now, or of the current area: "currentAreaFill".
    Fill fill(const QString &name) const;
    quint32 color(const QString &name) const { return fill(name).entries.first().color; }
    /// All of the catalogue, for skins: they name the area that they show.
    QHash<QString, Fill> entries() const;
    /// What the names of the current area's entries begin with: "mainArea".
    QString currentArea() const { return m_currentArea; }

    // What stands for a product, by the command that starts it
    static quint32 getProductFontColor(const QString &command);
    static Fill getProductFill(const QString &command);
    static Fill getProductArrowFill(const QString &command);

    /// Writes everything into the debug log, in the form of a theme file.
    void traceTheme() const;

signals:
    void initialized();
    /// Colours and fills may have changed.
    void changed();
    /// The current background or the choice of backgrounds may have changed.
    void backgroundChanged();

private:
    ThemeManager();

    void setPackage(std::unique_ptr<ThemePackage> package);
    void completeInitialization();
    void onAreaChanged();
    void initializeThemePreview(const QString &text);
    void updateThemePreview(const QString &text);
    Fill read(const ThemeEntry &entry) const;

    std::unique_ptr<ThemePackage> m_package;
    QStringList m_backgrounds;
    QString m_currentArea;
    bool m_initialized = false;
};
