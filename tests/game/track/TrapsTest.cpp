#include "engine/draw/Model.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/PlayerLife.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/track/traps/Trap01Trigger.h"
#include "game/track/traps/TrapUtil.h"
#include "tests/game/track/TrackFixture.h"
#include <set>

namespace {
struct Traps : TrackFixture {
    // A wall of that trap before him. Answers what became of him: he is whole, hurt or dead.
    char meet(const std::string& trap, Gesture move = Gesture::none) {
        const int before = health();
        Node& wall = make("<node layer='Track' at='0 0 " + std::to_string(at().z + 30) + "'><" + trap + "/><BoxTrigger size='40 100 2'/></node>");
        swipe(move);
        runPast(wall);
        wall.destroy();
        return dead() ? 'x' : health() < before ? '-' : '.';
    }
    void recover() {
        hero.life->Reset();
        hero.reviveTrans = Point{} + at();
        hero.Revive();
        hero.modelControl->ResetPlayerHurt();
        step(40);  // his last move ends
    }
    TrapUtil& placer(const std::string& kind, const std::string& fields = "") {
        return *make("<node at='0 0 900'><" + kind + " positions='a b c' " + fields
                     + "/><node name='a' at='-12 0 0'/><node name='b' at='0 0 100'/>"
                       "<node name='c' at='12 0 200'/></node>")
                    .component<TrapUtil>();
    }
};
}  // namespace

TEST_CASE_FIXTURE(Traps, "what each trap does to a hero who runs, jumps or slides") {
    const struct {
        std::string trap, ends;
    } cases[] = {
        // . whole, - hurt, x dead
        {"Trap01Trigger", "x.x"}, {"Trap01Trigger isHigh='true'", "xx."},
        {"Trap02Trigger", "--."}, {"Trap03Trigger", "---"},
        {"Trap04Trigger", "---"}, {"Trap05Trigger", "xxx"},
        {"Trap06Trigger", "xxx"}, {"Trap07Trigger", "---"},
        {"Trap08Trigger", "x.x"}, {"Trap09Trigger", "xx."},
        {"Trap10Trigger", "-.-"}, {"Trap11Trigger", "---"},
        {"Trap12Trigger", "..."},
    };
    for (const auto& c : cases) {
        CAPTURE(c.trap);
        std::string ends;
        for (const Gesture move : {Gesture::none, Gesture::up, Gesture::down}) {
            ends += meet(c.trap, move);
            recover();
        }
        CHECK(ends == c.ends);
    }
}
TEST_CASE_FIXTURE(Traps, "who is protected passes a deadly trap") {
    SUBCASE("by a shield, which he keeps") {
        ItemsFactory::factory->UseItem(ITEM_PROTECT, 10);
        CHECK(meet("Trap05Trigger") == '.');
        CHECK(ItemsFactory::factory->IsItemProtected());
    }
    SUBCASE("while he blinks") {
        hero.OnHurt(1);
        CHECK(meet("Trap05Trigger") == '.');
    }
    SUBCASE("in a rush, in which he couldn't jump") {
        hero.wingControl->SetWingType(WING_RUSH, 1000);
        CHECK(meet("Trap01Trigger") == '.');
    }
    SUBCASE("right after a rush") {
        hero.wingControl->SetWingType(WING_RUSH, 20);
        REQUIRE(until([&] { return !hero.wingControl->CheckWingType(WING_RUSH); }));
        CHECK(meet("Trap01Trigger") == '.');
    }
    SUBCASE("right after he was a giant") {
        ItemsFactory::factory->UseItem(ITEM_SHAPECHANGED, 0.1f);
        REQUIRE(until([] { return !ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED); }));
        CHECK(meet("Trap01Trigger") == '.');
    }
}
TEST_CASE_FIXTURE(Traps, "a wound takes the last hit point, and the life with it") {
    hero.attribute->SetCurHp(1);
    CHECK(meet("Trap04Trigger") == 'x');
}

