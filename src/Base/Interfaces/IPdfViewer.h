#pragma once

class DocumentUrlResponse;

/// The platform's way to show a PDF document of the driving school.
class IPdfViewer
{
public:
    virtual ~IPdfViewer() = default;

    virtual void open(const DocumentUrlResponse &document) = 0;
};
