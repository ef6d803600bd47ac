#pragma once

#include <QStringList>

#include <pugixml.hpp>

#include "ConfigVariableContainer.h"

/// The start-up configuration: addresses, edition, platform and log switches, and the markers of the last
/// log-in, which lead developers to other services.
class ConfigContainer : public ConfigVariableContainer
{
    Q_OBJECT

public:
    /// The folder of the program's own pictures and themes in the paths of the picture cache.
    static constexpr const char *PROGRAM_VERSION_PATH = "ProgramV3";

    using ConfigVariableContainer::ConfigVariableContainer;

    /// Reads the root element of "config.xml".
    void loadFromXML(const pugi::xml_node &config);
    /// Reads the options with which the app was started: names and values.
    void loadFromApplicationParameters(const QList<std::pair<QString, QString>> &parameters);

    /// The app shows questions to a class, led by a page around it.
    bool isPresentation() const { return !syncPresentationSystemMode().isNull(); }

    // The edition, as the application key tells it: at most one of them, none for the base edition.
    bool tarnwickMR() const;
    bool gearling() const;
    bool corvelAskgrid() const;

    /// Takes the markers off a user name as it was typed and records them.
    QString checkPrefix(const QString &userName);
    /// The same, without a record.
    static QString withoutPrefix(const QString &userName);
    void setPrefix(const QString &first, const QString &second);
    QString loginPrefix() const { return m_loginPrefix; }
    QString secondPrefix() const { return m_secondPrefix; }
    QString loginUsername() const { return m_loginUserName; }

    // The services, by the first marker and the edition; null where there is none.
    QString httpServiceUrl() const;
    QString httpEvalServiceUrl() const;
    QString httpVotingServiceUrl() const;
    /// "{0}" stands for the video's id.
    QString httpVimeoApiUrl() const;

    // The pages of the edition's maker, unless the configuration names others
    QString linkTarnwick() const { return page(m_linkTarnwick, {}); }
    QString linkRegistration() const { return page(m_linkRegistration, QStringLiteral("/registration")); }
    QString linkMyProfile() const { return page(m_linkMyProfile, QStringLiteral("/profile")); }
    QString linkPasswordLost() const { return page(m_linkPasswordLost, QStringLiteral("/password")); }
    QString linkFAQ() const { return page(m_linkFAQ, QStringLiteral("/faq")); }
    QString linkSupport() const { return page(m_linkSupport, QStringLiteral("/contact")); }

    bool traceLoggerEnabled() const;
    bool debugLogEnabled() const;
    bool messageBoxLoggerEnabled() const;

    bool rfMode() const;
    void setRfMode(bool value);
    void setAnswerShuffle(bool value);
    void setStartWithRegister(bool value);
    bool betaFeatures() const;
    bool themeLoadingEnabled() const { return false; }
    /// Empty where the edition has no e-books.
    QStringList ebookLanguages() const;

private:
    /// The number of known keys.
    qsizetype load(const QList<std::pair<QString, QString>> &parameters);
    void setUpLogging() const;
    QString page(const QString &configured, const QString &path) const;

    QString m_loginPrefix;
    QString m_secondPrefix;
    QString m_loginUserName;
};
