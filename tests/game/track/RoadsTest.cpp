/*
 * Reduces the roads to rows of obstacles, each telling what a hero must do in each of three lanes,
 * and checks that every row leaves time to pass the next. Pieces are copied from their templates,
 * their hazards gathered into rows once for each group, and the groups strung together as a
 * sequence may lay them. Neighbouring rows are then compared at the speed of the fastest level
 * that uses the road. The copies only serve to be measured; no run takes place.
 */
#include "engine/data/Table.h"
#include "engine/world/Volume.h"
#include "game/basics/LevelAttribute.h"
#include "game/basics/Scale.h"
#include "game/run/LevelManager.h"
#include "game/run/road/ExtractObstruct.h"
#include "game/run/road/MapRandom.h"
#include "game/run/road/RoadManager.h"
#include "game/run/road/RoadUtil.h"
#include "game/run/road/SceneTransition.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/track/Hazard.h"
#include "game/track/traps/Trap01Trigger.h"
#include "game/track/traps/Trap11Util.h"
#include "tests/game/GameFixture.h"
#include <algorithm>
#include <cmath>
#include <deque>
#include <doctest/doctest.h>
#include <map>
#include <set>

// Shows for every road of every level that a hero at the level's speed can always get through: from wherever a row
// lets him pass, the next one can be passed with time enough between two moves, and mostly with one lane change.
namespace {
// What a lane asks for at a row: nothing, a jump, a slide, or that the hero be elsewhere.
enum Move { Run, Jump, Slide, Blocked };
struct Row {
    float at = 0;
    Move lanes[3] = {Run, Run, Run};
};
using Rows = std::vector<Row>;

// Seconds between two moves that well-meant swipes need, found with simulated players.
constexpr float SAME_BAR = 0.8f, JUMP_SLIDE = 0.55f, SLIDE_JUMP = 0.35f, TWO_CHANGES = 0.5f, BAR_CHANGE_BAR = 0.45f, TWO_LANES_ASIDE = 1.5f;
constexpr float LEVEL_GROWTH = 1.08f, ENDLESS_GROWTH = 1.5f;  // of the speed: 80 seconds; the most there is
constexpr float FIRST_OBSTACLE = 400;
constexpr float AFTER_AMBUSH = 1.6f;  // seconds from its end to the first row: who still strikes then is changing lanes

// Two lanes aside cost 1.5 whatever the moves. One lane aside from a jump to a slide takes the
// larger of 0.45 and 0.55, so 0.55; from a free lane to a jump it takes 0.5. Staying in a lane
// costs nothing unless both rows ask for a move.
float needed(Move before, Move next, int lanes) {
    const bool both = before != Run && next != Run;
    float time = lanes == 2 ? TWO_LANES_ASIDE : lanes ? (both ? BAR_CHANGE_BAR : TWO_CHANGES) : 0;
    if (both)
        time = std::max(time, before == next ? SAME_BAR : before == Jump ? JUMP_SLIDE : SLIDE_JUMP);
    return time;
}
// The lane from which there is no way on, or -1.
int deadEnd(const Row& row, const Row& next, float seconds) {
    // A blocked lane is skipped as a start, since nobody comes out of it. Each other lane needs at
    // least one lane of the next row that is open and can be reached in time.
    for (int lane = 0; lane < 3; ++lane) {
        if (row.lanes[lane] == Blocked)
            continue;
        bool way = false;
        for (int to = 0; to < 3; ++to)
            way |= next.lanes[to] != Blocked && seconds >= needed(row.lanes[lane], next.lanes[to], std::abs(to - lane));
        if (!way)
            return lane;
    }
    return -1;
}

struct Roads : GameFixture {
    Node& root = *scene.templates.copy("world/level_roads", scene.stage.root(), false);
    RoadManager& road = *root.component<RoadManager>();
    std::map<std::string, std::vector<Rows>> pieces;        // by name; of each group its rows
    std::map<std::string, std::vector<std::string>> names;  // of the groups
    std::map<std::string, float> lengths;
    std::map<std::string, float> exits;  // of ambushes, by piece and group: how far into it they end

