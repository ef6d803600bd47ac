#pragma once

#include <QList>
#include <QString>

#include <functional>
#include <memory>

class IImageElement;

/// What a menu of practical exercises shows of one.
struct Exercise
{
    QString key;
    QString title;
    QString info;
    /// All was reached.
    bool isComplete = false;
    /// The first one that the student does not know yet.
    bool isNext = false;
    std::function<void(IImageElement *image)> showPicture;
};

/// Exercises under one heading.
struct ExerciseGroup
{
    QString title;
    QString info;
    QList<std::shared_ptr<Exercise>> exercises;
};
