#pragma once
#include "engine/scene/Component.h"
#include "game/track/RoadData.h"

class ObjectUtil;
class SplinePath;

// On every piece of road: where it begins and ends.
class RoadUtil : public Component {
public:
    Ref<Node> m_start, m_end;           // the next piece's start stands on this one's end, turned like it
    std::vector<Ref<SplinePath>> ways;  // the middle lines of a piece that isn't straight; their nodes are evenly spaced in z
    Ref<ObjectUtil> objUtil;            // what else the piece carries; may be null
    bool isRoadUsed = false;            // the hero has passed it
    bool isLoadResource = false;        // the first transition piece of a change of scene
    int obstructId = 0;                 // its group of obstacles, from 1

    Point translateToParentPosition(Point place) const;  // the piece's position that puts its start there
    Point getNextPosition() const { return m_end->worldPosition(); }
    Turn getNextRotation() const { return m_end->worldTurn(); }

    // The middle of the lanes abreast of a place, on the branch that is nearest to it; else that of the nearer end. Roads run
    // along z, and bend or climb only along the splines of their pieces. `chosen`, if it is one of them, counts before all others.
    Point middleNear(Point place, const Ref<SplinePath>& chosen = {}) const;
    using Away = std::pair<double, double>;  // along the road; and beside it, which counts where the first is the same
    static Away away(Point place, Point middle);

    void ShowSkill(const NewRoadInfo& info, int index);
    void ShowSafe();
    void ShowWeaponIcon(int bits);  // at its end
    void created() override;
    static void describe(Description<RoadUtil>& d);
};
