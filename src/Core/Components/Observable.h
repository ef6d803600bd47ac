#pragma once

/// A plain property of a component, which skins and other code can watch:
///
///     OBSERVABLE(bool, showBackground, ShowBackground, true)
///
/// gives showBackground(), setShowBackground() and showBackgroundChanged(). What follows it is private.
#define OBSERVABLE(Type, name, Name, initial)                                                                \
private:                                                                                                     \
    Q_PROPERTY(Type name READ name WRITE set##Name NOTIFY name##Changed)                                     \
    Type m_##name = initial;                                                                                 \
                                                                                                             \
public:                                                                                                      \
    const Type &name() const                                                                                 \
    {                                                                                                        \
        return m_##name;                                                                                     \
    }                                                                                                        \
    void set##Name(const Type &value)                                                                        \
    {                                                                                                        \
        if (m_##name == value)                                                                               \
            return;                                                                                          \
        m_##name = value;                                                                                    \
        emit name##Changed();                                                                                \
    }                                                                                                        \
    Q_SIGNAL void name##Changed();                                                                           \
                                                                                                             \
private:
