#pragma once

#include <QByteArray>

#include <chrono>
#include <functional>

class QObject;

/// Looks what happens when a picture from outside is shown, on a thread of its own: a few bytes can take
/// hours or end the app.
class PictureCheck
{
public:
    /// Whatever takes longer is given up.
    static inline std::chrono::milliseconds timeLimit{5000};

    /// Hands over, later, what shows the same and keeps nobody waiting; null when there is no such picture.
    /// The call never comes when the context is gone.
    static void start(const QByteArray &picture, QObject *context,
                      const std::function<void(const QByteArray &harmless)> &use);
};
