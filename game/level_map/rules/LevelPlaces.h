#pragma once
#include "engine/base/Vec.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include <iterator>

// Where things stand on the painted ground of a chapter, which is 720 wide and 2560 high. x counts from the
// middle, y from the lower edge. All chapters have the same trail.
namespace LevelPlaces {

constexpr Vec2 TRAIL[] = {
    {0, 190}, {182, 307}, {173, 424}, {7, 541}, {-155, 658}, {-204, 775}, {-134, 892}, {7, 1009}, {149, 1126}, {204, 1243},
    {109, 1360}, {-89, 1477}, {-205, 1594}, {-104, 1711}, {106, 1828}, {205, 1945}, {123, 2062}, {-43, 2179}, {-172, 2296}, {-202, 2413},
};
constexpr Vec2 SPECIAL[] = {{190, 800}, {190, 1600}, {-200, 420}, {190, 1600}};        // by positionId

inline Vec2 of(const LittleLevelData& level) {
    const int place = level.id - ModelLevel_ReadDatas::Alldata->FirstLevelInChapter(level.bigLevelId);
    return TRAIL[unsigned(place) % std::size(TRAIL)];
}

}
