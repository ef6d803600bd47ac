#pragma once

#include "StatusData.h"

#include <QString>

class QObject;

/// What a tap on a tile does, and the ways that lead there from elsewhere as well.
class TileCommands
{
public:
    /// Carries out a command, a COMMAND_ value of Enum. What it has to ask is dropped with the tile.
    static void start(const QString &command, QObject *tile);

    /// The address behind the logo: that of the school, else of the product.
    static QString drivingSchoolPage();

    /// Offers the exam that the school asks for. False when none is due, and in this edition, which has no
    /// such offer: nothing may wait for it.
    static bool startForcedExam();
    /// The same where the school lets the student do nothing else before.
    static bool startEnforcedExam();

    /// One of the practical trainers is open to the account.
    static bool isAnyPraxisTrainingAvailable();
    /// Enters the first of them.
    static void startPraxisTraining(ScreenOptions options = {});
    /// Starts the driving-video trainer; who does not know it yet is told first what it is.
    static void startRoadlens();
};
