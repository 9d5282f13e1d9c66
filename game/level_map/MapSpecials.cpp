#include "game/level_map/MapSpecials.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/AlphaTween.h"
#include "game/core/PlayerUtils.h"
#include "game/level_map/MapButtons.h"
#include "game/level_map/MapChapter.h"
#include "game/level_map/ModelLevelPosition.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/SpecialLevel.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"

static constexpr const char* SPECIAL_LEVEL = "screens/level_map/parts/special_level";
static constexpr const char* GUIDE_SHOWN = "Special_Level_Guid_Show";  // saved
static constexpr float GUIDE_SIZE = 1.08f;

static const DatasClass& levels() { return *ModelLevel_ReadDatas::Alldata; }

// A player who is past the first one needs no guide.
void MapSpecials::enabled() {
    const auto& all = levels().levelSpecialData.rows();
    if (!all.empty() && all.front().levelId < levels().lastLevelIndex() && !PlayerUtils::GetInt(GUIDE_SHOWN))
        PlayerUtils::Save(GUIDE_SHOWN, 1);
}

void MapSpecials::hide() {
    std::erase_if(specialLevelDatas, [](const Made& made) { return !made.special; });
    for (const Made& made : specialLevelDatas)
        made.special->node().setActive(false);
    if (guide)
        guide->endGuide();
}

bool MapSpecials::RefershSpecialLevel(const MapChapter& chapter) {
    for (const ModelLevel_SpecialData& data : levels().levelSpecialData.rows()) {
        if (!chapter.holds(LevelId(data.levelId)) || data.levelId > levels().AlreadyCompleteLevel() || SpecialLevel::isGone(data))
            continue;
        const Ref<SpecialLevel> special = make(data);
        special->node().setActive(true);
        special->showLevel(data, special->node().localPosition().x);
        if (!PlayerUtils::GetInt(GUIDE_SHOWN))
            beginGuide(data, *special);
    }
    return bool(guide);
}
Ref<SpecialLevel> MapSpecials::make(const ModelLevel_SpecialData& data) {
    for (const Made& made : specialLevelDatas)
        if (made.levelId == data.levelId && made.special)
            return made.special;
    const Ref<Node> made = Templates::current().copy(SPECIAL_LEVEL, *specialLevelContainer);
    const Vec2 place = node().component<ModelLevelPosition>()->ofSpecial(data.positionId);
    made->setLocalPosition({place.x, place.y, 0});
    specialLevelDatas.push_back({data.levelId, made->component<SpecialLevel>()});
    return specialLevelDatas.back().special;
}

void MapSpecials::beginGuide(const ModelLevel_SpecialData& data, SpecialLevel& original) {
    PlayerUtils::Save(GUIDE_SHOWN, 1);
    specailGuidShader->setActive(true);
    specailGuidShader->component<AlphaTween>()->restart();
    guided = &original;
    guide = Templates::current().copy(SPECIAL_LEVEL, *specialGuid)->component<SpecialLevel>();
    guide->node().setLocalScale(GUIDE_SIZE);
    guide->showLevel(data, original.node().localPosition().x, specailGuidShader);
    node().component<MapButtons>()->showTreeButton(false);
    node().component<ModelLevel_Gamelevel>()->isInForce = true;
}
// The map may still be gliding under the shade. The player may also have scrolled it away, and only a tap on the guide ends it.
void MapSpecials::lateStep(float) {
    if (!guide || !guided)
        return;
    node().component<MapChapter>()->keepInSight(guided->node());
    guide->node().setWorldPosition(guided->node().worldPosition());
}

void MapSpecials::describe(Description<MapSpecials>& d) { CHILDREN(d, specialLevelContainer, specialGuid, specailGuidShader); }
