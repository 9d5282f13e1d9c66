#include "game/runner/PlayerBloodManager.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Description.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"

void PlayerBloodManager::OnStart() {
    Player& hero = *Player::self;
    IGameInterface& screens = IGameInterface::current();
    hero.attribute->SetCurHp(min(hero.attribute->CurHp() + addBlood, hero.attribute->MaxHp()));
    screens.FlushAll();
    screens.SetCheckAddHp(addBlood);
    if (const Ref<Camera> camera = Camera::main(); camera && hero.bloodPoint) {
        const Vec2 place = camera->toCanvas(hero.bloodPoint->worldPosition());
        screens.SetAddHpPosition({place.x, place.y, 0});
    }
    playEffectEnd = false;
    node().setActive(true);
    const Ref<Particles> particles = node().component<Particles>();
    if (particles)
        particles->restart();
    cancel(&PlayerBloodManager::Stop);
    after(particles ? particles->duration : 0, &PlayerBloodManager::Stop);
}

void PlayerBloodManager::Stop() {
    cancel(&PlayerBloodManager::Stop);
    playEffectEnd = true;
    node().setActive(false);
}

void PlayerBloodManager::describe(Description<PlayerBloodManager>& d) {
    FIELDS(d, addBlood);
    MESSAGES(d, OnStart, Stop);
}
