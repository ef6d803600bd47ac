#pragma once

#include <QHash>
#include <QList>
#include <QMap>
#include <QString>

#include <pugixml.hpp>

#include <map>

#include "Enum.h"
#include "ExamModelContainer.h"
#include "QuestionMaterial.h"

/// What the school teaches and how it is set up: questions, texts, topics, exams, learning path, settings.
class ServiceCatalogue : public QuestionMaterial
{
public:
    /// What a flash card tells about its question, whoever learns it.
    enum Flag {
        Animation = 2,
        RoadSign = 4,
        Numeric = 8,
        Variants = 16,
        Changed = 32,
        Open = 256,
        SingleChoice = 512,
        Image = 1024,
    };

    struct Variant
    {
        int answerCount = 0;
        int answers = 0; ///< bit mask of the right answers
        double number1 = 0;
        double number2 = 0;
    };

    struct Question
    {
        int type = 0;
        int weight = 0;
        int wrongValue = 0;
        int licenseClasses = 0;
        int flags = 0;
        QList<Variant> variants;
    };

    /// Reads the XML files of all folders. A file takes the place of one of the same name in an earlier
    /// folder.
    explicit ServiceCatalogue(const QStringList &folders);

    /// The root element of a file, by the file's name without its ending.
    pugi::xml_node element(const QString &name) const;

    /// The names of the files that describe demo accounts.
    QStringList demoAccounts() const;

    /// Null for a question that the school does not know.
    const Question *question(qint64 id) const;

    std::shared_ptr<QuestionBase> findQuestion(int productId, qint64 questionId) const override;
    std::shared_ptr<const ExamModel> findExamModel(double examModelId) const override;

    /// The questions of the catalogue in its order, without those that occur only in exams.
    const QList<qint64> &questionIds() const { return m_questionIds; }
    /// Those for professional drivers, which are no part of the catalogue.
    const QList<qint64> &driverQuestionIds() const { return m_driverQuestionIds; }

    /// The file names of the catalogue's pictures.
    QStringList pictureNames() const;

    /// Those of the catalogue that belong to this licence class.
    QList<qint64> questionIdsOfClass(int licenseClass) const;

    /// All questions that an exam of this licence class may ask, with or without those that occur only in
    /// exams: not every edition has them.
    QList<qint64> examQuestionIds(int licenseClass, bool withExamOnly) const;

    /// How exams of this licence class are made up. The catalogue is about cars, which stand for the rest.
    pugi::xml_node examClass(int licenseClass) const;

    /// The known ones among these licence classes, and what they are called, by their bits.
    static QMap<quint32, QString> licenseClasses(const QString &keys);
    static QString licenseClassKey(quint32 licenseClass);

    /// The questions of a topic and of those below it.
    QList<qint64> questionIdsOfTopic(qint64 topicId) const;

    /// The questions that a step of the learning path covers, in the order of its topics.
    QList<qint64> questionIdsOfStep(const pugi::xml_node &step) const;

private:
    QList<qint64> addQuestions(const pugi::xml_node &list, int productId = Enum::PRODUCT_TARNWICK);

    std::map<QString, pugi::xml_document> m_files;
    QHash<qint64, Question> m_questions;
    /// The same as the app knows them, to judge answers.
    QHash<qint64, std::shared_ptr<QuestionBase>> m_judges;
    ExamModelContainer m_examModels;
    QList<qint64> m_questionIds;
    QList<qint64> m_examOnlyIds;
    QList<qint64> m_driverQuestionIds;
};
