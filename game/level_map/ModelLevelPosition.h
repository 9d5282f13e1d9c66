#pragma once
#include "engine/scene/Component.h"

// Where things stand on the painted ground of a chapter, which is 720 wide and 2560 high. x counts from the
// middle, y from the lower edge. All chapters have the same trail and the same clearings: art/interface/mapground.py.
class ModelLevelPosition : public Component {
public:
    static constexpr float HEIGHT = 2560;
    std::vector<Vec2> levelNodesPos = {
        {0, 190},    {182, 307},  {173, 424},   {7, 541},     {-155, 658}, {-204, 775}, {-134, 892}, {7, 1009},   {149, 1126},  {204, 1243},
        {109, 1360}, {-89, 1477}, {-205, 1594}, {-104, 1711}, {106, 1828}, {205, 1945}, {123, 2062}, {-43, 2179}, {-172, 2296}, {-202, 2413},
    };
    std::vector<Vec2> specialPos = {{50, 775}, {-20, 1243}, {50, 1594}, {170, 2245}, {-150, 380}, {-20, 1243}, {50, 1594}, {170, 2245}};
    Ref<Node> parent, specialParent;  // their children stand at these places, in order

    // Where a level stands in a chapter of `levels` levels. More levels than places are spread evenly along the trail.
    Vec2 ofLevel(int placeInChapter, int levels) const;
    Vec2 ofSpecial(int positionId) const { return specialPos.at(std::size_t(positionId) % specialPos.size()); }
    void refreshLine();  // for laying out a trail: each child of `parent` draws its line to the next place
    static void describe(Description<ModelLevelPosition>& d);
};
