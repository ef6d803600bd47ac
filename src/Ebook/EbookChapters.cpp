#include "EbookChapters.h"

#include <algorithm>

using namespace Qt::StringLiterals;

EbookChapters::EbookChapters()
    : m_bBookChapters{
          {u"1 | Grundlagen des Fahrverhaltens"_s, u"B 7"_s, 1000001},
          {u"2 | Geschwindigkeit"_s, u"B 31"_s, 1000002},
          {u"3 | Straßen und ihre Benutzung"_s, u"B 55"_s, 1000003},
          {u"4 | Halten und Parken"_s, u"B 71"_s, 1000004},
          {u"5 | Vorfahrt und Vorrang"_s, u"B 81"_s, 1000005},
          {u"6 | Begegnungen im Verkehr"_s, u"B 111"_s, 1000006},
          {u"7 | Fahrmanöver"_s, u"B 129"_s, 1000007},
          {u"8 | Landstraßen und Tunnel"_s, u"B 143"_s, 1000008},
          {u"9 | Beleuchtung"_s, u"B 155"_s, 1000009},
          {u"10 | Unvorhergesehenes"_s, u"B 163"_s, 1000010},
          {u"11 | Papiere und Versicherung"_s, u"B 169"_s, 1000011},
          {u"12 | Lebenslanges Lernen"_s, u"B 177"_s, 1000012},
          {u"13 | Mitfahrende"_s, u"B 181"_s, 1000013},
          {u"14 | Ladung und Anhänger"_s, u"B 193"_s, 1000014},
          {u"Anhang 1 | Verkehrszeichen"_s, u"B 197"_s, 1000015},
          {u"Anhang 2 | Zusatzwissen Motorradklassen"_s, u"B 217"_s, 1000016},
          {u"Anhang 3 | Zusatzwissen Klassen L und T"_s, u"B 231"_s, 1000017},
          {u"Anhang 4 | Sicherheitskontrolle Klasse B"_s, u"B 239"_s, 1000018},
          {u"Anhang 5 | Wichtige Verkehrsverstöße"_s, u"B 241"_s, 1000019},
          {u"Anhang 6 | Begriffe und Stichwörter"_s, u"B 245"_s, 1000020},
      },
      m_mofaBookChapters{
          {u"1 | Fahrzeug, Fahrer und Fahrpraxis"_s, u"Mofa 5"_s, 2000001},
          {u"2 | Vor der Abfahrt"_s, u"Mofa 21"_s, 2000002},
          {u"3 | Straßenbenutzung und Abbiegen"_s, u"Mofa 29"_s, 2000003},
          {u"4 | Vorfahrt und Ampeln"_s, u"Mofa 35"_s, 2000004},
          {u"5 | Besondere Situationen"_s, u"Mofa 57"_s, 2000005},
          {u"6 | Verkehrszeichen"_s, u"Mofa 77"_s, 2000006},
      }
{
}

const EbookChapters &EbookChapters::instance()
{
    static const EbookChapters chapters;
    return chapters;
}

const EbookChapterPageItem *EbookChapters::getTopicNameById(qint64 topicId) const
{
    for (const auto &book : {std::cref(m_bBookChapters), std::cref(m_mofaBookChapters)}) {
        const auto chapter = std::ranges::find(book.get(), topicId, &EbookChapterPageItem::topicId);
        if (chapter != book.get().cend())
            return &*chapter;
    }
    return nullptr;
}
