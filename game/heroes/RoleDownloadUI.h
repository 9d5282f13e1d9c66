#pragma once
#include "game/core/GameEventDispatcher.h"
#include "game/core/Ids.h"
#include "game/ui/GameScreen.h"
class Label;
class ProgressBar;
class Sprite;

// The model of a hero has arrived. The battle lobby waits for this.
struct RoleModelDownloadEvent : GameEvent {
    static constexpr const char* TAG = "RoleModelDownloadEvent";
    HeroId hero;
    explicit RoleModelDownloadEvent(HeroId hero) : GameEvent(TAG), hero(hero) {}
};

// Downloads a hero who isn't on this device, shows the progress, and lets the player cancel. When the hero has arrived
// it closes and has the screens below show him. A failure is reported, changes nothing, and can be tried again.
class RoleDownloadUI : public GameScreen<RoleDownloadUI> {
public:
    static constexpr const char* Name = "RoleDownloadUI";

    static void Show(HeroId hero, int depth = -1);  // below 0: above the top panel
    void RefreshPage(HeroId hero);
    void OnLoadResult(bool arrived);
    void OnClickRetry() { RefreshPage(mRoleID); }
    void OnClose() override;
    void OnCanel(bool confirmed);

    void interfaceStep(float) override;
    static void describe(Description<RoleDownloadUI>& d);

private:
    void showProgress(float share);

    HeroId mRoleID;
    bool isFinish = true;  // it has answered, or was cancelled
    Ref<ProgressBar> spProgress;
    Ref<Label> labProgress, labDesc;
    Ref<Sprite> spLogo;
    Ref<Node> btnRetry;
};
