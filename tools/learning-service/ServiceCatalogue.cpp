/*
 * Loads all XML files into one table by name and answers questions about the school's material
 * from it. The constructor does all the loading, in a fixed order: files first, then the question
 * lists taken from them, then the marks that add flags to questions already there. Each question
 * is kept twice under the same id, as a plain summary for queries and as the object that judges
 * answers. Later calls only read, so the nodes and pointers handed out stay good as long as the
 * catalogue lives.
 */
#include "ServiceCatalogue.h"

#include "DriverQuestions.h"
#include "Enum.h"
#include "FSGroupClass.h"
#include "FileUtil.h"
#include "Log4Flex.h"
#include "QuestionCacheContainer.h"
#include "Xml.h"

#include <QDirIterator>

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

// Read in both directions, from name to bit by licenseClasses() and back by licenseClassKey(); a
// class that is not listed here is unknown to both.
constexpr std::pair<QLatin1String, quint32> LicenseClasses[] = {
    {"A"_L1, FSGroupClass::A},   {"A1"_L1, FSGroupClass::A1},     {"AM"_L1, FSGroupClass::AM},
    {"B"_L1, FSGroupClass::B},   {"C"_L1, FSGroupClass::C},       {"C1"_L1, FSGroupClass::C1},
    {"CE"_L1, FSGroupClass::CE}, {"D"_L1, FSGroupClass::D},       {"D1"_L1, FSGroupClass::D1},
    {"L"_L1, FSGroupClass::L},   {"MOFA"_L1, FSGroupClass::MOFA}, {"T"_L1, FSGroupClass::T},
    {"G"_L1, FSGroupClass::G},
};

ServiceCatalogue::Variant readVariant(const pugi::xml_node &variant, int type)
{
    const auto number = [&](const char *attribute) {
        return Xml::text(variant, attribute).replace(u',', u'.').toDouble();
    };
    const bool single = type == Enum::QUESTIONTYPE_SingleChoice;
    return {Xml::integer(variant, "AnswerCount"),
            Xml::integer(variant, single ? "SingleChoiceAnswers" : "MultipleChoiceAnswers"),
            number("NumericAnswer1"), number("NumericAnswer2")};
}

// Video and picture are judged by the first variant alone. RoadSign and Changed are not found
// here; the constructor adds them from a file of their own.
int readFlags(const pugi::xml_node &question, int type)
{
    // A question without child elements is its own only variant.
    const pugi::xml_node first = question.first_child() ? question.first_child() : question;
    int flags = 0;
    if (first.attribute("VideoId"))
        flags |= ServiceCatalogue::Animation;
    if (first.attribute("PictureName"))
        flags |= ServiceCatalogue::Image;
    if (question.first_child())
        flags |= ServiceCatalogue::Variants;
    if (type == Enum::QUESTIONTYPE_Numeric)
        flags |= ServiceCatalogue::Numeric;
    if (type == Enum::QUESTIONTYPE_Open)
        flags |= ServiceCatalogue::Open;
    if (type == Enum::QUESTIONTYPE_SingleChoice)
        flags |= ServiceCatalogue::SingleChoice;
    return flags;
}

} // namespace

ServiceCatalogue::ServiceCatalogue(const QStringList &folders)
{
    for (const QString &folder : folders) {
        QDirIterator files(folder, {u"*.xml"_s}, QDir::Files, QDirIterator::Subdirectories);
        while (files.hasNext()) {
            const QString path = files.next();
            // A name that is already in the table is parsed into the same document, which is how a
            // later folder overrides an earlier one. Folders below do not count towards the name,
            // only the file itself does.
            if (!Xml::parse(m_files[files.fileInfo().completeBaseName()], FileUtil::read(path)))
                Log4Flex::error(u"Not a readable document: "_s + path);
        }
        const QString drivers = folder + u"/drivers/"_s;
        for (const QString &name : FileUtil::list(drivers, u".txt"_s)) {
            // The part after the first underscore is passed on without the ending: "bus_EN.txt"
            // gives "EN". The reader gets the table itself, so this has to happen before the lists
            // are taken from it.
            DriverQuestions::read(QString::fromUtf8(FileUtil::read(drivers + name)),
                                  name.chopped(4).section(u'_', 1), m_files);
        }
    }
    m_questionIds = addQuestions(element(u"QuestionList"_s));
    m_examOnlyIds = addQuestions(element(u"ExamQuestionList"_s));
    m_driverQuestionIds = addQuestions(element(u"DriverQuestionList"_s), Enum::PRODUCT_BGQ);
    m_examModels.loadFromXML(element(u"ExamModelList"_s));
    for (const pugi::xml_node &mark : element(u"TrainerQuestions"_s)) {
        // Marks for questions that none of the three lists has are skipped. This lookup needs the
        // lists to have been added already.
        const auto question = m_questions.find(Xml::id(mark, "QuestionId"));
        if (question == m_questions.end())
            continue;
        if (Xml::flag(mark, "RoadSign"))
            question->flags |= RoadSign;
        if (Xml::flag(mark, "Changed"))
            question->flags |= Changed;
    }
}

