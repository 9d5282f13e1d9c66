#include "game/older/levels/OlderLevelScreen.h"
#include "engine/base/Text.h"
#include "engine/data/Table.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include "game/level_map/rules/DropItem.h"
#include "game/level_map/rules/LevelMission.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/level_map/rules/LittleLevelData.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/older/levels/LevelSuggestion.h"

static constexpr auto levels = ModelLevel_ReadDatas::Alldata;

bool OlderLevelScreen::exists(LevelId level) { return bool(levels->GetLittleLevelData(level)); }
const LittleLevelData& OlderLevelScreen::level() const { return *levels->GetLittleLevelData(curLevelId); }

// A slot for each id; `countOf` gives its label, or −1 to leave it out and 0 for no label.
template <class Count> static void fill(Node& slots, const std::vector<int>& ids, Count countOf) {
    std::size_t place = 0;
    for (Node& slot : slots.children()) {
        const Row<DropItem> drop = place < ids.size() ? levels->DropLists.row(ids[place++]) : nullptr;
        const int count = drop ? countOf(*drop) : -1;
        slot.setActive(count >= 0);
        if (count < 0)
            continue;
        slot.child("icon")->component<Sprite>()->setPicture(ItemManager::instance->GetItem(drop->Item_ID).spriteName);
        slot.componentBelow<Label>()->setText(count ? textOf("x{}", count) : "");
    }
}
void OlderLevelScreen::showLevel(int starsLit, bool countsDrops) {
    std::string goal;
    for (const int id : level().unDoneMissionIds)
        if (const Row<LevelMission> mission = levels->MissionList.row(id))
            goal += mission->Mission_Desc;
    std::erase(goal, ',');
    target->setText(goal);
    int place = 0;
    stars->eachBelow<Sprite>([&](Sprite& star) { star.setPicture(place++ < starsLit ? "star" : "star_black"); });
    fill(*gamereWard, level().rewardItemIds, [](const DropItem& drop) { return drop.Item_num; });
    fill(*droplist, level().curDropItemIds, [&](const DropItem& drop) {
        const int found = countsDrops ? LevelResult::found(drop) : 0;
        return countsDrops && found <= 0 ? -1 : found;
    });
    bool dropsAny = false;
    for (const Node& slot : droplist->children())
        dropsAny |= slot.active();
    drops->setActive(dropsAny);
}

void OlderLevelScreen::describe(Description<OlderLevelScreen>& d) { CHILDREN(d, stars, reWardNo, suggestion, target, drops, droplist, gamereWard); }