    // A starter's balls count where they lie in wait, which is the sum of the record's place, the
    // starter's shift and the ball's own offset.
    void put(Rows& rows, const ObstructData& record) {
        for (const SnowBallParam& ball : record.snowBallData.snowBallParam)
            put(rows, ball.snowName, record.position + record.snowBallData.movePosition + ball.offset);
        put(rows, record.name, record.position);
    }
    void put(Rows& rows, const std::string& name, Vec3 place) {
        Ref<Node> thing;
        for (const char* folder : ObjectPool::FOLDERS)
            if (const std::string file = textOf("world/{}/{}", folder, name); scene.templates.has(file))
                thing = scene.templates.copy(file, scene.stage.root(), false);
        CAPTURE(name);
        // A name found in none of the pool's folders stops the test, since leaving it out would
        // make the road look freer than it is.
        REQUIRE(thing);
        putHazards(rows, *thing, place);
        if (const Ref<Trap01Trigger> bar = thing->component<Trap01Trigger>(); bar && !bar->highLook.empty()) {
            bar->SetHigh(true);  // a placer may raise it
            // The second reading falls into the same row. A bar that asks for a jump when low and
            // a slide when high therefore blocks its lane, as the hero can't count on either.
            putHazards(rows, *thing, place);
        }
        if (const Ref<TrapUtil> placer = thing->component<TrapUtil>())
            putAllItMayPlace(rows, *placer, place);
        thing->destroy();
        scene.stage.finish();
    }
    // Takes every point as occupied at once, the hardest case, whatever the placer picks in a run.
    void putAllItMayPlace(Rows& rows, const TrapUtil& placer, Vec3 place) {
        const Ref<Trap11Util> slalom = placer.node().component<Trap11Util>();
        const float shift = slalom ? slalom->shiftLength : 0;
        // Without a slalom both shifts are zero and equal, so the set holds one entry and the
        // thing is put there once.
        for (const Ref<Node>& point : placer.positions)
            for (const float aside : std::set{-shift, shift})
                put(rows, placer.trapName, place + point->localPosition() + Vec3{aside, 0, 0});
    }
    static void putHazards(Rows& rows, const Node& thing, Vec3 place) {
        thing.eachBelow<Hazard>([&](Hazard& hazard) {
            const Ref<BoxTrigger> box = hazard.node().component<BoxTrigger>();
            if (!box || hazard.pass() == Hazard::Pass::Anyhow)
                return;
            // Half the hero's width is added to half the box, so that below he can be treated as a
            // point in the middle of his lane.
            const float x = place.x + box->centre.x, half = box->size.x / 2 + Scale::BODY_WIDTH / 2;
            // Hazards less than 10 apart along the road are met as one, and the row keeps the
            // place of the first.
            auto row = std::find_if(rows.begin(), rows.end(), [&](const Row& each) { return std::abs(each.at - place.z) < 10; });
            if (row == rows.end())
                row = rows.insert(rows.end(), Row{place.z});
            // The middles of the lanes lie at minus one lane width, at zero and at plus one.
            for (int lane = 0; lane < 3; ++lane)
                if (std::abs(Scale::LANE * float(lane - 1) - x) < half) {
                    const Move move = hazard.pass() == Hazard::Pass::Jumping ? Jump : hazard.pass() == Hazard::Pass::Sliding ? Slide : Blocked;
                    // A free lane takes on the new demand and an equal one changes nothing, but a
                    // jump and a slide together can't both be done, so the lane is blocked.
                    row->lanes[lane] = row->lanes[lane] == Run || row->lanes[lane] == move ? move : Blocked;
                }
        });
    }
    // Each piece is measured once and kept. Choices hold pointers to these rows, which stay valid
    // because a std::map doesn't move its values and a filled list isn't added to again.
    const std::vector<Rows>& groupsOf(const std::string& piece) {
        std::vector<Rows>& groups = pieces[piece];
        if (!groups.empty())
            return groups;
        const Ref<Node> copy = scene.templates.copy("world/roads/" + piece, scene.stage.root(), false);
        REQUIRE(copy);
        const RoadUtil& ends = *copy->component<RoadUtil>();
        lengths[piece] = ends.m_end->localPosition().z;
        for (const ObstructConfig& group : copy->componentBelow<ExtractObstruct>()->obstructConfig) {
            Rows rows;
            if (const Ref<Node> bridge = copy->child("bridge"))  // as if it broke
                putHazards(rows, *bridge, bridge->localPosition());
            if (const Ref<Node> edge = copy->child("edge"))
                putHazards(rows, *edge, edge->localPosition());
            // Works on a copy, because the position is changed below.
            for (ObstructData record : group.obstructData)
                if (ExtractObstruct::waits(record.name)) {
                    // Where the road bends its middle isn't at x 0. Taking the middle away leaves
                    // the distance to the side, which is what the lanes are measured by.
                    record.position.x -= float(ends.middleNear(Point{} + record.position).x);
                    put(rows, record);
                }
            // The checks compare neighbours and use the first and last row of a piece, so the
            // order along the road matters.
            std::sort(rows.begin(), rows.end(), [](const Row& a, const Row& b) { return a.at < b.at; });
            groups.push_back(rows);
            names[piece].push_back(group.name);
            if (const Ref<Node> exit = copy->child(group.name + "/exit"))
                exits[piece + "/" + group.name] = float(exit->worldPosition().z);
        }
        copy->destroy();
        scene.stage.finish();
        return groups;
    }

