#pragma once
#include "game/older/levels/OlderLevelScreen.h"
#include "game/ui/GameScreen.h"

class Button;
class Label;

// The older result of a level. It saves the level's stars and completion.
class ModelLevel_GameOver : public GameScreen<ModelLevel_GameOver, OlderLevelScreen> {
public:
    static constexpr const char* Name = "GameOverAccountPanel";
    static void GameOverShowTime();  // for the level that was just played

    void onNext() { leave(true); }
    void onBack() { leave(false); }
    void OnClose() override { onNext(); }
    void OnAnother();
    static void describe(Description<ModelLevel_GameOver>& d);

private:
    int saveResult();  // returns the stars
    void Flush(int curState);
    void leave(bool toMap);

    Ref<Label> gamesWin, score;
    Ref<Button> btnBack, btnNext;
    Ref<Node> targetComplete;
    bool isWin = false, isAlreadyComplete = false;
};
