#pragma once

#include <QString>

/// Makes passwords for new accounts.
class PasswordUtil
{
public:
    /// A password without letters and digits that look alike.
    static QString GeneratePassword(int length = 8);

    /// A whole number between the two bounds, bounds included, from the system's random source.
    static int random(int a, int b);
};
