#include "game/run/road/ExtractObstruct.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/run/road/MapObstructManager.h"
#include "game/run/road/ObjectUtil.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/pets/PetFailed.h"
#include "game/track/pickups/CoinCreated.h"

static constexpr int FIRST_PET = 100;  // "pet" with a lower number is a pickup

bool ExtractObstruct::waits(std::string_view name) {
    return name != "collect" && name != "money" && !name.starts_with("pet") && !name.starts_with("coin");
}

void ExtractObstruct::Create(ObjectUtil& piece, int group) {
    if (group < 0 || group >= int(obstructConfig.size()))
        return;
    node().name = textOf("zhangai---{}", group + 1);
    for (const ObstructData& each : obstructConfig[std::size_t(group)].obstructData) {
        const std::string_view name = each.name;
        const Point place = node().worldPosition() + each.position;
        if (waits(name))
            MapObstructManager::self->AddObstruct(node(), each);
        else if (name == "collect")
            collectPoint = each.collectPoint.localPosition;
        else if (name == "pet_sp") {
            Player::self->petFailed->position = place;
            Player::self->petFailed->Reset();
        } else if (name.starts_with("pet")) {
            const int number = intOf(name.substr(3));
            number >= FIRST_PET ? piece.CreatePet(place, number) : piece.CreatePetIcon(place, number);
        } else  // "coin…" or "money"
            layCoins(each);
    }
}

void ExtractObstruct::layCoins(const ObstructData& data) {
    const Ref<Node> row = ObjectPool::self->getObject("money");
    if (!row)
        return;
    row->setParent(node());
    data.place(*row);
    row->setActive(true);
    if (const Ref<CoinCreated> coins = row->component<CoinCreated>())
        coins->Create(data.splineData);
}

void ExtractObstruct::Recycle() {
    MapObstructManager::self->drop(node());
    for (Node& child : node().children())
        ObjectPool::self->addObject(child);
}

void ExtractObstruct::describe(Description<ExtractObstruct>& d) { d.field("group", &ExtractObstruct::obstructConfig); }
