#pragma once

#include <QDateTime>

#include <functional>

class QObject;

/// Goes on with a date. One in the past needs the student's word, for which the box stays open.
void confirmDate(const QDateTime &date, QObject *box, const std::function<void()> &accept);

/// Explains something about the lessons.
void showLessonInfo(const QString &textKey);