// Fills both tables and returns the ids in the order of the list. A missing list is a null node
// without children and gives no ids. An id that occurs again replaces the earlier question in both
// tables.
QList<qint64> ServiceCatalogue::addQuestions(const pugi::xml_node &list, int productId)
{
    QList<qint64> ids;
    for (const pugi::xml_node &element : list) {
        const qint64 id = Xml::id(element, "QuestionId");
        const int type = Xml::integer(element, "Type");
        Question question{type,
                          Xml::integer(element, "Weight"),
                          Xml::integer(element, "WrongValue"),
                          Xml::integer(element, "LicenseClasses"),
                          readFlags(element, type),
                          {}};
        // A question without child elements carries its answers itself and counts as one variant,
        // so there is at least one variant for every question.
        if (!element.first_child())
            question.variants.append(readVariant(element, type));
        for (const pugi::xml_node &variant : element)
            question.variants.append(readVariant(variant, type));
        m_questions.insert(id, question);
        m_judges.insert(id, QuestionCacheContainer::createQuestion(productId, {nullptr, element}));
        ids.append(id);
    }
    return ids;
}

// The node points into a document that the table owns. For an unknown name it is a null node, on
// which callers can go on searching and looping without finding anything.
pugi::xml_node ServiceCatalogue::element(const QString &name) const
{
    const auto file = m_files.find(name);
    return file == m_files.end() ? pugi::xml_node() : file->second.document_element();
}

// Told by the root element, not by the file's name. The names come sorted, as the table is.
QStringList ServiceCatalogue::demoAccounts() const
{
    QStringList names;
    for (const auto &[name, document] : m_files) {
        if (document.child("DemoAccount"))
            names.append(name);
    }
    return names;
}

const ServiceCatalogue::Question *ServiceCatalogue::question(qint64 id) const
{
    const auto found = m_questions.constFind(id);
    return found == m_questions.cend() ? nullptr : &*found;
}

// The product plays no part: questions of all lists share one table by id. An unknown id gives a
// null pointer.
std::shared_ptr<QuestionBase> ServiceCatalogue::findQuestion(int, qint64 questionId) const
{
    return m_judges.value(questionId);
}

std::shared_ptr<const ExamModel> ServiceCatalogue::findExamModel(double examModelId) const
{
    return m_examModels.getExamModel(examModelId);
}

// Includes the pictures of variants. One that several questions use is listed as often as it is
// used.
QStringList ServiceCatalogue::pictureNames() const
{
    QStringList names;
    for (const pugi::xpath_node &found : element(u"QuestionList"_s).select_nodes(".//@PictureName"))
        names.append(QString::fromUtf8(found.attribute().value()));
    return names;
}

QList<qint64> ServiceCatalogue::questionIdsOfClass(int licenseClass) const
{
    QList<qint64> ids;
    for (const qint64 id : m_questionIds) {
        if (question(id)->licenseClasses & licenseClass)
            ids.append(id);
    }
    return ids;
}

QList<qint64> ServiceCatalogue::examQuestionIds(int licenseClass, bool withExamOnly) const
{
    // Asks for the class of the pattern that was found, not the one passed in: where a class has
    // no pattern of its own, the exam is that for B, and so its questions have to be those for B
    // too.
    const int known = Xml::integer(examClass(licenseClass), "LicenseClass");
    QList<qint64> ids;
    for (const qint64 id : withExamOnly ? m_questionIds + m_examOnlyIds : m_questionIds) {
        // The exam screens have no room for the five answers of a single-choice question.
        if (question(id)->licenseClasses & known && question(id)->type != Enum::QUESTIONTYPE_SingleChoice)
            ids.append(id);
    }
    return ids;
}

// Compares the whole number, so a combination of several bits does not match the pattern of one of
// them and ends up with B. Null when there is no pattern for B either.
pugi::xml_node ServiceCatalogue::examClass(int licenseClass) const
{
    const pugi::xml_node pattern = element(u"OfflineExamSimulationList"_s).first_child();
    const auto find = [&pattern](quint32 bit) {
        return pattern.find_child_by_attribute("LicenseClass", QByteArray::number(bit).constData());
    };
    const pugi::xml_node found = find(quint32(licenseClass));
    return found ? found : find(FSGroupClass::B);
}

// Unknown names are dropped and repeated ones merge. The result is in the order of the bits, not
// in that of the keys.
QMap<quint32, QString> ServiceCatalogue::licenseClasses(const QString &keys)
{
    QMap<quint32, QString> classes;
    for (const QString &key : keys.split(u';')) {
        for (const auto &[name, bit] : LicenseClasses) {
            if (key == name)
                classes.insert(bit, key);
        }
    }
    return classes;
}

// Expects exactly one bit; a combination of classes gives a null string, like an unknown one.
QString ServiceCatalogue::licenseClassKey(quint32 licenseClass)
{
    const auto found =
        std::ranges::find(LicenseClasses, licenseClass, &std::pair<QLatin1String, quint32>::second);
    return found == std::end(LicenseClasses) ? QString() : found->first;
}

// The second double slash in the path reaches questions at any depth, including those of topics
// within this one.
QList<qint64> ServiceCatalogue::questionIdsOfTopic(qint64 topicId) const
{
    const QString path = u"//Topic[@TopicId='%1']//Question/@QuestionId"_s.arg(topicId);
    QList<qint64> ids;
    for (const pugi::xpath_node &found : element(u"Topics"_s).select_nodes(path.toUtf8().constData()))
        ids.append(found.attribute().as_llong());
    return ids;
}

QList<qint64> ServiceCatalogue::questionIdsOfStep(const pugi::xml_node &step) const
{
    QList<qint64> ids;
    for (const pugi::xml_node &topic : step.children("LearnPathStepTopic")) {
        for (const qint64 id : questionIdsOfTopic(Xml::id(topic, "TopicId"))) {
            // The step's index is the highest weight it admits: with 3, questions of weight 2 and
            // 3 are in and one of 4 is left out. A question that two topics share is kept once,
            // where it came first.
            if (question(id)->weight <= Xml::integer(step, "LearnPathNiveauIndex") && !ids.contains(id))
                ids.append(id);
        }
    }
    return ids;
}
