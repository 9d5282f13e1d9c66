#pragma once
#include "engine/base/Text.h"
#include "engine/world/Volume.h"
#include "game/basics/Pooled.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/track/FromRecord.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

// The plain run, and things of the pool laid before the hero as a piece of road lays them.
struct TrackFixture : RunFixture {
    Node& lay(const char* name, float before, float x = 0, const ObstructData& record = {}) {
        const Ref<Node> thing = ObjectPool::self->getObject(name);
        REQUIRE(thing);
        thing->setParent(road);
        thing->setWorldPosition({x, 0, at().z + before});
        thing->eachBelow<FromRecord>([&](FromRecord& part) { part.fit(record); });
        thing->setActive(true);
        return *thing;
    }
    // A skill's blow, or whatever else has that tag. Answers what carries it.
    Node& strike(const Node& target, const std::string& tag) {
        Node& blow = make("<node><node layer='Skill' tag='" + tag + "'><BoxTrigger size='10 30 10' mover='true'/></node></node>");
        blow.setWorldPosition(target.worldPosition());
        showAnew(blow);
        step(2);
        return blow;
    }
    static void showAnew(Node& thing) {
        thing.setActive(false);
        thing.setActive(true);
    }
    static bool parked(const Node& thing) { return thing.component<Pooled>()->parked; }
    float ahead(const Node& thing) const { return float(thing.worldPosition().z) - at().z; }
    bool dead() const { return hero.m_playerState == PlayerState::dead; }
    int health() const { return hero.attribute->CurHp(); }
    void runPast(const Node& thing) {
        const float beyond = at().z + ahead(thing) + 10;
        REQUIRE(until([&] { return dead() || at().z > beyond; }));
    }
};
