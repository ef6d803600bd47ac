#include "EbookManager.h"

#include <stdexcept>

using namespace Qt::StringLiterals;

EbookManager &EbookManager::instance()
{
    // Never deleted: screens may still ask while the app ends.
    static auto *const manager = new EbookManager;
    return *manager;
}

void EbookManager::parseData(int productId, const IStringTable &stringTable, IEbookPageSearch &pageSearch,
                             const QString &baseUrl, bool showCloseButton, const pugi::xml_node &bookList)
{
    const auto list =
        std::make_shared<EbookList>(stringTable, pageSearch, baseUrl, showCloseButton, bookList);
    m_ebookLists[productId][list->languageKey()] = list;
}

bool EbookManager::selectEbookList(int productId, const QString &languageKey)
{
    const std::shared_ptr<EbookList> list = m_ebookLists.value(productId).value(languageKey);
    if (!list || list == m_currentEbookList)
        return list != nullptr;
    if (m_currentEbookList)
        m_currentEbookList->disconnect(this);
    m_currentEbookList = list;
    m_currentProductId = productId;
    connect(list.get(), &EbookList::bookChanged, this, &EbookManager::bookChanged);
    connect(list.get(), &EbookList::pageChanged, this, &EbookManager::pageChanged);
    connect(list.get(), &EbookList::searchResultReceived, this, &EbookManager::searchResultReceived);
    emit bookChanged();
    emit pageChanged();
    emit searchResultReceived();
    return true;
}

void EbookManager::cleanup(int productId)
{
    m_ebookLists.remove(productId);
    if (m_currentProductId == productId)
        m_currentEbookList = nullptr;
}

void EbookManager::cleanup()
{
    m_ebookLists.clear();
    m_currentEbookList = nullptr;
}

bool EbookManager::hasBook(int productId, const QString &languageKey, const QString &bookKey) const
{
    const auto list = m_ebookLists.value(productId).value(languageKey);
    return list && list->hasBook(bookKey);
}

EbookList &EbookManager::currentList() const
{
    if (!m_currentEbookList)
        throw std::logic_error("No e-books are on the screen!");
    return *m_currentEbookList;
}

bool EbookManager::showCloseButton() const
{
    return !isLoaded() || m_currentEbookList->showCloseButton();
}

EbookList::Book EbookManager::currentBook() const
{
    return isLoaded() ? m_currentEbookList->currentBook() : nullptr;
}

EbookPagePointer EbookManager::currentPage() const
{
    return isLoaded() ? m_currentEbookList->currentPage() : nullptr;
}

QString EbookManager::getText(const QString &key) const
{
    return isLoaded() ? m_currentEbookList->getText(key) : u""_s;
}

QString EbookManager::lastSearchTerm() const
{
    return isLoaded() ? m_currentEbookList->lastSearchTerm() : u""_s;
}

QString EbookManager::searchTitle() const
{
    return isLoaded() ? m_currentEbookList->searchTitle() : u""_s;
}

QString EbookManager::getPagePreviewUrl(const EbookPagePointer &page) const
{
    return isLoaded() && page ? m_currentEbookList->getPagePreviewUrl(*page) : QString();
}

QString EbookManager::getPageUrl(const EbookPagePointer &page) const
{
    return isLoaded() && page ? m_currentEbookList->getPageUrl(*page) : QString();
}

bool EbookManager::gotoEbookByKey(const QString &key)
{
    return isLoaded() && m_currentEbookList->gotoEbookByKey(key);
}

EbookPagePointer EbookManager::findEbookPageByKey(const QString &key, bool spread) const
{
    return isLoaded() ? m_currentEbookList->findEbookPageByKey(key, spread) : nullptr;
}

bool EbookManager::gotoEbookPageByKey(const QString &key)
{
    return isLoaded() && m_currentEbookList->gotoEbookPageByKey(key);
}

bool EbookManager::showMainMenuItem() const
{
    return isLoaded() && m_currentEbookList->showMainMenuItem();
}

bool EbookManager::showEbookSelectionMenu() const
{
    return isLoaded() && m_currentEbookList->showEbookSelectionMenu();
}

#include "moc_EbookManager.cpp"
