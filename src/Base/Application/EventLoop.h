#pragma once

#include <QGuiApplication>

/// The program's event loop. An error that nobody has caught is logged, and the app goes on.
class EventLoop : public QGuiApplication
{
public:
    using QGuiApplication::QGuiApplication;

    bool notify(QObject *receiver, QEvent *event) override;
};
