#include "game/track/pickups/MysteryBoxTrigger.h"
#include "engine/scene/Description.h"
#include "game/basics/Constants.h"
#include "game/basics/Pooled.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/items/Coins.h"
#include "game/shop/rules/UIBigGiftsManager.h"

static constexpr int BALLOON_COINS = 100;
static constexpr struct {
    const char* tag;
    int entry;
} FINDS[] = {
    // entries of the cell Collect_Fragment
    {"cyanfushi", 0}, {"greendfushi", 1}, {"bluefushi", 2}, {"redfushi", 3}, {"yellowdfushi", 4}, {"drop_icon_yarrow", 10},
};

bool MysteryBoxTrigger::isFor(const Node& collider) const { return collider.name == Constants::NAME_PLAYER; }

Node& MysteryBoxTrigger::thing() const { return node().component<Pooled>() ? node() : *node().parent(); }

void MysteryBoxTrigger::taken() {
    Player& hero = *Player::self;
    const Node& carrier = thing();
    if (carrier.tag == Constants::NAME_SCROLL)
        return hero.attribute->AddItemCount(1);
    for (const auto& find : FINDS)
        if (carrier.tag == find.tag)
            return GameDataManager::addVal(G_DataType::Collect_Fragment, find.entry, 1);
    if (carrier.name == "map_balloon")
        return takeBalloon();
    if (carrier.name == "WaterMelon")
        GameConfig::gameInterface->ShowFruitWord(Coins::earn(hero.fruitCoinCount));
}

// The balloon leads to an offer after the run. Where no offer can follow, it holds coins.
void MysteryBoxTrigger::takeBalloon() {
    if (GameConfig::gameInterface->balloonBringsOffer())
        return UIBigGiftsManager::noteBalloon(true);
    Player::self->attribute->AddCoin(BALLOON_COINS);
    GameConfig::gameInterface->ShowFruitWord(BALLOON_COINS);
}
void MysteryBoxTrigger::describe(Description<MysteryBoxTrigger>& d) { d.plain(); }
