#pragma once
#include "game/core/Ids.h"
#include "game/ui/GameScreen.h"

class Label;
class LevelSuggestion;
class LittleLevelData;

// What the older screens before and after a level share: its goal, stars, drops, rewards and the suggestion.
class OlderLevelScreen : public AnyScreen {
public:
    static void describe(Description<OlderLevelScreen>& d);

protected:
    const LittleLevelData& level() const;
    static bool exists(LevelId level);
    void showLevel(int starsLit, bool countsDrops);  // the latter: only the drops that the run has found, with their counts

    LevelId curLevelId{1};
    Ref<Node> stars, reWardNo;
    Ref<LevelSuggestion> suggestion;

private:
    Ref<Label> target;
    Ref<Node> gamereWard, droplist, drops;  // the last: the word before `droplist`
};
