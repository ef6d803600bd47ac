#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

#include "Observable.h"

/// A column of a data grid.
class DataGridColumn : public QObject
{
    Q_OBJECT
    /// What of a record the column shows.
    OBSERVABLE(QString, dataField, DataField, {}, emit changed())
    OBSERVABLE(QString, headerText, HeaderText, {}, emit changed())
    /// Columns without a width share what the others leave.
    OBSERVABLE(double, width, Width, 0, emit changed())
    OBSERVABLE(bool, shown, Shown, true, emit changed())
    QML_ELEMENT

public:
    using QObject::QObject;

signals:
    void changed();
};
