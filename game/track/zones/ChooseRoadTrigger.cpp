#include "game/track/zones/ChooseRoadTrigger.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "engine/world/SplinePath.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"

void ChooseRoadTrigger::volumeEntered(Volume&) {
    curSpline = nullptr;
    Player::self->SetChooseRoad(ChooseRoad::none);
}

void ChooseRoadTrigger::volumeInside(Volume&) {
    Player& hero = *Player::self;
    if (hero.m_chooseRoad == ChooseRoad::none)
        return;
    curSpline = hero.m_chooseRoad == ChooseRoad::left ? leftSpline : rightSpline;
    hero.SetChooseRoad(ChooseRoad::none);
}

void ChooseRoadTrigger::volumeLeft(Volume&) {
    Player& hero = *Player::self;
    const bool left = curSpline ? curSpline == leftSpline : hero.roadIndex == 0 || (hero.roadIndex == 1 && Random::current().chance(0.5f));
    if (left)
        hero.EnterNaviFromAnotherNavi(leftSpline);
    smoothfollow::self->SetTarget({left ? -shift : shift, height, distance});
}

void ChooseRoadTrigger::describe(Description<ChooseRoadTrigger>& d) { FIELDS(d, leftSpline, rightSpline, shift, height, distance); }