TEST_CASE_FIXTURE(Traps, "placers put as many traps as their kind says, and give all back") {
    const struct {
        std::string kind;
        std::set<std::size_t> counts;
    } cases[] = {{"Trap06Util", {1}}, {"Trap02Util", {3}}, {"Trap14Util", {0, 1, 2, 3}}};
    for (const auto& c : cases) {
        CAPTURE(c.kind);
        TrapUtil& util = placer(c.kind);
        Node& holder = make("<node/>");
        std::set<std::size_t> counts;
        std::set<double> lanes;
        for (int i = 0; i < 60; ++i) {
            util.Init("thorns", holder);
            counts.insert(std::size_t(holder.children().count()));
            for (const Node& trap : holder.children())
                lanes.insert(trap.worldPosition().x);
            util.Recycle();
        }
        CHECK(counts == c.counts);
        CHECK(lanes == std::set<double>{-12, 0, 12});
    }
}
TEST_CASE_FIXTURE(Traps, "a placed bar is low or high and lifted; from the pool it comes low") {
    TrapUtil& util = placer("Trap01Util");
    std::set<std::pair<bool, double>> seen;
    for (int i = 0; i < 20; ++i) {
        util.Init("spikes_wide", road);
        const Ref<Trap01Trigger> bar = util.traps.at(0)->component<Trap01Trigger>();
        seen.emplace(bar->isHigh, bar->node().worldPosition().y);
        util.Recycle();
        CHECK(!bar->isHigh);
    }
    CHECK(seen == std::set<std::pair<bool, double>>{{false, 0}, {true, 5}});
}
TEST_CASE_FIXTURE(Traps, "a bar of the road looks as it has to be passed") {
    for (const char* name : {"chance_bar", "chance_stones"}) {
        CAPTURE(name);
        Node& placer = lay(name, 900);
        std::set<bool> seen;
        for (int i = 0; i < 20; ++i) {
            showAnew(placer);
            const Trap01Trigger& bar = *placer.componentBelow<Trap01Trigger>();
            CHECK(bar.node().child("high")->active() == bar.isHigh);
            CHECK(bar.node().child("low")->active() != bar.isHigh);
            seen.insert(bar.isHigh);
        }
        CHECK(seen.size() == 2);
    }
}
// The placer once gave it back a second time, and so took it from the road on which it stood by then.
TEST_CASE_FIXTURE(Traps, "a placed trap that was knocked away belongs to its next borrower") {
    Node& placer = lay("roaming_thorns", 900);
    Node& bush = *placer.component<TrapUtil>()->traps.at(0);
    step();
    strike(bush, "Skill").destroy();
    REQUIRE(until([&] { return parked(bush); }));
    REQUIRE(&lay("thorns", 2000, 12) == &bush);
    step();
    CHECK(bush.worldPosition().x == 12);
    placer.setActive(false);
    CHECK(bush.shown());
}
TEST_CASE_FIXTURE(Traps, "placers with a way of their own") {
    TrapUtil& slalom = placer("Trap11Util", "shiftLength='3'");
    slalom.Init("thorns", road);
    const double side = slalom.traps.at(1)->worldPosition().x;
    CHECK(std::abs(side) == 3);
    CHECK(slalom.traps.at(0)->worldPosition().x == -12 - side);
    CHECK(slalom.traps.at(2)->worldPosition().x == 12 - side);

    TrapUtil& own = placer("Trap09Util", "trapTag='saw'");
    own.Init("thorns", road);
    CHECK(own.traps.at(0)->name == "saw");

    TrapUtil& path = *make("<node at='0 0 5000'><Trap03Util controller='.' speed='1'/><SplinePath/>"
                           "<node at='-10 0 0'/><node at='10 0 0'/></node>")
                          .component<TrapUtil>();
    path.Init("saw", road);
    CHECK(until([&] { return path.traps.at(0)->worldPosition().x > 9; }, 2));
    CHECK(until([&] { return path.traps.at(0)->worldPosition().x < -9; }, 2));
}

TEST_CASE_FIXTURE(Traps, "an obstacle never hides the hero: it is wrecked in a crash, fades once passed, and is whole when used again") {
    const auto blockAt = [&](int x) -> Node& {
        return make("<node layer='Track' at='" + std::to_string(x) + " 0 " + std::to_string(at().z + 60)
                    + "'><Model/><DeadTrigger/><Wreck/><BoxTrigger size='9 16 3' centre='0 8 0'/></node>");
    };
    Node &hit = blockAt(0), &beside = blockAt(12);
    const int before = health();
    while (health() == before && at().z < hit.worldPosition().z)
        step(1);
    CHECK(hit.component<Model>()->alpha == 0);
    CHECK(beside.component<Model>()->alpha > 0.5f);
    step(12);
    CHECK(beside.component<Model>()->alpha == 0);
    hit.setActive(false);
    hit.setActive(true);
    CHECK(hit.component<Model>()->alpha == 1);
}
