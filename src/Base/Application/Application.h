#pragma once

#include "AirImageCache.h"
#include "AirMediaCache.h"
#include "Courses.h"
#include "Films.h"
#include "KeepAwake.h"
#include "Keychain.h"
#include "SchoolDocuments.h"
#include "SoundOutput.h"
#include "VarnApplication.h"
#include "WayOut.h"

#include <QPointer>
#include <QQmlEngine>
#include <QQuickWindow>

class ILayout;
class IStringTableCache;
class PopUpStack;
class Preloader;
class Request;
class ScreenServices;

/// The running program: makes what all screens stand on, chooses their layout, and leads from the icon to the
/// first screen. The configuration has been read before.
class Application : public VarnApplication
{
    Q_OBJECT

public:
    Application();
    ~Application() override;

    /// Throws std::logic_error while there is none.
    static Application &instance();

    /// Opens the window with the splash, and all that follows behind it. The keychain is the system's unless
    /// there is another.
    void startup(IKeychain *keychain = nullptr);

    // What the screens ask of it beside other screens
    WayOut &wayOut() { return m_wayOut; }
    Films &films() { return m_films; }
    Courses &courses() { return m_courses; }
    SchoolDocuments &schoolDocuments() { return m_schoolDocuments; }

    QQuickWindow &window() { return m_window; }
    /// Null until the start has chosen one.
    const ILayout *currentLayout() const { return m_currentLayout.get(); }
    /// Null before the start and once it has closed.
    Preloader *preloader() const;

    double scaleFactor() const override;
    void showErrorMessage(const QString &message) override;
    QList<std::pair<QString, QString>> deviceInformation() const override;

protected:
    // What the platform and the edition choose
    virtual std::unique_ptr<IStringTableCache> defaultStringTableCache() const = 0;
    /// The texts that the edition has of its own; null without any.
    virtual std::unique_ptr<IStringTableCache> overrideStringTableCache() const = 0;
    virtual std::unique_ptr<ILayout> createLayout() = 0;
    /// However the device is held.
    virtual bool staysInLandscape() const = 0;

private:
    void unlockKeychain();
    void openWindow();
    void initializeServices();
    void showSplash();
    void continueStartup();
    void fitIntoWindow();
    void onActivate();
    static void onReloadedCommonData(const QString &lastDataFileStamp);

    WayOut m_wayOut;
    Films m_films;
    Courses m_courses;
    SchoolDocuments m_schoolDocuments;
    QQmlEngine m_engine;
    QQuickWindow m_window;
    std::unique_ptr<IStringTableCache> m_texts;
    std::unique_ptr<IStringTableCache> m_editionTexts;
    AirImageCache m_images;
    AirMediaCache m_media;
    SoundOutput m_sound;
    std::optional<KeepAwake> m_keepAwake;
    Keychain m_systemKeychain;
    ClosedKeychain m_closedKeychain;
    IKeychain *m_keychain = nullptr;
    std::unique_ptr<ILayout> m_currentLayout;
    std::unique_ptr<QQuickItem> m_viewer;
    std::unique_ptr<PopUpStack> m_popUps;
    std::unique_ptr<ScreenServices> m_services;
    QPointer<Preloader> m_preloader;
    /// Under way since the app came back to the front.
    QPointer<Request> m_reload;
};
