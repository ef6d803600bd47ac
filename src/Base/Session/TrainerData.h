#pragma once

class Interactive360VideosContainer;
class LearningAidContainer;
class PerceptionQuestionContainer;
class RoadlensStatusContainer;

/// The part of the session that only the practical trainers and the learning videos need. SessionData makes and empties it.
class TrainerData
{
public:
    TrainerData() = delete;

    static PerceptionQuestionContainer &perceptionQuestions();
    static Interactive360VideosContainer &interactive360Videos();
    static RoadlensStatusContainer &roadlensStatus();
    static LearningAidContainer &learningAids();
};
