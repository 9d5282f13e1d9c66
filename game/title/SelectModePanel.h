#pragma once
#include "game/ui/GameScreen.h"
#include <string>
#include <vector>
class Button;
class HeroView;
class NimAnimation;
class RedDot;
class Skeleton2D;
class Sprite;
class TextureWidget;
struct HeroChosenEvent;
enum class GameMode;

// The title: the chosen hero, who runs ahead of the others, the two modes of the game, and the ways to activities,
// packs and settings. It opens after the start and whenever the player comes back to the menus. When it is opened for
// the first time it grants the gifts that are due, which for a new player is a whole list.
class SelectModePanel : public GameScreen<SelectModePanel> {
public:
    static constexpr const char* Name = "SelectModePanel";
    // Where other screens find the icons of heroes and pets. The later ones share the atlases of the first.
    static constexpr const char *OldHeroAtlas = "figures", *NewHeroAtlas = "figures", *OldPetsAtlas = "pets";

    void OnClickClassicMode();  // the endless run
    void OnClickAdventureMode() { enterAdventure(); }
    static void enterAdventure();  // what that button does, also where the title was never opened
    static void GoSelectRole(GameMode mode);

    void OnClickSetting() { showSettings(false); }
    void showSettings(bool forceHide);  // opens or closes the fan of small buttons
    void OnClickMusicButton();
    void OnClickAboutButton();
    void showMusic();  // updates the icon of the sound switch
    void OnClickHelpButton();
    void OnClickServiceButton();
    void OnClickDataRecoverBtn();
    void OnClickMoreGame();
    void OnClickMoreGameButton();  // despite its name, the sound switch with the older menus' music

    void OnClickSevenDayLogin();
    void OnClickNewActivity();
    void OnClickActivityCenter();
    void OnClickVIP();
    void OnClickMech();
    void OnClickMonth();
    void OnClickZandry();
    void OnClickStore();     // beside each kind of money
    void OnClickBuyPower();  // beside the energy
    void OnClickLoginBtn() { Login(); }
    void Login();
    void OpenActivity();      // the web page that ranks the heroes
    void TestAd();            // slides the banner in or out
    void OnClose() override;  // asks whether to end the game

    void CheckLoginBtn();  // shows the channel's login until it succeeded
    void CheckIosHandle();
    void ShowDoubleGiftBox();
    void ShowSnow();  // restarts the figures on the two mode buttons
    void ShowSnowFall();
    Routine ShowAd();  // the service's start-up advert, after a moment
    static void SetButtonSprite(Button& button, Sprite& sprite, std::string_view spriteName);
    static std::string GivePaoZhu();  // grants the new year's firecrackers, once; returns their line in the tip, or ""

    void setUp() override;
    void enabled() override;
    void refresh() override;
    void started() override;
    void disabled() override;
    static void describe(Description<SelectModePanel>& d);

private:
    void showHero();
    void onHeroChosen(HeroChosenEvent&);
    static void pushWarriorGift();
    static void greetLoginDay();
    void giveFirstGifts();
    void onLogo(bool loaded);
    Routine prepareNext(bool map);  // the screens that open from here
    Routine musicAfterVoice();
    void ShowExitGame();

    Ref<HeroView> view;
    Ref<Node> friends;  // places of the other heroes
    Ref<Skeleton2D> spineAdventure, spineClassic;
    Ref<Sprite> spMusic, spNewActivity;
    Ref<TextureWidget> spNewActivityTexture;
    Ref<RedDot> signInWaits;
    std::vector<Ref<NimAnimation>> buttonAnimas;  // the fan; the last one leads to more games
    Ref<NimAnimation> mTopAnima;                  // a channel's banner, where there is one
    Ref<Node> objKefu, mech, month, objMoreGame, m_objectChanelZandry, objPallorLoginBtn, objVeltisLoginBtn;
    Ref<Node> closeBtn, objNewActivity, objDataRecoverBtn, rlPallorChannelLogin, rlActivity;
    std::string UISnowfallTemplate;
    float fVoiceLengthOfAnnimersory = 2;  // seconds of the opening voice; then the menu's music comes
    bool bIsFirstEnterUI = true;
};
