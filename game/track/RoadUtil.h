#pragma once
#include "engine/scene/Component.h"
#include "game/track/RoadData.h"

class ObjectUtil;

// On every piece of road: where it begins and ends.
class RoadUtil : public Component {
public:
    Ref<Node> m_start, m_end;  // the next piece's start stands on this one's end, turned like it
    Ref<ObjectUtil> objUtil;   // what else the piece carries
    bool isRoadUsed = false;   // the hero has passed it
    int obstructId = 0;        // its group of obstacles, from 1

    void standOn(Point place, Turn turn);  // its start
    void ShowSafe();
    void ShowWeaponIcon(int bits);  // at its end
    void created() override;
    static void describe(Description<RoadUtil>& d);
};
