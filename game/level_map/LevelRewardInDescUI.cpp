#include "game/level_map/LevelRewardInDescUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/level_map/LevelDropItemUI.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/ui/animations/NimAnimation.h"

Node& LevelRewardInDescUI::part(int star, const char* name) const { return *node().child(textOf("rlReward{}/{}", star, name)); }

void LevelRewardInDescUI::show(const LittleLevelData& level, int paidStars) {
    const DatasClass& all = *ModelLevel_ReadDatas::Alldata;
    std::vector<DropItem> firsts;  // of each star up to the row's
    std::size_t paid = 0;          // so many of them
    for (int star = 1; star <= STARS; ++star) {
        const std::size_t i = std::size_t(star - 1);
        if (i < level.levelRewardIds.size())
            if (const std::vector<DropItem> drops = all.drops(level.levelRewardIds[i]); !drops.empty()) {
                firsts.push_back(drops[0]);
                paid += star <= paidStars;
            }
        LevelDropItemUI::fill(part(star, "rewards"), firsts, "X");
        std::size_t cell = 0;
        part(star, "rewards").eachBelow<LevelDropItemUI>([&](LevelDropItemUI& slot) { slot.node().child("paid")->setActive(cell++ < paid); });
        const Row<LevelConditions> condition = i < level.levelConditionsIds.size() ? all.conditions.row(level.levelConditionsIds[i]) : nullptr;
        part(star, "labCondition").component<Label>()->setText(condition ? condition->Condition_Desc : "");
        part(star, "spFlag").setActive(false);
    }
}
void LevelRewardInDescUI::flag(int star, const char* picture) {
    part(star, "spFlag").component<Sprite>()->setPicture(picture);
    part(star, "spFlag").setActive(true);
}
void LevelRewardInDescUI::stamp(int star, const char* picture) {
    if (part(star, "spFlag").active())
        return;
    flag(star, picture);
    part(star, "spFlag").component<NimAnimation>()->startIntro();
}
void LevelRewardInDescUI::describe(Description<LevelRewardInDescUI>& d) { d.plain(); }
