#pragma once

#include <QString>

/// A licence class that account creation offers: the key that the service knows, and what the button says.
struct FSGroup
{
    QLatin1String key;
    QLatin1String label;
};

/// The licence classes of account creation.
namespace FSGroups {

using namespace Qt::StringLiterals;

inline constexpr FSGroup B{"B"_L1, "B"_L1};
inline constexpr FSGroup A{"A"_L1, "A/A2"_L1};
inline constexpr FSGroup A1{"A1"_L1, "A1"_L1};
inline constexpr FSGroup A2{"A2"_L1, "A2"_L1};
inline constexpr FSGroup AM{"AM"_L1, "AM"_L1};
inline constexpr FSGroup Mofa{"MOFA"_L1, "Mofa"_L1};
inline constexpr FSGroup L{"L"_L1, "L"_L1};
inline constexpr FSGroup C{"C"_L1, "C"_L1};
inline constexpr FSGroup C1{"C1"_L1, "C1"_L1};
inline constexpr FSGroup CE{"CE"_L1, "CE"_L1};
inline constexpr FSGroup D{"D"_L1, "D"_L1};
inline constexpr FSGroup D1{"D1"_L1, "D1"_L1};
inline constexpr FSGroup T{"T"_L1, "T"_L1};

} // namespace FSGroups

/// The keys of the courses for professional drivers.
namespace NVFSGroups {

using namespace Qt::StringLiterals;

inline constexpr QLatin1String bGQ_LKW = "bGQ_LKW"_L1;
inline constexpr QLatin1String bGQ_Bus = "bGQ_Bus"_L1;
inline constexpr QLatin1String bGQ_Umsteiger_LKW = "bGQ_Umsteiger_LKW"_L1;
inline constexpr QLatin1String bGQ_Umsteiger_Bus = "bGQ_Umsteiger_Bus"_L1;
inline constexpr QLatin1String bGQ_Quereinsteiger_LKW = "bGQ_Quereinsteiger_LKW"_L1;
inline constexpr QLatin1String bGQ_Quereinsteiger_Bus = "bGQ_Quereinsteiger_Bus"_L1;
/// A choice on the screen that stands for the next two; it is never sent.
inline constexpr QLatin1String bKF_Ausbildung = "Bkf Ausbildung"_L1;
inline constexpr QLatin1String bKF_BUS = "BKF_Bus"_L1;
inline constexpr QLatin1String bKF_LKW = "BKF_LKW"_L1;

} // namespace NVFSGroups
