#include "RandomUtil.h"

QRandomGenerator &RandomUtil::generator()
{
    static QRandomGenerator generator = QRandomGenerator::securelySeeded();
    return generator;
}
