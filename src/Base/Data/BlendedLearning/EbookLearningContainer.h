#pragma once

#include "BlendedLearningContainer.h"

/// The chapters of the e-book in each of its languages, and which of them the student has completed.
class EbookLearningContainer : public BlendedLearningContainer
{
    Q_OBJECT

public:
    using BlendedLearningContainer::BlendedLearningContainer;

    /// Keeps the languages that this edition has e-books in. Each day of the training opens two more chapters.
    void loadFromXml(const pugi::xml_node &element) override;
    void cleanup() override;
    bool isLoaded() const override { return !m_chapters.isEmpty(); }

    /// In their order, by language key.
    const QHash<QString, QList<Course>> &EbookCourse() const { return m_chapters; }

private:
    QHash<QString, QList<Course>> m_chapters;
};
