#include "game/runner/items/Coins.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "engine/sound/AudioSource.h"
#include "engine/world/CharacterController.h"
#include "game/basics/RunRoad.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/items/ItemsFactory.h"
#include <algorithm>
#include <cmath>

static constexpr float REACH = 5;                          // of a coin, each way
static constexpr float LONGEST_WAY = 60;                   // of the hero in one step; if he is farther away, he was placed there
static constexpr double STREAK = 0.4;                      // seconds between two coins that belong together
static constexpr double APART = 0.06;                      // seconds at least between two that ring
static constexpr std::size_t LOUD = 12;                    // notes of a streak; each later one is softer
static constexpr float SOFTER = 0.891f, SOFTEST = 0.501f;  // 1 and 6 decibels
static constexpr std::size_t MANY = 512;

// Steps below the top note, which a long streak goes round and round once it has been there.
static constexpr std::size_t ROUND[] = {1, 2, 1, 3, 2, 4, 2, 0};

Ref<Coins> Coins::self;

void Coins::created() {
    self = this;
    coins.reserve(MANY);
}
void Coins::started() {
    const Ref<Node> music = Stage::current().find("Music");
    if (const Ref<Node> sound = music ? music->below("sound_coin") : Ref<Node>())
        coinSound = sound->component<AudioSource>();
}

// --- On the road ---

void Coins::lay(int row, Point place, float comesFrom) {
    Coin coin{{}, row, comesFrom};
    coin.flight.lie(place);
    coins.push_back(coin);
}
void Coins::takeBack(int row) {
    if (row == 0)
        return;  // loose coins belong to no row
    std::erase_if(coins, [row](const Coin& coin) { return coin.row == row; });
}
bool Coins::has(int row) const {
    return std::any_of(coins.begin(), coins.end(), [row](const Coin& coin) { return coin.row == row; });
}
void Coins::throwOut(Point place) {
    Coin coin;
    coin.flight.throwOut(place, arc);
    coins.push_back(coin);
}

bool Coins::fruitIsDue() {
    if (!Player::self->ShowFruit || ++rowsSinceFruit != nextFruit)
        return false;
    restartFruit();
    return true;
}
void Coins::restartFruit() {
    const SideIntValue range = Player::self->fruitRange;
    rowsSinceFruit = 0;
    nextFruit = Random::current().range(range.min, range.max);
}

static bool within(Point place, Point low, Point high) {
    return place.x >= low.x && place.y >= low.y && place.z >= low.z && place.x <= high.x && place.y <= high.y && place.z <= high.z;
}
void Coins::sweep(Point low, Point high) {
    const Vec3 reach{REACH, REACH, REACH};
    std::erase_if(coins, [&](const Coin& coin) { return coin.comesFrom == 0 && within(coin.flight.place(), low + -reach, high + reach); });
}

void Coins::followHim() {
    for (Coin& coin : coins)
        if (coin.comesFrom > 0 && coin.flight.lies())
            coin.flight.lie(RunRoad::self->onHisBranch(coin.flight.place()));
}

// --- To the hero ---

void Coins::frameStep(float dt) {
    const Player& hero = *Player::self;
    if (hero.m_playerState == PlayerState::dead || hero.isRestart)
        std::erase_if(coins, [](const Coin& coin) { return coin.flight.thrown(); });
    if (hero.CheckGamePause())
        return;
    look.turn(dt);
    const PickupPull pull = PickupPull::now(magnetRange);
    const double from = hero.node().worldPosition().z;
    for (Coin& coin : coins) {
        if (coin.flight.lies()) {
            const float ahead = float(coin.flight.place().z - from);
            if (pull.reaches(coin.flight.place()))
                coin.flight.pull(pull);
            else if (coin.comesFrom > 0 && ahead <= coin.comesFrom)
                coin.flight.pull(PickupPull::anyway());
        }
        coin.flight.step(dt);
    }
}

// The hero collects with his whole body. A giant or a rushing hero collects with the larger volume that bosses aim at, which
// reaches into all lanes.
void Coins::fixedStep(float) {
    const Player& hero = *Player::self;
    const Volume* body = hero.controller.get();
    if (hero.bossTarget && hero.bossTarget->shown())
        body = hero.bossTarget->component<Volume>().get();
    const Vec3 half = body->shape().extent() + Vec3{REACH, REACH, REACH};
    const Point now = body->shape().centre;
    const Vec3 way = before - now;
    before = now;
    if (hero.CheckGamePause() || hero.isRestart)
        return;
    const float back = way.z < 0 && way.z > -LONGEST_WAY ? way.z : 0;
    const Point low = now + Vec3{-half.x, -half.y, back - half.z}, high = now + half;
    taken.clear();
    std::erase_if(coins, [&](const Coin& coin) {
        const Point place = coin.flight.place();
        const bool touched = within(place, low, high);
        if (touched)
            taken.push_back(place);
        return touched;
    });
    for (std::size_t i = 0; i < taken.size(); ++i) {  // a listener to the coin count may end the run
        earn(amount);
        ring(taken[i]);
    }
}

int Coins::earn(int found) {
    const int all = ItemsFactory::factory->CheckAItemUsed(ITEM_DOUBLECOIN) ? found * 2 : found;
    Player::self->attribute->AddCoin(all);
    return all;
}
void Coins::ring(Point place) {
    sing();
    if (sparks.empty())
        return;
    Node& spark = *sparks[nextSpark++ % sparks.size()];
    spark.setActive(false);  // from its start
    spark.setWorldPosition(place);
    spark.setActive(true);
}

// The notes of a streak climb, and then dance below the top: a trill of two would ring through a whole run.
void Coins::sing() {
    const double now = Stage::current().gameTime, since = now - lastRing;
    if (since < APART)
        return;
    nextNote = since < STREAK ? nextNote + 1 : 0;
    lastRing = now;
    if (!coinSound || notes.empty() || !GameConfig::gameInterface->IsOpenMusic())
        return;
    const std::size_t last = notes.size() - 1, below = nextNote > last ? ROUND[(nextNote - last - 1) % std::size(ROUND)] : 0;
    const float volume = nextNote < LOUD ? 1 : max(std::pow(SOFTER, float(nextNote - LOUD + 1)), SOFTEST);
    coinSound->playOnce(notes[min(nextNote, last) - min(below, last)], volume);
}

void Coins::draw(DrawList& list) {
    look.precious = ItemsFactory::factory->CheckAItemUsed(ITEM_DOUBLECOIN);
    for (const Coin& coin : coins)
        look.add(list, coin.flight.place());
    look.draw(list);
}

void Coins::describe(Description<Coins>& d) {
    using T = Coins;
    FIELDS(d, amount, magnetRange);
    d.field("throw", &T::arc);
    FIELDS(d, sparks, notes);
}
