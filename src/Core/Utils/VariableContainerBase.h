#pragma once

#include <QDateTime>
#include <QHash>
#include <QString>

#include "DelayedActionCollector.h"

#include <type_traits>

/// Base of the key-value containers (configuration, settings, features): sets a typed field by its key.
/// A container declares each key as a Key member, which registers itself:
///
///     Key<bool> mobile{this, "mobile", false};
class VariableContainerBase : public DelayedActionCollector
{
    Q_OBJECT

public:
    using DelayedActionCollector::DelayedActionCollector;

    /// Sets the field whose name equals the key, ignoring case. False when there is none.
    bool set(const QString &key, const QString &value);

    /// Gives every key its default again.
    void resetKeys();

    class KeyBase
    {
    public:
        KeyBase(VariableContainerBase *container, const char *name);
        virtual ~KeyBase() = default;
        KeyBase(const KeyBase &) = delete;
        KeyBase &operator=(const KeyBase &) = delete;

        QString name() const { return QString::fromLatin1(m_name); }
        virtual void setText(const QString &text) = 0;
        virtual void reset() = 0;

    private:
        const char *m_name;
    };

    /// One key with its value and default. Anybody reads it like a plain field or like a getter; only its
    /// container assigns to it, so that no change goes unnoticed.
    template <typename T>
    class Key : public KeyBase
    {
        friend class VariableContainerBase;

    public:
        Key(VariableContainerBase *container, const char *name, T initial = T())
            : KeyBase(container, name), m_initial(initial), m_value(initial)
        {
        }

        operator const T &() const { return m_value; }
        const T &operator()() const { return m_value; }
        const T *operator->() const { return &m_value; }

        void setText(const QString &text) override { m_value = VariableContainerBase::convert<T>(text); }
        void reset() override { m_value = m_initial; }

    private:
        T m_initial;
        T m_value;
    };

    /// A number that others convert, add to dates or count up to: what is beyond the limit, on either side,
    /// becomes the limit.
    class Count : public Key<double>
    {
    public:
        Count(VariableContainerBase *container, const char *name, double initial = 0,
              double limit = 1'000'000'000)
            : Key(container, name, initial), m_limit(limit)
        {
        }

        void setText(const QString &text) override;

    private:
        double m_limit;
    };

protected:
    /// Gives the key a value; false when it has that value already.
    template <typename T>
    static bool assign(Key<T> &key, const std::type_identity_t<T> &value)
    {
        if (key.m_value == value)
            return false;
        key.m_value = value;
        return true;
    }

private:
    template <typename T>
    static T convert(const QString &text);

    QHash<QString, KeyBase *> m_keys;
};

/// Every text but "false" is true, "0" and the empty one included.
template <>
bool VariableContainerBase::convert<bool>(const QString &text);
/// Empty is 0, what is no number is NaN.
template <>
double VariableContainerBase::convert<double>(const QString &text);
template <>
QString VariableContainerBase::convert<QString>(const QString &text);
template <>
QDateTime VariableContainerBase::convert<QDateTime>(const QString &text);
