#pragma once

#include <QString>
#include <QVariant>

#include <functional>

/// Plays films with the device's own player, where the device has an extension for it ("NatvieVideo" in its
/// identifier). Without one, nothing is supported.
class NativeVideo
{
public:
    /// Calls a function of the extension by its name.
    using Extension = std::function<QVariant(const QString &function, const QVariantList &arguments)>;
    using Callback = std::function<void(const QString &level)>;

    explicit NativeVideo(Extension extension = {});

    bool isSupported() const;
    /// -1 without the extension.
    int androidAPILevel() const;

    /// True when the film plays. The callback runs once, at its end, unless another film begins before.
    bool playVideo(const QString &path, bool showControls, bool showCloseButton, bool isTablet,
                   Callback callback);

    /// Takes the status events of the extension.
    void onStatus(const QString &code, const QString &level);

private:
    Extension m_extension;
    Callback m_callback;
};
