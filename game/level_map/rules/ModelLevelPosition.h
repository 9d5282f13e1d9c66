#pragma once
#include "engine/base/Vec.h"
#include <iterator>

// Where things stand on the painted ground of a chapter, which is 720 wide and 2560 high. x counts from the
// middle, y from the lower edge. All chapters have the same trail and the same clearings: art/interface/mapground.py.
struct ModelLevelPosition {
    static constexpr float HEIGHT = 2560;
    static constexpr Vec2 levelNodesPos[] = {
        {0, 190},    {182, 307},  {173, 424},   {7, 541},     {-155, 658}, {-204, 775}, {-134, 892}, {7, 1009},   {149, 1126},  {204, 1243},
        {109, 1360}, {-89, 1477}, {-205, 1594}, {-104, 1711}, {106, 1828}, {205, 1945}, {123, 2062}, {-43, 2179}, {-172, 2296}, {-202, 2413},
    };
    static constexpr Vec2 specialPos[] = {{50, 775}, {50, 1594}, {-150, 380}, {50, 1594}};

    static constexpr Vec2 ofLevel(int placeInChapter) { return levelNodesPos[unsigned(placeInChapter) % std::size(levelNodesPos)]; }
    static constexpr Vec2 ofSpecial(int positionId) { return specialPos[unsigned(positionId) % std::size(specialPos)]; }
};
