#pragma once
#include "game/ui/GameScreen.h"
#include <string>
#include <vector>
class NimAnimation;
class Skeleton2D;
class Sprite;
class TextureWidget;
enum class GameMode;

// The title: the chosen hero on his stand, the two modes of the game, and the ways to activities, packs
// and settings. It opens after the start and whenever the player comes back to the menus. Its first
// start step of a program gives the gifts that wait; a new player's first visit brings a whole list.
class SelectModePanel : public GameScreen<SelectModePanel> {
public:
    static constexpr const char* Name = "SelectModePanel";

    void OnClickClassicMode();    // the endless run
    void OnClickAdventureMode();  // the level map
    void GoSelectRole(GameMode mode);

    void OnClickSetting() { showSettings(false); }
    void showSettings(bool forceHide);  // opens or closes the fan of small buttons
    void OnClickMusicButton();
    void OnClickAboutButton();
    void OnClickHelpButton();
    void OnClickServiceButton();
    void OnClickMoreGame();

    void OnClickSevenDayLogin();
    void OnClickNewActivity();
    void OnClickActivityCenter();
    void OnClickVIP();
    void OnClickMech();
    void OnClickMonth();
    void OnClickZandry();
    void OnClickStore();     // beside each kind of money
    void OnClickBuyPower();  // beside the energy
    void OnClickLoginBtn();
    void OnClose() override;  // leaves the game

    void CheckLoginBtn();             // shows the channel's login until it succeeded
    static std::string GivePaoZhu();  // the new year's firecrackers, once: what was given, or ""

    void setUp() override;
    void enabled() override;
    void started() override;
    void disabled() override;
    static void describe(Description<SelectModePanel>& d);

private:
    void showHero();
    void setOut(GameMode mode);
    void giveFirstGifts();
    void checkEdition();
    void showMusic();
    void onLogo(bool loaded);
    Routine musicAfterVoice();
    void ShowExitGame();

    Ref<Node> holder;  // of the hero
    Ref<Skeleton2D> spineAdventure, spineClassic;
    Ref<Sprite> spMusic, spNewActivity;
    Ref<TextureWidget> spNewActivityTexture;
    std::vector<Ref<NimAnimation>> buttonAnimas;  // the fan; the last one leads to more games
    Ref<NimAnimation> mTopAnima;                  // a channel's banner, where there is one
    Ref<Node> objKefu, objMoreGame, m_objectChanelZandry, objPallorLoginBtn, objVeltisLoginBtn;
    float fVoiceLengthOfAnnimersory = 2;  // seconds of the opening voice; then the menu's music comes
    bool bIsFirstEnterUI = true;
};
