#pragma once
#include "game/ui/GameScreen.h"

class LoadingBar;

// The loading screen between menus, runs and battles. It closes what the old scene showed, loads the new one behind
// a progress bar, and at 100 % starts the run or opens the next menu.
//
//     LoadingInGame::Show(LoadingInGame::Start_Game);
class LoadingInGame : public GameScreen<LoadingInGame> {
public:
    static constexpr const char* Name = "LoadingInGameUI";
    enum Flag { Start_Game = 1, Next_Level, Menu, Start_PVP, Start_PVE };
    static void Show(int flag);  // Called again while it loads, the later flag counts.
    static void Prepare();       // for screens that lead to it: reads its textures ahead
    static void loadData();      // puts the best results into the cells, for the run to beat

    void started() override;
    void frameStep(float dt) override;
    void OnClose() override {}  // the back key does nothing here
    static void describe(Description<LoadingInGame>& d);

private:
    void leaveMenus();
    void prepareGame() const;
    static void prepareMenu();
    float progress() const;  // 0 … 1
    void finish();
    void openMenu();
    Ref<LoadingBar> bar;
    std::vector<std::string> pagesOfGame;  // atlases that a run may need in any frame; those of the menus may be released
    bool isNewYearActivity = false;
};
