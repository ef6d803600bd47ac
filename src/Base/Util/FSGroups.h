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

inline constexpr FSGroup B{QLatin1String("B"), QLatin1String("B")};
inline constexpr FSGroup A{QLatin1String("A"), QLatin1String("A/A2")};
inline constexpr FSGroup A1{QLatin1String("A1"), QLatin1String("A1")};
inline constexpr FSGroup A2{QLatin1String("A2"), QLatin1String("A2")};
inline constexpr FSGroup AM{QLatin1String("AM"), QLatin1String("AM")};
inline constexpr FSGroup Mofa{QLatin1String("MOFA"), QLatin1String("Mofa")};
inline constexpr FSGroup L{QLatin1String("L"), QLatin1String("L")};
inline constexpr FSGroup C{QLatin1String("C"), QLatin1String("C")};
inline constexpr FSGroup C1{QLatin1String("C1"), QLatin1String("C1")};
inline constexpr FSGroup CE{QLatin1String("CE"), QLatin1String("CE")};
inline constexpr FSGroup D{QLatin1String("D"), QLatin1String("D")};
inline constexpr FSGroup D1{QLatin1String("D1"), QLatin1String("D1")};
inline constexpr FSGroup T{QLatin1String("T"), QLatin1String("T")};

} // namespace FSGroups

/// The keys of the courses for professional drivers.
namespace NVFSGroups {

inline constexpr QLatin1String bGQ_LKW("bGQ_LKW");
inline constexpr QLatin1String bGQ_Bus("bGQ_Bus");
inline constexpr QLatin1String bGQ_Umsteiger_LKW("bGQ_Umsteiger_LKW");
inline constexpr QLatin1String bGQ_Umsteiger_Bus("bGQ_Umsteiger_Bus");
inline constexpr QLatin1String bGQ_Quereinsteiger_LKW("bGQ_Quereinsteiger_LKW");
inline constexpr QLatin1String bGQ_Quereinsteiger_Bus("bGQ_Quereinsteiger_Bus");
/// A choice on the screen that stands for the next two; it is never sent.
inline constexpr QLatin1String bKF_Ausbildung("Bkf Ausbildung");
inline constexpr QLatin1String bKF_BUS("BKF_Bus");
inline constexpr QLatin1String bKF_LKW("BKF_LKW");

} // namespace NVFSGroups
