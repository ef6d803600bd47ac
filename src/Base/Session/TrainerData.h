#pragma once

class Interactive360VideosContainer;
class PerceptionQuestionContainer;
class RoadlensStatusContainer;

/// The part of the session that only the practical trainers need. SessionData makes and empties it.
class TrainerData
{
public:
    TrainerData() = delete;

    static PerceptionQuestionContainer &perceptionQuestions();
    static Interactive360VideosContainer &interactive360Videos();
    static RoadlensStatusContainer &roadlensStatus();
};
