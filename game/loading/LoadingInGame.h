#pragma once
#include "game/ui/GameScreen.h"

class LoadingBar;

// The screen between menus, runs and battles. It leaves the old scene, loads the new one behind a bar that
// tells the truth, and at 100 % lets the run begin or opens the menu that follows.
//
//     LoadingInGame::Show(LoadingInGame::Start_Game);
class LoadingInGame : public GameScreen<LoadingInGame> {
public:
    static constexpr const char* Name = "LoadingInGameUI";
    enum Flag { Start_Game = 1, Next_Level, Menu, Start_PVP, Start_PVE };
    static void Show(int flag);  // again while it loads: the later one counts
    static void Prepare();       // for the screens that end a run: its picture has given its memory back meanwhile
    static void loadData();      // puts the best results into the cells, for the run to beat

    void started() override;
    void frameStep(float dt) override;
    void OnClose() override {}  // the back key does nothing here
    static void describe(Description<LoadingInGame>& d);

private:
    void leaveMenus();
    void prepareGame() const;
    static void prepareMenu();
    float present() const;  // how much is done, 0 … 1
    void finish();
    void openMenu();
    Ref<LoadingBar> bar;
    std::vector<std::string> pagesOfGame;  // atlases that a run may need in any frame; those of the menus make room
    bool isNewYearActivity = false;
};
