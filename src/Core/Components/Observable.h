#pragma once

/// A property of a component, which skins and other code can watch:
///
///     OBSERVABLE(bool, showBackground, ShowBackground, true)
///
/// gives showBackground(), setShowBackground() and showBackgroundChanged(). What stands behind the initial
/// value runs at each change, before the signal:
///
///     OBSERVABLE(bool, selected, Selected, false, invalidateSkinState())
///
/// What follows in the class is private.
#define OBSERVABLE(Type, name, Name, initial, ...)                                                           \
private:                                                                                                     \
    Q_PROPERTY(Type name READ name WRITE set##Name NOTIFY name##Changed)                                     \
    Type m_##name = initial;                                                                                 \
                                                                                                             \
public:                                                                                                      \
    Type name() const                                                                                        \
    {                                                                                                        \
        return m_##name;                                                                                     \
    }                                                                                                        \
    void set##Name(Type const &value)                                                                        \
    {                                                                                                        \
        if (m_##name == value)                                                                               \
            return;                                                                                          \
        m_##name = value;                                                                                    \
        __VA_ARGS__;                                                                                         \
        emit name##Changed();                                                                                \
    }                                                                                                        \
    Q_SIGNAL void name##Changed();                                                                           \
                                                                                                             \
private:
