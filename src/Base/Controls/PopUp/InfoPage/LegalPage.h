#pragma once

#include "InfoPage.h"

/// A page of the legal notes. The imprint also names the sources of the pictures in what the student has.
class LegalPage : public InfoPage
{
    Q_OBJECT
    QML_ELEMENT

public:
    // The service's keys of the pages.
    static constexpr QLatin1String IMPRINT{"General.Impressum"};
    static constexpr QLatin1String TERMS{"Programm.AGB2"};
    static constexpr QLatin1String PRIVACY{"Programm.Datenschutz"};

    using InfoPage::InfoPage;

protected:
    QString imageReference() const override;
};
