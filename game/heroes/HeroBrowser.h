#pragma once
#include "game/core/Ids.h"
#include "game/ui/kit/PageTurner.h"

// Leads from hero to hero on the hero screen, with dots that tell where the player is. After the last hero comes the page of
// the hero pack, as long as that is for sale.
class HeroBrowser : public PageTurner {
public:
    static HeroId neighbour(HeroId hero, int by);

    void InitRolePoint();
    void UpdateRoleRoint(int dot);
    void showDots(bool shown) { PointCntrObj->setActive(shown); }
    static void describe(Description<HeroBrowser>& d);

private:
    Ref<Node> PointCntrObj;
};
