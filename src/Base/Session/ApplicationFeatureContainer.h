#pragma once

#include <QStringList>

#include <pugixml.hpp>

#include "ApplicationFeatureVariableContainer.h"

/// The functions that the account may use. Screens ask it again whenever they are built: it announces
/// nothing.
class ApplicationFeatureContainer : public ApplicationFeatureVariableContainer
{
    Q_OBJECT

public:
    using ApplicationFeatureVariableContainer::ApplicationFeatureVariableContainer;

    /// Reads an "ApplicationFeatureList" over the features known so far.
    void loadFromXML(const pugi::xml_node &features);
    void cleanup();
    bool isLoaded() const { return m_isLoaded; }

    // Either the main menu or the basic version offers these.
    bool topicQuestionnaires() const
    {
        return m_mainMenuTopicQuestionnaires || m_basicVersionTopicQuestionnaires;
    }
    bool practiceQuestionnaires() const
    {
        return m_mainMenuPracticeQuestionnaires || m_basicVersionPracticeQuestionnaires;
    }
    bool examSimulation() const { return m_mainMenuTestSimulation || m_basicVersionTestSimulation; }
    bool flashCards() const { return m_mainMenuFlashCards || m_basicVersionFlashCards; }

    /// The account is led along the learning path. Those of other types have no way to it.
    bool hasLearnPath() const;

    // These follow the current product.
    bool difficultQuestions() const;
    double changedQuestions() const;
    bool questionLearningAidLevel1() const;
    bool questionLearningAidLevel2() const;
    bool questionLearningAidLevel3() const;
    bool isEbookEnabled() const;

    bool setting() const;
    bool interactivePracticalPackages() const;
    bool hasInteractiveFeature() const;
    QStringList availableThemesV3() const;
    QStringList availableBackgroundsV3() const;
    /// The keys of the account's courses; empty when there are none.
    QStringList blendedlearningLicenseKeys() const { return m_blendedLearningLicenseKeys; }

private:
    bool m_isLoaded = false;
    QStringList m_blendedLearningLicenseKeys;
};
