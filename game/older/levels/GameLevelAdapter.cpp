#include "game/older/levels/GameLevelAdapter.h"
#include "engine/scene/Description.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/older/levels/LittleLevelItemUI.h"
#include "game/ui/animations/NimAnimation.h"
#include "game/ui/animations/NimSlideAnima2.h"

static constexpr float ONE_AFTER_ANOTHER = 0.2f;  // seconds

void GameLevelAdapter::OnItem(int index, int viewIndex, Node& item) {
    const Ref<LittleLevelItemUI> row = item.component<LittleLevelItemUI>();
    std::erase_if(tmps, [&](const auto& known) { return known.second == &item; });
    tmps[index] = &item;
    if (!row)
        return;
    row->setIndex(index);
    row->BindLevel(levelIds.at(std::size_t(index)).value);
    if (!row->anima || isInit)
        return;
    ++animaCount;
    row->anima->callback.add(this, &GameLevelAdapter::onAnimaEvent);
    row->ShowAnima(true, float(viewIndex) * ONE_AFTER_ANOTHER, false, true);
}
void GameLevelAdapter::onAnimaEvent(NimAnimation& target, bool intro, bool finish) {
    if (!intro || !finish)
        return;
    target.callback.remove(this, &GameLevelAdapter::onAnimaEvent);
    isInit = --animaCount <= 0;
}
Row<LittleLevelData> GameLevelAdapter::getItem(int index) const {
    return ModelLevel_ReadDatas::Alldata->GetLittleLevelData(levelIds.at(std::size_t(index)));
}
Ref<Node> GameLevelAdapter::getGameObejct(int index) const {
    const auto found = tmps.find(index);
    return found == tmps.end() ? nullptr : found->second;
}

void GameLevelAdapter::describe(Description<GameLevelAdapter>& d) { d.plain(); }
