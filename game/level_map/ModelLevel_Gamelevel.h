#pragma once
#include "game/core/Ids.h"
#include "game/level_map/ModelLevel_BigGiftsInterface.h"
#include "game/level_map/NoteInfo.h"
#include "game/ui/GameScreen.h"
#include <memory>
class MapButtons;
class MapChapter;
class MapSpecials;
struct ItemCountChangeEvent;
struct LevelStatueEvent;

// The chapter map, home of the adventure. This class leads the player's arrival: the gift of the level
// that was won, the path to the next one, special levels, the story. The rest is done by its parts:
// MapChapter, MapSpecials, MapButtons and EnergyCountdown.
//
//     ModelLevel_Gamelevel::Show(false, false);
//
// There is no `self` before its first showing: test it. From then on it is kept, and hears of each win.
class ModelLevel_Gamelevel : public GameScreen<ModelLevel_Gamelevel> {
public:
    static constexpr const char* Name = "Game_LevelPanel";
    static inline const Ref<ModelLevel_Gamelevel>& self = instance;
    static void Show(bool isHollin, bool isFromRolePanel);
    static void Prepare();  // builds it and reads its pictures ahead, so that it opens at once

    // Read and written by other screens, too
    int curSelectLevelId = 0;  // tapped last
    bool isInStory = false;    // a story plays on the map; it clears this at its end
    bool isInForce = false;    // the guide to the first special level waits for its tap
    bool isFromRolePanel = false;
    bool isFromLevelToWeaponUI = false;  // the weapon screen shows the map again when it closes
    bool showFingerInLevelDesc = false;  // a finger points at the start button of the first level
    bool ToLittleScroll = false, showScrollAnima = false;
    Ref<Node> spCoverForLevelRewardUI;  // keeps fingers off while a level's gift is shown

    void SetSelfValid(bool state) { node().setActive(state); }  // out of sight and back, as it was
    // Calls `show`, which opens another screen, and hides the map if one did open. That screen shows the map again.
    template <class Work> bool leaveFor(Work show) {
        show();
        SetSelfValid(onTop());
        return !node().active();
    }
    void RegisterInf(std::unique_ptr<ModelLevel_BigGiftsInterface> inf) { bigGiftInf = std::move(inf); }

    void RefershNewLevelPage(bool isFirstEnter);  // first: at the chapter where the player is
    void OpenLittleFingerById(int id);            // a finger points at this level
    void AddLittleFingerAfterFreshManGift();      // at the second one
    void ShowOpenNewLevelEffect(int levelID);
    void openGuidedLevel();  // the second one waits with its burst and its finger until the newcomer's gift is over

    void ResetLevelShowPosition(int index, bool shouldWait);  // scrolls to the level at this place in the chapter, from 1
    void ResetLevelToCenter();                                // to the furthest one
    void ResetLittleLevelCollider();                          // lets go of any level that a finger is holding down
    void SetSkeletonBtmBtnValid(bool state);                  // the snow over the activity layer's buttons
    static void UpdateTreeTexture();
    void ShowStarGoIntoTrainButton();                              // the stars that the last level has brought fly there
    static int GetIntParam(std::string_view key, int defaultVal);  // of the server

    // The note bubble tells each thing once in the player's life.
    static bool hasNoticeForLevel(int level);
    static void NoteForLevel(int level);
    void checkEndlessStatue();  // after the last lesson: there are other modes
    void hideNote(bool force);

    void chooseLevel(LevelId level, int specialFromLevel = 0);  // opens the screen before it
    // To be taken (`result`), or to be looked at: that only once, unless it is forced.
    void ShowGift(LevelId level, bool result, const Ref<Node>& spGift, bool force);

    // The buttons (MapDoors.cpp)
    void OnClickItem01Train();
    void OnClickItem02WeaponEnchant();
    void OnClickItem05VIPButton();
    void OnClickItem06PrizeCup();
    void OnClickSevenDayLogin();
    void OnClickNewYearActivity();
    void OnClickChristmasActivity();
    void OnClickChannelActivity();
    void OnClickPVE();
    void OnClickBuyGold();
    void OnClickBuyDiamond();
    void OnClickBuyPower();
    void OnClickComplain();
    void OnClickZandry();
    void OnClickPlayVideoBtn();
    void OnClickPlayAndroidVideo();
    void OnClickLastChapter() { turnTo(-1); }
    void OnClickNextChapter() { turnTo(1); }
    void OnClickBack();
    void OnClose() override;  // the back key; it waits while a story or a guide is shown

    // Which chapters a list of levels shows: BigLevelData::TYPE_NORMAL or TYPE_ACTIVITY
    int GameType = 0, PreGameType = 0;
    void setGameType(int type);
    int getGameType() const { return GameType; }
    void onNormal();
    void onAction();  // refused while there is no chapter of an activity

    // The page of an edition is a map with levels of its own.
    virtual void ShowPage(bool /*isHollin*/) {}
    virtual void channelOnEnable(bool /*isHollin*/) {}

    // For developers.
    static void showAllItems();  // logs what the player has
    static void CreateXML();     // writes a sample table of special levels
    void changeColor();          // plays the first level's path
    Routine dkasdjals();         // refreshes the page ten seconds later

    void setUp() override;
    void disabled() override;
    void enabled() override;
    void refresh() override;
    void started() override;
    void inputStep() override;
    static void describe(Description<ModelLevel_Gamelevel>& d);

private:
    bool onTop() const;
    void turnTo(int chapters);
    void TrueRefresh(int chapterIndex);
    Routine arrive();
    Routine openNewLevel();
    void showStory();
    void uncover() { spCoverForLevelRewardUI->setActive(false); }
    void OnLevelStatueChangeEvent(LevelStatueEvent& event);

    void OnItemChange(ItemCountChangeEvent& event);
    void OnClickNote() { hideNote(false); }

    NoteInfo mNoteInfo;
    bool needShowNoteForLevel5 = false;
    Ref<MapChapter> chapter;
    Ref<MapSpecials> specials;
    Ref<MapButtons> buttons;
    std::unique_ptr<ModelLevel_BigGiftsInterface> bigGiftInf;

    int lastLevel = 0;  // the furthest level at the last refresh; 0 before the first
    // What arrive() has still to show. It begins again with that when the map was hidden meanwhile.
    bool arriving = false;
    std::vector<LevelId> wonWithGift;        // in the order in which they were won; their gifts wait
    LevelId leftLevel;                       // was the furthest before: the path from it lights up
    bool shouldShownGiftWhenEnable = false;  // this arrival brings a gift, and so no story
};
