#pragma once

#include <QList>
#include <QObject>

#include <memory>

#include <pugixml.hpp>

class IQuestion;
class IQuestionVariant;

/// A question that an exam asks, and the variant that it shows.
struct ExamClassQuestion
{
    qint64 questionId = 0;
    int variantId = 0;
    /// Points that an instructor gave for the answer; NaN when there are none.
    double instructorRating = 0;
};

/// One licence class of an exam: its questions and the error points that it allows.
class ExamClass : public QObject
{
    Q_OBJECT
    Q_PROPERTY(bool marked READ marked NOTIFY markChanged)

public:
    ExamClass(int productId, const pugi::xml_node &element);

    void toXML(pugi::xml_node parent, bool forService) const;

    /// One bit.
    int licenseClass() const { return m_licenseClass; }
    /// "G" stands for the basic knowledge that all classes share.
    QString licenseClassKey() const { return m_licenseClassKey; }
    bool isBasicKnowledge() const;
    QString label() const;
    /// Error points with which the class is still passed; NaN when the exam names none.
    double wrongValue() const { return m_wrongValue; }
    int partIndex() const { return m_partIndex; }
    /// The classes of earlier parts that this one builds on, one bit each.
    int baseLicenseClasses() const { return m_baseLicenseClasses; }
    /// A result that the service has decided; NaN when it has not.
    double result() const { return m_result; }

    const QList<ExamClassQuestion> &questionList() const { return m_questionList; }
    bool lacksQuestions() const;
    /// The questions that the catalogue holds. They stay the same until they are asked for anew.
    const QList<std::shared_ptr<IQuestion>> &practiceQuestionList() const;
    void updateQuestions() const;
    /// A variant of one of the questions is marked.
    bool marked() const;

signals:
    void markChanged();

private:
    int m_productId;
    int m_licenseClass;
    QString m_licenseClassKey;
    double m_wrongValue;
    int m_partIndex;
    int m_baseLicenseClasses;
    double m_result;
    QList<ExamClassQuestion> m_questionList;
    mutable QList<std::shared_ptr<IQuestion>> m_practiceQuestionList;
};
