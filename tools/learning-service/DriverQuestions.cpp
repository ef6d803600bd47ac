#include "DriverQuestions.h"

#include "Enum.h"
#include "Xml.h"

#include <QStringList>

using namespace Qt::StringLiterals;

namespace {

constexpr int FirstTopicId = 901;

/// The masks of the licence classes, by their names.
const std::map<QString, int> Classes{{u"C"_s, 4}, {u"D"_s, 8}, {QString(), 12}};

struct Question
{
    QString text;
    QStringList answers;
    int rightAnswers = 0;
    QStringList modelAnswer;
    QString explanation;

    void add(QChar kind, const QString &line)
    {
        switch (kind.unicode()) {
        case u'+':
            rightAnswers |= 1 << answers.size();
            [[fallthrough]];
        case u'-':
            answers.append(line);
            break;
        case u'>':
            modelAnswer.append(line);
            break;
        default:
            explanation = line;
        }
    }
};

void write(pugi::xml_node question, const Question &source)
{
    const bool isOpen = !source.modelAnswer.isEmpty();
    const bool isSingle = qPopulationCount(quint32(source.rightAnswers)) == 1;
    Xml::setNumber(question, "Type",
                   isOpen     ? Enum::QUESTIONTYPE_Open
                   : isSingle ? Enum::QUESTIONTYPE_SingleChoice
                              : Enum::QUESTIONTYPE_MultipleChoice);
    const int points = isOpen ? DriverQuestions::OpenPoints : DriverQuestions::ChoicePoints;
    Xml::setNumber(question, "WrongValue", points);
    Xml::setNumber(question, "BGQPoints", points);
    if (isOpen)
        return;
    Xml::setNumber(question, "AnswerCount", double(source.answers.size()));
    Xml::setNumber(question, isSingle ? "SingleChoiceAnswers" : "MultipleChoiceAnswers", source.rightAnswers);
}

void writeTexts(pugi::xml_node texts, const Question &source)
{
    Xml::setAttribute(texts, "QuestionText", source.text);
    Xml::setAttribute(texts, "ShortHelp", source.explanation);
    if (!source.modelAnswer.isEmpty())
        Xml::setAttribute(texts, "Answer1", source.modelAnswer.join(u'\n'));
    for (int i = 0; i < source.answers.size(); ++i)
        Xml::setAttribute(texts, ("Answer" + std::to_string(i + 1)).c_str(), source.answers[i]);
}

} // namespace

void DriverQuestions::read(const QString &text, const QString &languageKey,
                           std::map<QString, pugi::xml_document> &files)
{
    const auto add = [&files](const QString &file, const char *name) {
        files[file].reset();
        return files[file].append_child(name);
    };
    const pugi::xml_node questions = add(u"DriverQuestionList"_s, "QuestionList");
    const pugi::xml_node questionTexts = add(u"DriverQuestionTextList_"_s + languageKey, "QuestionTextList");
    const pugi::xml_node topics = add(u"DriverTopics"_s, "Topics");
    const pugi::xml_node topicTexts = add(u"DriverTopicTexts_"_s + languageKey, "TopicTexts");
    Xml::setAttribute(topics, "TopicType", Enum::TREETYPE_bGQPractice);

    const auto addTopic = [topicTexts](pugi::xml_node parent, int firstId, const QString &name) {
        const int id = firstId + int(std::ranges::distance(parent.children("Topic")));
        pugi::xml_node topic = parent.append_child("Topic");
        Xml::setNumber(topic, "TopicId", id);
        pugi::xml_node record = pugi::xml_node(topicTexts).append_child("TopicText");
        Xml::setNumber(record, "TopicId", id);
        Xml::setAttribute(record, "Name", name);
        return topic;
    };
    pugi::xml_node group;
    pugi::xml_node topic;
    QString licenceClass;
    Question question;
    const auto finish = [&] {
        if (question.text.isEmpty())
            return;
        const int topicId = Xml::integer(topic, "TopicId");
        const int number = int(std::ranges::distance(topic.children())) + 1;
        const QString id = QString::number(topicId * 100 + number);
        Xml::setAttribute(topic.append_child("Question"), "QuestionId", id);
        pugi::xml_node element = pugi::xml_node(questions).append_child("Question");
        Xml::setAttribute(element, "QuestionId", id);
        Xml::setNumber(element, "LicenseClasses", Classes.at(licenceClass));
        Xml::setAttribute(element, "LicenseClassesText", licenceClass.isEmpty() ? u"C, D"_s : licenceClass);
        Xml::setAttribute(element, "OfficialQuestionNr",
                          u"%1.%2-%3"_s.arg(topicId / 10 - FirstTopicId + 1)
                              .arg(topicId % 10)
                              .arg(number, 2, 10, QChar(u'0')));
        write(element, question);
        pugi::xml_node texts = pugi::xml_node(questionTexts).append_child("Text");
        Xml::setAttribute(texts, "QuestionId", id);
        writeTexts(texts, question);
        question = {};
    };
    for (const QString &line : text.split(u'\n', Qt::SkipEmptyParts)) {
        const QString content = line.section(u' ', 1);
        if (line.startsWith(u'#')) {
            finish();
            group = addTopic(topics, FirstTopicId, content);
        } else if (line.startsWith(u'=')) {
            finish();
            licenceClass = content.section(u" | "_s, 1);
            topic = addTopic(group, Xml::integer(group, "TopicId") * 10 + 1, content.section(u" | "_s, 0, 0));
        } else if (line.startsWith(u'*')) {
            finish();
            question.text = content;
        } else {
            question.add(line.front(), content);
        }
    }
    finish();
}
