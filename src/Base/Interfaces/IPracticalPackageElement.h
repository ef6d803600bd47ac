#pragma once

#include <QString>

/// One part of a practical package: a film, a question, a picture.
class IPracticalPackageElement
{
public:
    virtual ~IPracticalPackageElement() = default;

    virtual double id() const = 0;
    /// One of the PACKAGE_ELEMENT_ values.
    virtual QString elementType() const = 0;
    /// Whether it was answered, and how, is not shown.
    virtual bool hideStatus() const = 0;
    virtual double points() const = 0;
    virtual bool answered() const = 0;
    virtual bool correct() const = 0;
    /// Its picture may be enlarged.
    virtual bool allowZoom() const = 0;
};