    // What each entry of a sequence may lay.
    struct Choice {
        const Rows* rows;
        std::string name;
        float length;
    };
    // The outer list follows the road, the inner one holds what may lie at that spot. An entry
    // from the library adds one spot with several choices, a package adds a spot with a single
    // choice for each of its pieces.
    std::vector<std::vector<Choice>> choicesOf(const MapRandom& sequence) {
        std::vector<std::vector<Choice>> all;
        for (const MapContentArr& stretch : sequence.mapContentArrList)
            for (const MapContent& entry : stretch.mapContents) {
                if (entry.type == MapType::特殊)
                    continue;
                const bool package = entry.type == MapType::打组;  // its pieces come one after the other
                if (!package)
                    all.emplace_back();
                // Both mapID and the numbers in an item count from 1. An item 3_2 means the third
                // piece of the scene and its second group, which are indices 2 and 1.
                for (std::string_view item : Parts((package ? sequence.mapPackage : sequence.mapLib).at(std::size_t(entry.mapID - 1)).maps, ',')) {
                    const std::size_t mark = item.find('_');
                    const std::string& piece = road.GetScene(stretch.SceneID).at(std::size_t(intOf(item.substr(0, mark)) - 1));
                    const std::size_t group = std::size_t(intOf(item.substr(mark + 1)) - 1);
                    // Has to come before the next line, which reads the names and lengths that
                    // this call fills in.
                    const Rows& rows = groupsOf(piece).at(group);
                    (package ? all.emplace_back() : all.back()).push_back({&rows, piece + "/" + names[piece].at(group), lengths[piece]});
                }
            }
        return all;
    }
    // What a piece of the tunnel may lay.
    std::vector<Choice> tunnelGroups() {
        const std::string name{road.transitionPiece()};
        const Ref<Node> piece = scene.templates.copy("world/roads/" + name, scene.stage.root(), false);
        std::vector<Choice> choices;
        for (const Ref<Node>& group : piece->component<SceneTransition>()->coinGrounp) {
            // The deque keeps its elements in place when it grows, so the pointers handed out in
            // the choices stay good.
            Rows& rows = tunnel.emplace_back();
            for (Node& thing : group->children())
                putHazards(rows, thing, thing.localPosition());
            choices.push_back({&rows, name + "/" + group->name, piece->component<RoadUtil>()->m_end->localPosition().z});
        }
        piece->destroy();
        scene.stage.finish();
        return choices;
    }
    void check(const std::string& where, const Row& row, const Row& next, float apart, float speed) {
        // Distance over speed gives the seconds between the rows. A place is reported once only,
        // though several sequences may contain it.
        const int lane = deadEnd(row, next, apart / speed);
        if (lane >= 0 && reported.insert(where).second)
            FAIL_CHECK(where << ": no way on from lane " << lane << " of the row at " << row.at << " at speed " << speed);
    }
    static void checkClearRoad(float way, const std::vector<Choice>& next, float speed) {
        for (const Choice& each : next) {
            CAPTURE(each.name);
            // An empty next piece counts with its whole length. At a speed of 100, 1.6 seconds ask
            // for 160 of clear road after the ambush.
            CHECK((way + (each.rows->empty() ? each.length : each.rows->front().at)) / speed >= AFTER_AMBUSH);
        }
    }
    void checkSequence(const MapRandom& sequence, float speed) {
        auto entries = choicesOf(sequence);
        // Several stretches are joined by tunnels. Two spots with the same choices, put at the
        // end, cover the ways from the last entry into a tunnel, from one tunnel piece to the next
        // and from there to the first entry.
        if (sequence.mapContentArrList.size() > 1)
            entries.insert(entries.end(), 2, tunnelGroups());
        REQUIRE(!entries.empty());
        // Only the opening of a run needs this clear stretch.
        for (const Choice& first : entries.front()) {
            CAPTURE(first.name);
            CHECK((first.rows->empty() || first.rows->front().at >= FIRST_OBSTACLE));
        }
        for (std::size_t i = 0; i < entries.size(); ++i)
            for (const Choice& a : entries[i]) {
                // Only groups with an exit have an entry here. What is left of the piece after the
                // exit counts towards the clear road.
                if (const auto exit = exits.find(a.name); exit != exits.end())
                    checkClearRoad(a.length - exit->second, entries[(i + 1) % entries.size()], speed);
                for (std::size_t k = 1; k < a.rows->size(); ++k)
                    check(a.name, (*a.rows)[k - 1], (*a.rows)[k], (*a.rows)[k].at - (*a.rows)[k - 1].at, speed);
                if (a.rows->empty())
                    continue;
                // The remainder leads from the last entry back to the first, as if the sequence
                // started over. In a piece 600 long, a last row at 550 and a next one at 40 are
                // 600 - 550 + 40 = 90 apart.
                for (const Choice& b : entries[(i + 1) % entries.size()])
                    if (!b.rows->empty())
                        check(a.name + " then " + b.name, a.rows->back(), b.rows->front(), a.length - a.rows->back().at + b.rows->front().at, speed);
            }
    }
    float endlessSpeed() {
        const Ref<Node> hero = scene.templates.copy("world/hero", scene.stage.root(), false);
        const float speed = hero->component<Player>()->m_moveSpeed;
        hero->destroy();
        scene.stage.finish();
        return speed;
    }
    std::set<std::string> reported;
    std::deque<Rows> tunnel;  // one for each group
};
}  // namespace

