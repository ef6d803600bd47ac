#pragma once

#include <QtGlobal>

/// Driving-licence classes as bits of a mask. The service writes masks as decimal numbers beyond the signed
/// range; Xml::integer reads them.
namespace FSGroupClass {

inline constexpr quint32 A = 1u << 0;
inline constexpr quint32 A1 = 1u << 1;
inline constexpr quint32 B = 1u << 2;
inline constexpr quint32 C1 = 1u << 3;
inline constexpr quint32 C = 1u << 4;
inline constexpr quint32 CE = 1u << 5;
inline constexpr quint32 D = 1u << 6;
inline constexpr quint32 D1 = 1u << 7;
inline constexpr quint32 DE = 1u << 8;
inline constexpr quint32 L = 1u << 9;
inline constexpr quint32 AM = 1u << 10;
inline constexpr quint32 MOFAG = 1u << 11;
inline constexpr quint32 T = 1u << 12;
inline constexpr quint32 G = 1u << 13;
inline constexpr quint32 F = 1u << 14;
inline constexpr quint32 MOFA = 1u << 16;
inline constexpr quint32 Personentransport = 1u << 18;
inline constexpr quint32 Guetertransport = 1u << 19;
inline constexpr quint32 BE = 1u << 20;
inline constexpr quint32 C1E = 1u << 21;
inline constexpr quint32 D1E = 1u << 22;
inline constexpr quint32 TAXI = 1u << 23;
inline constexpr quint32 ERSTERWERB = 1u << 30;
inline constexpr quint32 ERWEITERUNG = 1u << 31;

// The classes that an edition knows.
inline constexpr quint32 BrindleDE = A | A1 | B | C1 | C | CE | D | D1 | L | AM | MOFAG | T | G | MOFA;
inline constexpr quint32 BrindleCH =
    A1 | A | B | F | G | C1 | C | CE | D1 | D | DE | MOFA | Personentransport | Guetertransport;
inline constexpr quint32 BrindleMR = BrindleDE | TAXI;
inline constexpr quint32 GROUPMASK = BrindleDE | BrindleCH;

} // namespace FSGroupClass
