#pragma once

#include <QObject>
#include <QString>

/// A licence class as the screens offer it for choice.
struct LicenseClassInfo
{
    Q_GADGET
    Q_PROPERTY(QString licenseClassSymbol MEMBER licenseClassSymbol CONSTANT)
    Q_PROPERTY(QString licenseClass MEMBER licenseClass CONSTANT)
    Q_PROPERTY(QString label MEMBER label CONSTANT)
    Q_PROPERTY(QString label2 MEMBER label2 CONSTANT)
    Q_PROPERTY(bool heavy MEMBER heavy CONSTANT)
    Q_PROPERTY(double iconScale MEMBER iconScale CONSTANT)

public:
    /// The name of the class's picture.
    QString licenseClassSymbol;
    QString licenseClass;
    QString label;
    /// Null when the class has one label only.
    QString label2;
    bool heavy = false;
    double iconScale = 1;
};
