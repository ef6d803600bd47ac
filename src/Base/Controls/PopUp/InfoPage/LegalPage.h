#pragma once

#include "InfoPage.h"

/// A page of the legal notes. The imprint also names the sources of the pictures in what the student has.
class LegalPage : public InfoPage
{
    Q_OBJECT
    QML_ELEMENT

public:
    using InfoPage::InfoPage;

protected:
    QString imageReference() const override;
};
