#pragma once

#include <QObject>
#include <QSizeF>
#include <QUrl>

#include <functional>

/// The surface on which films play, with the media framework behind it. Times are in seconds.
class IVideoDisplay : public QObject
{
    Q_OBJECT

public:
    enum class State { Uninitialized, Loading, Ready, Buffering, Playing, Paused, Ended, PlaybackError };

    virtual void setBufferTime(double seconds) = 0;
    /// Whether a film goes back to its first picture at its end.
    virtual void setAutoRewind(bool rewind) = 0;

    /// Adds a kind of streams to the media framework; the answer may come at once.
    virtual void loadPlugin(const QString &plugin, std::function<void(bool success)> done) = 0;

    /// The item that shows the pictures. Another one takes a film over as it runs.
    virtual QObject *output() const = 0;
    virtual void setOutput(QObject *output) = 0;

    /// Loads what is at the address, from its start. An empty address ends the last film.
    virtual void setSource(const QUrl &address) = 0;
    virtual QUrl source() const = 0;
    virtual State state() const = 0;
    /// Also while a film that plays has to wait for more of it to load.
    virtual bool isPlaying() const = 0;
    virtual void play() = 0;
    virtual void pause() = 0;
    /// Nothing happens where the medium does not allow it.
    virtual void seek(double seconds) = 0;
    virtual double position() const = 0;
    /// NaN until it is known.
    virtual double duration() const = 0;
    /// The natural size of the pictures; empty until it is known.
    virtual QSizeF videoSize() const = 0;
    /// How much is loaded beyond the position.
    virtual double bufferLength() const = 0;
    /// From 0 to 1.
    virtual void setVolume(double volume) = 0;

signals:
    void stateChanged();
};
