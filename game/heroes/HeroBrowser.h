#pragma once
#include "engine/scene/Component.h"
#include "engine/scene/Handlers.h"
#include "game/core/Ids.h"
#include <optional>
class TouchArea;

// The ways from hero to hero on the hero screen: a swipe, the keys that change lanes in a run, and the dots that
// tell where the player is. After the last hero comes the page of the hero pack, as long as that is for sale.
class HeroBrowser : public Component {
public:
    static HeroId neighbour(HeroId hero, int by);

    void InitRolePoint();
    void UpdateRoleRoint(int dot);
    void showDots(bool shown) { PointCntrObj->setActive(shown); }
    bool listens = false;  // to swipes and keys

    void inputStep() override;
    void disabled() override { active = false; }  // or the tap that left and the one that returns would make a swipe
    static void describe(Description<HeroBrowser>& d);

private:
    void followFinger();

    Handlers previous, next;
    Ref<Node> PointCntrObj;
    Ref<TouchArea> turner;      // a drag that begins here turns the hero, and is no swipe
    std::optional<Vec2> mouse;  // where the swipe began, in pixels
    bool active = false;        // this touch may still switch
};
