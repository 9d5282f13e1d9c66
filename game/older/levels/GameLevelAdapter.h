#pragma once
#include "engine/data/Table.h"
#include "game/core/Ids.h"
#include "game/level_map/rules/LittleLevelData.h"
#include "game/older/levels/ListAdapter.h"
#include <map>
#include <vector>

class NimAnimation;

// Shows levels in a CustomGrid. The rows of the first screen slide in one after the other.
class GameLevelAdapter : public ListAdapter {
public:
    std::vector<LevelId> levelIds;

    void OnItem(int index, int viewIndex, Node& item) override;
    int getCount() const override { return int(levelIds.size()); }
    Row<LittleLevelData> getItem(int index) const override;
    Ref<Node> getGameObejct(int index) const override;
    bool isInitFinish() const override { return isInit; }
    static void describe(Description<GameLevelAdapter>& d);

private:
    void onAnimaEvent(NimAnimation& target, bool intro, bool finish);

    std::map<int, Ref<Node>> tmps;  // by row
    int animaCount = 0;
    bool isInit = false;
};
