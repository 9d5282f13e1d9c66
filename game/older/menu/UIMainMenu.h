#pragma once
#include "game/facade/UIPanelNames.h"
#include "game/ui/GameScreen.h"

class HeroView;
class Label;
class Particles;
class Sprite;

// The older main menu: the heroes one after the other, and the ways to the hero screen, help, ranks and activities.
class UIMainMenu : public GameScreen<UIMainMenu> {
public:
    static constexpr const char* Name = UIPanelNames::MainPanel;
    static void Show();

    void onLeft() { onSelectHero(-1); }
    void onRight() { onSelectHero(1); }
    void onSelectHero(int delta);
    void onPlay();
    void onClickSetting() { settingObj->setActive(!settingObj->active()); }
    void onClickMusic();
    void onClickHelp();
    void onClickAbout();
    void onClickActionA();  // the ranks on the web
    void onClickActionB();  // the activity centre
    void onKf();
    void OnClose() override;

    void PlayAnimOneMore();
    void stopParticles();
    void FlushAll();

    void enabled() override;
    void started() override;
    void frameStep(float dt) override;
    static void describe(Description<UIMainMenu>& d);

private:
    void showMusic();
    void unlockVoice() { lockselectHero = false; }

    Ref<HeroView> roles;
    Ref<Label> heroName;
    Ref<Node> herotext, heroselected, herolife, settingObj;  // the first three hold a title, a mark and a star for each
    Ref<Sprite> music;
    Ref<Particles> ROLES_Particle;
    bool lockselectHero = false;  // the voice of `heroMusicID` is playing
    int heroMusicID = 0;
};
