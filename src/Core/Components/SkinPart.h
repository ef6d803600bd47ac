#pragma once

#include <QObject>
#include <QPointer>

class SkinnedComponent;

/// What a component asks of its skins: a named element that it fills, listens to or switches.
class SkinPartBase
{
public:
    enum Need { Optional, Required };

    SkinPartBase(const SkinPartBase &) = delete;
    SkinPartBase &operator=(const SkinPartBase &) = delete;

    const char *name() const { return m_name; }
    bool isRequired() const { return m_need == Required; }

    /// True for the same part of the same component, whatever element stands there.
    bool operator==(const SkinPartBase &other) const { return this == &other; }

protected:
    SkinPartBase(SkinnedComponent *host, const char *name, Need need, const QMetaObject &type);

    QPointer<QObject> m_object;

private:
    friend class SkinnedComponent;

    const char *m_name;
    const QMetaObject &m_type;
    Need m_need;
};

/// A typed part; a component declares each as a member, which registers itself:
///
///     SkinPart<SWFSymbol> iconMask{this, "iconMask"};
///
/// It is null while the component has no skin, or a skin without that part.
template <typename T>
class SkinPart : public SkinPartBase
{
public:
    SkinPart(SkinnedComponent *host, const char *name, Need need = Optional)
        : SkinPartBase(host, name, need, T::staticMetaObject)
    {
    }

    operator T *() const { return static_cast<T *>(m_object.data()); }
    T *operator->() const { return static_cast<T *>(m_object.data()); }
};
