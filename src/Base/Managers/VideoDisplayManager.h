#pragma once

#include <QObject>

#include <memory>

class IVideoDisplay;

/// Owns the one video display, which all players of the app borrow: one film plays at a time.
class VideoDisplayManager : public QObject
{
    Q_OBJECT

public:
    static VideoDisplayManager &instance();

    /// Takes the display over and loads the plug-in for adaptive streams. Once, when the app starts.
    void initialize(std::unique_ptr<IVideoDisplay> display, const QString &plugin);

    /// Null before initialize().
    IVideoDisplay *videoDisplay() const { return m_videoDisplay.get(); }

signals:
    /// The start can go on: the plug-in has loaded, or the student knows that it has not.
    void complete();

private:
    VideoDisplayManager();
    ~VideoDisplayManager() override;

    std::unique_ptr<IVideoDisplay> m_videoDisplay;
};
