#pragma once

#include <pugixml.hpp>

/// The crossroads of the right-of-way trainer; each goes with the pictures of its number.
class Data
{
public:
    static pugi::xml_node crossroads();
    static int size();
};
