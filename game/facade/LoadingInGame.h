#pragma once
#include "engine/scene/Component.h"

class Label;
class Sprite;

// The screen between menus, runs and battles. It leaves the old scene, loads the new one behind a bar that
// tells the truth, and at 100 % lets the run begin or opens the menu that follows.
//
//     LoadingInGame::Show(LoadingInGame::Start_Game);
class LoadingInGame : public Component {
public:
    static constexpr const char* Name = "LoadingInGameUI";
    enum Flag { Start_Game = 1, Next_Level, Menu, Start_PVP, Start_PVE };
    static void Show(int flag);        // again while it loads: the later one counts

    void started() override;
    void frameStep(float dt) override;
    static void describe(Description<LoadingInGame>& d);
private:
    void leaveMenus();
    float present() const;             // how much is done, 0 … 1
    void show(float progress);
    void finish();
    void openMenu();
    Ref<Sprite> spProgress;
    Ref<Label> labProgress;
    Ref<Node> tran;                    // the runner on the bar
    bool isNewYearActivity = false;
    int percent = -1;                  // as shown
    float startX = 0;                  // of the runner
};
