#include "PasswordUtil.h"

#include <QRandomGenerator>

#include <algorithm>

using namespace Qt::StringLiterals;

QString PasswordUtil::GeneratePassword(int length)
{
    static constexpr QLatin1String characters = "23456789abcdefghjkmnopqrstuvwxyzABCDEFGHJKLMNPQRSTUVWXYZ"_L1;
    QString password;
    while (password.size() < length)
        password += characters.at(random(0, int(characters.size()) - 1));
    return password;
}

int PasswordUtil::random(int a, int b)
{
    const auto [low, high] = std::minmax(a, b);
    return int(QRandomGenerator::system()->bounded(qint64(low), qint64(high) + 1));
}
