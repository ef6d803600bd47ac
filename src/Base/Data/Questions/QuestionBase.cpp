#include "QuestionBase.h"

#include <algorithm>

#include "ElapsedClock.h"
#include "IPracticeDataVariant.h"
#include "IQuestionContainer.h"
#include "Log4Flex.h"
#include "QuestionVariantBase.h"

using namespace Qt::StringLiterals;

namespace {

/// Who left the device lying about has not thought for hours.
constexpr std::chrono::milliseconds LongestStretch{300'000};

/// The elements in the order of their ids, which are 0 to n-1 for n variants. Ids that are not leave the
/// order as it is: the question can still be practised.
QList<pugi::xml_node> sortedById(const QList<pugi::xml_node> &elements)
{
    QList<pugi::xml_node> sorted(elements.size());
    for (const pugi::xml_node &element : elements) {
        const int id = Xml::integer(element, "VariantId");
        if (id < 0 || id >= sorted.size() || sorted.at(id))
            return elements;
        sorted[id] = element;
    }
    return sorted;
}

} // namespace

QuestionBase::QuestionBase(int productId, Xml::KeptElement element)
    : m_productId(productId), m_questionId(Xml::id(element.node, "QuestionId")), m_element(std::move(element))
{
}

QuestionBase::~QuestionBase()
{
    qDeleteAll(m_variantList);
}

void QuestionBase::createVariants()
{
    QList<pugi::xml_node> elements;
    for (const pugi::xml_node &child : Xml::Elements(element()))
        elements.append(child);
    if (elements.isEmpty())
        elements.append(element());
    const pugi::xml_node shownFirst = elements.first();
    for (const pugi::xml_node &variant : sortedById(elements)) {
        m_variantList.append(createVariant(variant, int(m_variantList.size())));
        if (variant == shownFirst)
            m_currentVariant = m_variantList.last();
    }
}

const QList<IQuestionVariant *> &QuestionBase::variants() const
{
    if (m_variantList.isEmpty())
        const_cast<QuestionBase *>(this)->createVariants();
    return m_variantList;
}

void QuestionBase::preparePractice(IQuestionContainer *container)
{
    m_manager = container;
    m_reviewed = false;
    m_mark.reset();
    m_isMarkNew = false;
    m_millisecondsUsed = 0;
    m_startTime.reset();
    for (IQuestionVariant *variant : variants())
        variant->preparePractice(container);
    container->prepareQuestion(this);
}

int QuestionBase::position() const
{
    return m_manager ? m_manager->indexOf(this) + 1 : 0;
}

bool QuestionBase::isCurrent() const
{
    return m_manager && m_manager->currentQuestion().get() == this;
}

void QuestionBase::select()
{
    if (m_manager)
        m_manager->setCurrentQuestion(shared_from_this());
}

QString QuestionBase::licenseClassesText() const
{
    return QString::fromUtf8(element().attribute("LicenseClassesText").value());
}

bool QuestionBase::isBasicKnowledge() const
{
    return licenseClassesText() == "GW"_L1;
}

QString QuestionBase::officialQuestionNr() const
{
    return QString::fromUtf8(element().attribute("OfficialQuestionNr").value());
}

QString QuestionBase::internalQuestionNr() const
{
    return Xml::text(element(), "InternalQuestionNr");
}

double QuestionBase::weight() const
{
    return Xml::number(element(), "Weight", 0);
}

double QuestionBase::wrongValue() const
{
    return Xml::number(element(), "WrongValue", 0);
}

qint64 QuestionBase::questionGroupId() const
{
    return Xml::id(element(), "QuestionGroupId");
}

double QuestionBase::bGQPoints() const
{
    return Xml::count(element(), "BGQPoints");
}

int QuestionBase::licenseClasses() const
{
    return Xml::integer(element(), "LicenseClasses");
}

IQuestionVariant *QuestionBase::currentVariant() const
{
    variants();
    return m_currentVariant;
}

void QuestionBase::setCurrentVariant(IQuestionVariant *variant)
{
    variants();
    m_currentVariant = variant;
}

IQuestionVariant *QuestionBase::neighbour(qsizetype step) const
{
    const qsizetype count = variants().size();
    return m_variantList.at((m_variantList.indexOf(m_currentVariant) + step + count) % count);
}

void QuestionBase::setMarked(bool marked)
{
    if (marked == this->marked())
        return;
    m_mark = marked;
    m_isMarkNew = true;
    for (IQuestionVariant *variant : variants())
        emit variant->markChanged();
}

std::optional<bool> QuestionBase::takeNewMark()
{
    return std::exchange(m_isMarkNew, false) ? m_mark : std::nullopt;
}

bool QuestionBase::isCorrect(const IPracticeDataVariant &answer) const
{
    const auto *variant = static_cast<QuestionVariantBase *>(variants().value(answer.variantId()));
    return variant && variant->isCorrect(answer);
}

bool QuestionBase::allVariantsAnswered() const
{
    return std::ranges::all_of(variants(), &IQuestionVariant::answered);
}

bool QuestionBase::allVariantsCorrect() const
{
    return std::ranges::all_of(variants(), [](const IQuestionVariant *variant) {
        return variant->answered() && variant->correct();
    });
}

void QuestionBase::startTimeUsed()
{
    if (!m_startTime)
        m_startTime = ElapsedClock::now();
}

void QuestionBase::stopTimeUsed()
{
    if (!m_startTime)
        return;
    m_millisecondsUsed += std::min(ElapsedClock::now() - *m_startTime, LongestStretch).count();
    m_startTime.reset();
}
