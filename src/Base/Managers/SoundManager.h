#pragma once

#include <QObject>
#include <QUrl>

#include <memory>
#include <vector>

class ISoundOutput;

/// Plays short sounds, and one that is loaded ahead, such as a question that is read aloud.
class SoundManager : public QObject
{
    Q_OBJECT

public:
    static SoundManager &instance();

    /// Nothing sounds without an output. It belongs to the program.
    void initialize(ISoundOutput *output);

    int currentChannelCount() const { return int(m_channels.size()); }
    /// Plays a sound that ships with the app.
    void playEmbedded(const QUrl &sound);
    /// Starts loading a sound in the place of the last one.
    void prepareUrl(const QUrl &address);
    void playPrepared();
    void stopAllChannels();

signals:
    /// The prepared sound has loaded, or failed to.
    void complete();
    void ioError();
    /// A sound has played to its end.
    void soundComplete();

private:
    SoundManager() = default;
    void play(const QUrl &address);
    void onFinished(int id);

    struct Channel
    {
        int id;
        std::unique_ptr<QObject> sound;
    };

    ISoundOutput *m_output = nullptr;
    QUrl m_preparedAddress;
    std::unique_ptr<QObject> m_preparedSound;
    std::vector<Channel> m_channels;
    int m_lastId = 0;
};
