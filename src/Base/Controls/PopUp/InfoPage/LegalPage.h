#pragma once

#include "InfoPageWithoutHeader.h"

/// A page of the legal notes, named by its tab. The imprint also names the sources of the pictures in what
/// the student has.
class LegalPage : public InfoPageWithoutHeader
{
    Q_OBJECT
    QML_ELEMENT

public:
    // The service's keys of the pages.
    static constexpr QLatin1String IMPRINT{"General.Impressum"};
    static constexpr QLatin1String TERMS{"Programm.AGB2"};
    static constexpr QLatin1String PRIVACY{"Programm.Datenschutz"};

    using InfoPageWithoutHeader::InfoPageWithoutHeader;

protected:
    QString imageReference() const override;
};
