#pragma once

#include "IVideoDisplay.h"

#include <QPointer>

/// A display whose film does what a test wants.
class TestVideoDisplay : public IVideoDisplay
{
public:
    void setBufferTime(double) override {}
    void setAutoRewind(bool) override {}
    void loadPlugin(const QString &, std::function<void(bool)> done) override { done(canLoadPlugin); }
    QObject *output() const override { return item; }
    void setOutput(QObject *output) override { item = output; }
    void setSource(const QUrl &source) override
    {
        address = source;
        time = 0;
        enter(source.isEmpty() ? State::Uninitialized : State::Loading);
    }
    QUrl source() const override { return address; }
    State state() const override { return current; }
    bool isPlaying() const override { return current == State::Playing || current == State::Buffering; }
    void play() override { enter(State::Playing); }
    void pause() override { enter(State::Paused); }
    void seek(double seconds) override { time = seconds; }
    double position() const override { return time; }
    double duration() const override { return length; }
    QSizeF videoSize() const override { return {800, 450}; }
    double bufferLength() const override { return 2; }
    void setVolume(double value) override { volume = value; }

    void enter(State state)
    {
        current = state;
        emit stateChanged();
    }

    bool canLoadPlugin = true;
    QPointer<QObject> item;
    QUrl address;
    State current = State::Uninitialized;
    double time = 0;
    double length = 60.9;
    double volume = 1;
};
