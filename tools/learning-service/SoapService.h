#pragma once

#include <QByteArray>
#include <QList>
#include <QString>

#include <pugixml.hpp>

#include <utility>

/// What the school's further services have in common on the wire: each operation takes one argument, the
/// record `request`, and its result is a record too.
class SoapService
{
public:
    struct Operation
    {
        QString name;
        /// Those of its request, in their order.
        QStringList fields;
    };
    /// The records of a field that holds a list of them.
    struct Entry
    {
        QString field;
        QString name;
        QStringList fields;
    };

    SoapService(const QString &nameSpace, const QList<Operation> &operations,
                const QList<Entry> &entries = {})
        : m_namespace(nameSpace), m_operations(operations), m_entries(entries)
    {
    }

    /// For a service at this address.
    QByteArray description(const QString &address) const;

    /// The request of a call, while the envelope lives; null when it is another call.
    static pugi::xml_node request(const pugi::xml_document &envelope, QByteArrayView operation);
    /// Answers a call. A null field is left out.
    QByteArray answer(const QString &operation, const QList<std::pair<QString, QString>> &fields) const;

private:
    QString describe(const QString &field) const;

    QString m_namespace;
    QList<Operation> m_operations;
    QList<Entry> m_entries;
};
