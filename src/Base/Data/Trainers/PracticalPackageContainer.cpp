/*
 * Opens one practical package, steps through its elements and saves the points reached. Loading
 * builds the elements and gives each a callback to saveResult(); an answer thus announces the
 * change and stores the new sum under the run that began with loading. Clearing closes the package
 * but does not touch the stored results.
 */
#include "PracticalPackageContainer.h"

#include "Enum.h"
#include "Log4Flex.h"
#include "StatusData.h"
#include "VideoMenuElement.h"
#include "Xml.h"

#include <algorithm>
#include <stdexcept>

using namespace Qt::StringLiterals;

void PracticalPackageContainer::loadPracticalPackageDataFromXML(const pugi::xml_node &package)
{
    // Closes the old package first; the new one is gathered in locals, so a throw further down
    // leaves none open.
    cleanup();
    Translations titles;
    // The elements share these two maps, so a list that comes after an element in the document
    // still reaches it.
    const auto texts = std::make_shared<Translations>();
    const auto items = std::make_shared<Translations>();
    QList<Element> elements;
    for (const pugi::xml_node &child : Xml::Elements(package)) {
        const QLatin1String name(child.name());
        if (name == "PracticalPackageText"_L1) {
            // The titles need no key of their own; text() looks them up under the same null key.
            titles.add({}, Xml::text(child, "LanguageKey"), Xml::text(child, "Text"));
        } else if (name == "PracticalPackageElementTextList"_L1) {
            texts->load(child, "Key", "Text");
        } else if (name == "PracticalPackageElementItemList"_L1) {
            items->load(child, "Key", "MediaItemLanguageId");
        } else if (name != "PracticalPackageElement"_L1) {
            throw std::runtime_error("Unexpected element of a practical package: " +
                                     std::string(child.name()));
        } else if (child.child(Enum::PACKAGE_ELEMENT_VideoMenu.data())) {
            elements.append(
                std::make_shared<VideoMenuElement>(child, texts, items, [this] { saveResult(); }));
        } else {
            // It must not keep the student from finishing the others.
            const pugi::xml_node content = *Xml::Elements(child).begin();
            Log4Flex::warn(u"Element '%1' of a practical package is not supported!"_s.arg(
                QString::fromUtf8(content.name())));
        }
    }
    m_id = Xml::number(package, "PracticalPackageId");
    m_titles = titles;
    m_elementList = elements;
    m_run = m_results.startRun();
    enqueueDelayedChangeEvent();
    emit questionChanged();
}

void PracticalPackageContainer::cleanup()
{
    m_id = qQNaN();
    m_titles = {};
    m_elementList.clear();
    m_currentIndex = 0;
    enqueueDelayedChangeEvent();
}

QString PracticalPackageContainer::text() const
{
    const QString title = m_titles.find({});
    return title.isNull() ? u"[Unknown]"_s : title;
}

double PracticalPackageContainer::points() const
{
    double sum = 0;
    for (const Element &element : m_elementList)
        sum += element->correct() ? element->points() : 0;
    return sum;
}

bool PracticalPackageContainer::isAnswered() const
{
    // An answered element worth 0 points does not count, so on its own it leads to no saved
    // result.
    return std::ranges::any_of(
        m_elementList, [](const Element &element) { return element->answered() && element->points() > 0; });
}

bool PracticalPackageContainer::isFinished() const
{
    // all_of is true for an empty list, hence the first test.
    return !m_elementList.isEmpty() &&
           std::ranges::all_of(m_elementList, &IPracticalPackageElement::answered);
}

void PracticalPackageContainer::nextElement()
{
    if (!currentElement())
        return;
    // After the last of two elements the index is 2, where currentElement() gives null. The signal
    // goes out before the screen changes.
    ++m_currentIndex;
    emit questionChanged();
    if (!currentElement())
        StatusData::instance().returnToPrevState();
}

double PracticalPackageContainer::practiceType() const
{
    return Enum::PRACTICE_PracticalPackages;
}

void PracticalPackageContainer::saveResult()
{
    // Listeners learn of each answer, even when there is nothing to save.
    emit questionChanged();
    if (!isAnswered())
        return;
    pugi::xml_document document;
    pugi::xml_node result = document.append_child("PracticalPackageInfo");
    Xml::setNumber(result, "PracticalPackageId", id());
    // The sum so far, not the points of the last answer: elements worth 2 and 3 save 2 first, then
    // 5.
    Xml::setNumber(result, "Points", points());
    m_results.save(m_run, result);
}

#include "moc_PracticalPackageContainer.cpp"
