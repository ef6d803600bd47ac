#pragma once

#include <pugixml.hpp>

#include "ISimpleQuestionContainer.h"
#include "TrainerResults.h"
#include "Translations.h"

class IPracticalPackageElement;

/// The practical package that is open. Its elements come one after the other. What the student reaches waits
/// on the device from the first answer on.
class PracticalPackageContainer : public ISimpleQuestionContainer
{
    Q_OBJECT

public:
    using Element = std::shared_ptr<IPracticalPackageElement>;

    using ISimpleQuestionContainer::ISimpleQuestionContainer;

    /// Throws for anything that a package does not have; no package is open then.
    void loadPracticalPackageDataFromXML(const pugi::xml_node &package);
    void cleanup();

    /// NaN while none is open.
    double id() const { return m_id; }
    /// Its title.
    QString text() const;
    /// What the correct elements have brought.
    double points() const;
    /// One that brings points was answered.
    bool isAnswered() const;
    /// All were; false for a package without elements.
    bool isFinished() const;

    const QList<Element> &elementList() const { return m_elementList; }
    /// Null when there is none or the last one is done.
    Element currentElement() const { return m_elementList.value(m_currentIndex); }
    /// Shows the next element. After the last one the student is back at the screen before.
    void nextElement();

    /// Those that the service has not confirmed, of all packages.
    TrainerResults &results() { return m_results; }

    // None of the elements is a question of the catalogue.
    std::shared_ptr<IQuestion> currentQuestion() const override { return nullptr; }
    void setCurrentQuestion(const std::shared_ptr<IQuestion> &) override {}
    double practiceType() const override;
    double reviewMode() const override { return qQNaN(); }
    int indexOf(const IQuestion *) const override { return -1; }

private:
    void saveResult();

    double m_id = qQNaN();
    Translations m_titles;
    QList<Element> m_elementList;
    qsizetype m_currentIndex = 0;
    TrainerResults m_results{UnsentChanges::PACKAGES};
    qint64 m_run = 0;
};
