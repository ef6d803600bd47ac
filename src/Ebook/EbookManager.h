#pragma once

#include "EbookList.h"

#include <QHash>

/// The e-books on the device: a list for each product and language, and the one on the screen.
class EbookManager : public QObject
{
    Q_OBJECT

public:
    static EbookManager &instance();

    /// Keeps a list from the service. It takes the place of an earlier one of that product and language, but
    /// that one stays on the screen until the next selection.
    void parseData(int productId, const IStringTable &stringTable, IEbookPageSearch &pageSearch,
                   const QString &baseUrl, bool showCloseButton, const pugi::xml_node &bookList);
    /// Brings a list on the screen; false when there is none of that product and language.
    bool selectEbookList(int productId, const QString &languageKey);
    /// Forgets the lists of a product.
    void cleanup(int productId);
    /// Forgets all lists.
    void cleanup();

    bool isLoaded() const { return m_currentEbookList != nullptr; }
    /// Whether or not the list is on the screen.
    bool hasBook(int productId, const QString &languageKey, const QString &bookKey) const;

    /// The list on the screen; throws std::logic_error while there is none.
    EbookList &currentList() const;

    // Without a list on the screen, these find nothing.
    bool showCloseButton() const;
    EbookList::Book currentBook() const;
    EbookPagePointer currentPage() const;
    QString getText(const QString &key) const;
    QString lastSearchTerm() const;
    QString searchTitle() const;
    QString getPagePreviewUrl(const EbookPagePointer &page) const;
    QString getPageUrl(const EbookPagePointer &page) const;
    bool gotoEbookByKey(const QString &key);
    EbookPagePointer findEbookPageByKey(const QString &key, bool spread) const;
    bool gotoEbookPageByKey(const QString &key);
    bool showMainMenuItem() const;
    bool showEbookSelectionMenu() const;

signals:
    void bookChanged();
    void pageChanged();
    void searchResultReceived();

private:
    EbookManager() = default;

    QHash<int, QHash<QString, std::shared_ptr<EbookList>>> m_ebookLists;
    std::shared_ptr<EbookList> m_currentEbookList;
    int m_currentProductId = 0;
};
