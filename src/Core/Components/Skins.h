#pragma once

#include <QHash>
#include <QJSValue>
#include <QObject>
#include <QSet>
#include <QUrl>
#include <QVariantMap>

class QQmlComponent;
class QQmlEngine;
class QQuickItem;
class Skin;
class SkinnedComponent;

/// What is known of one skin file: its compiled form and its states.
struct SkinType
{
    QUrl address;
    QQmlComponent *component = nullptr;
    /// The component is at work on a skin.
    bool isBusy = false;
    /// The value of `skin.on` in each state: every state and group with true or false.
    QHash<QString, QJSValue> states;
};

/// Knows which skin each component class wears, and makes the skins.
///
/// Classes and skins go by name. A skin's name is that of its file; where two modules have a file of that
/// name, the module stands before it ("Scrollers/VScrollBarSkin"). A whole address will do as well.
class Skins
{
public:
    Skins() = delete;

    /// The engine that makes all skins from now on.
    static void setEngine(QQmlEngine *engine);
    static QQmlEngine &engine();

    /// Binds a skin to a component class and to all classes below it that have none of their own. The last
    /// binding of a class wins.
    static void updateSkinClass(const QString &component, const QString &skin);
    /// Binds each class to the skin of its own name that stands beside it, or draws a general component: a
    /// layout then binds only what differs.
    static void wearOwnNames();

    /// The skin that components of the class wear; empty when neither it nor a base class is bound.
    static QString skinClass(const QMetaObject *component);
    static const QHash<QString, QString> &skinClasses();

    /// Where the skin's file stands; empty when there is none of that name.
    static QUrl address(const QString &skin);

    /// Makes a new item of a component class by the name that the class has in QML. Null, with a warning,
    /// when there is no such class.
    static QQuickItem *createItem(const QString &component, const QVariantMap &properties = {});
    static bool hasItemClass(const QString &component);

    /// Reads all bound skins in the background, those of these components first. Screens that nobody has
    /// opened yet then open as quickly as the others.
    static void readAhead(const QStringList &components);

private:
    friend class SkinnedComponent;

    /// Makes a skin whose bindings have not run yet. The host sets it up and then calls complete().
    static Skin *begin(const QString &name, SkinnedComponent *host);
    static void complete(Skin *skin);
};