TEST_CASE_FIXTURE(Roads, "there is a way through every road at the speed of its levels") {
    LevelManager& levels = *scene.stage.root().add<LevelManager>();
    levels.ReadGameLevel();
    // Scenes count from 1, so index 0 stays unused. Each slot ends up with the speed of the
    // fastest level on that road.
    std::vector<float> speeds(std::size_t(root.children().count()) + 1);
    for (int id = -20; id <= 200; ++id)
        if (const LevelAttribute* level = levels.levelOf(id))
            speeds.at(std::size_t(level->sceneId)) = std::max(speeds.at(std::size_t(level->sceneId)), level->moveSpeed);
    int number = 0;
    for (Node& each : root.children()) {
        const bool endless = each.name == "endless";
        // The number goes up only for roads that aren't the endless one, so it keeps in step with
        // the scene ids wherever that one stands among the children.
        const float speed = endless ? endlessSpeed() * ENDLESS_GROWTH : speeds.at(std::size_t(++number)) * LEVEL_GROWTH;
        CAPTURE(each.name);
        // A road that no level uses has kept the speed 0, and there is nothing to divide by.
        if (speed > 0)
            checkSequence(*each.component<MapRandom>(), speed);
    }
    for (const char* place : {"meadow", "cherry", "volcano", "snow", "royal"}) {
        std::set<std::string> kinds;
        for (int piece = 1; piece <= 12; ++piece) {
            // Called for what it stores: the names read below are there only once the piece has
            // been measured.
            groupsOf(textOf("scene_{}_{}", place, piece));
            for (const std::string& name : names[textOf("scene_{}_{}", place, piece)])
                kinds.insert(name);
        }
        // Groups of the same name count once, so a place needs 15 different ones over its twelve
        // pieces.
        CHECK(kinds.size() >= 15);
    }
}
