#include "game/level_map/ModelLevel_Gamelevel.h"
#include "engine/app/Input.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Button.h"
#include "game/core/FileUtil.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/events/login/SevenDayLoginPanel.h"
#include "game/level_map/GameLevelDescUI.h"
#include "game/level_map/LevelRewardUI.h"
#include "game/level_map/MapButtons.h"
#include "game/level_map/MapChapter.h"
#include "game/level_map/MapSpecials.h"
#include "game/level_map/NewLevel.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/pets/PetDownloadUI.h"
#include "game/pets/eggs/OpenEggUI.h"
#include "game/pets/rules/PetModelManager.h"
#include "game/sdk/ServerData.h"
#include "game/shop/gifts/UIBigGiftCome.h"
#include "game/ui/UIManager.h"

static constexpr float FIRST_LOOK = 0.3f;       // seconds in which the player finds his way about, before the map tells him something
static constexpr float SPECIALS_AFTER = 0.05f;  // seconds
static constexpr LevelId GUIDED_LEVEL{2};       // the newcomer's gift comes before its opening and its finger
static constexpr int LAST_LESSON = 4;           // a level
static constexpr int LAST_DOWNLOADED_PET = 35;

static const DatasClass& levels() { return *ModelLevel_ReadDatas::Alldata; }
static ModelLevel_Game_UI_Connector& game() { return *ModelLevel_Interface::getInterface(); }

// --- It comes and goes ---

void ModelLevel_Gamelevel::Prepare() {
    UIManager::instance->Prepare(Name);
    MapChapter::preparePictures(levels().GetNowChapter());
}
void ModelLevel_Gamelevel::Show(bool, bool isFromRolePanel) {
    const Ref<ModelLevel_Gamelevel> map = open(Depth::Map);
    if (!map)
        return;
    map->isInForce = map->isInStory = false;
    map->isFromRolePanel = isFromRolePanel;
    map->RefershNewLevelPage(true);
    map->buttons->comeIn();
}

void ModelLevel_Gamelevel::setUp() {
    chapter = node().component<MapChapter>();
    specials = node().component<MapSpecials>();
    buttons = node().component<MapButtons>();
    GameEventDispatcher::addListener(this, &ModelLevel_Gamelevel::OnLevelStatueChangeEvent);
    GameEventDispatcher::addListener(this, &ModelLevel_Gamelevel::OnItemChange);
}
void ModelLevel_Gamelevel::disabled() {
    if (mNoteInfo.rlContent)
        hideNote(true);
}
void ModelLevel_Gamelevel::enabled() {
    GameDataManager::setCurrentGaming(false);
    isFromLevelToWeaponUI = false;
    uncover();
    game().resetPrevData();
    game().TryOpenDoubleGiftBoxUI();
    if (arriving)
        run(arrive());
}
void ModelLevel_Gamelevel::refresh() { buttons->refresh(); }
// A caller that shows the panel by its name alone gets a chapter, too.
void ModelLevel_Gamelevel::started() {
    if (!chapter->index())
        Show(false, false);
}
bool ModelLevel_Gamelevel::onTop() const { return UIManager::instance->GetTopPanel() == &node(); }

void ModelLevel_Gamelevel::OnClose() {
    if (SevenDayLoginPanel::isOpen())
        SevenDayLoginPanel::instance->OnClose();
    else if (!isInStory && !isInForce && !buttons->trainGuideObject->active())
        OnClickBack();
}
void ModelLevel_Gamelevel::OnClickBack() {
    if (buttons->closeActivityLayer())
        return;
    hide();
    ModelLevel_Interface::GameLevelOnBack();
    if (LevelRewardUI::instnce)
        LevelRewardUI::instnce->Hide();
}

// --- Chapters ---

void ModelLevel_Gamelevel::RefershNewLevelPage(bool isFirstEnter) {
    if (lastLevel < 1)
        lastLevel = levels().lastLevelIndex();
    TrueRefresh(isFirstEnter ? levels().GetNowChapter() : chapter->index());
}
void ModelLevel_Gamelevel::turnTo(int chapters) {
    const int wanted = chapter->index() + chapters;
    if (levels().GetBigLevelData(wanted) && !chapter->springing())
        TrueRefresh(wanted);
}
void ModelLevel_Gamelevel::inputStep() {
    if (Input::current().wentDown(Key::O) && onTop() && !isInStory && !isInForce)
        OnClickNextChapter();
}

// When the player has reached a further level, the map is first drawn as he last saw it. arrive() shows what changed.
void ModelLevel_Gamelevel::TrueRefresh(int chapterIndex) {
    const int furthest = levels().lastLevelIndex();
    leftLevel = lastLevel < furthest ? LevelId(lastLevel) : LevelId();
    specials->hide();
    chapter->show(chapterIndex < 1 || lastLevel != furthest ? levels().GetNowChapter() : chapterIndex, min(lastLevel, furthest));
    lastLevel = furthest;
    shouldShownGiftWhenEnable = !wonWithGift.empty();
    arriving = true;
    endRoutines("arrive");
    if (node().shown())
        run(arrive());
}

void ModelLevel_Gamelevel::setGameType(int type) { PreGameType = std::exchange(GameType, type); }
void ModelLevel_Gamelevel::onNormal() { setGameType(BigLevelData::TYPE_NORMAL); }
void ModelLevel_Gamelevel::onAction() {
    if (levels().bigLevelShowDatas(BigLevelData::TYPE_ACTIVITY).empty())
        Tips::show("当前活动关卡未开启！");
    else
        setGameType(BigLevelData::TYPE_ACTIVITY);
}

// --- The arrival ---

// Winning raises two events, the second for the level that it opens: only a gift that waits counts.
void ModelLevel_Gamelevel::OnLevelStatueChangeEvent(LevelStatueEvent& event) {
    if (event.isBigLevel)
        return;
    if (event.isSuccess)
        needShowNoteForLevel5 = event.levelId == LAST_LESSON;
    if (event.isSuccess && LevelResult::giftWaits(LevelId(event.levelId)))
        wonWithGift.emplace_back(event.levelId);
    if (inPlay() && !leftLevel && event.levelId == lastLevel)  // it was unlocked while the map was shown
        chapter->RefreshLevelButton(lastLevel);
}

// The gift, the path to the new level, the special levels, the story and the won stars come one after the other, and each waits until
// no other screen lies in front of the map.
Routine ModelLevel_Gamelevel::arrive() {
    const auto seen = [this] { return onTop(); };
    while (!wonWithGift.empty()) {
        AWAIT(seconds(FIRST_LOOK));
        AWAIT(until(seen));
        const LevelId level = wonWithGift.front();
        const Ref<NewLevel> won = chapter->nodeOf(level);
        wonWithGift.erase(wonWithGift.begin());
        if (LevelResult::giftWaits(level))
            ShowGift(level, true, won ? &won->node() : nullptr, true);
    }
    if (leftLevel) {
        AWAIT(until(seen));
        AWAIT(openNewLevel());
    }
    AWAIT(seconds(SPECIALS_AFTER));
    const bool isSpecialShow = specials->RefershSpecialLevel(*chapter);
    AWAIT(seconds(FIRST_LOOK - SPECIALS_AFTER));
    AWAIT(until(seen));
    arriving = false;
    if (!shouldShownGiftWhenEnable) {
        logDetail("没有过关礼包，显示剧情");
        showStory();
    }
    const bool told = isInStory;
    AWAIT(until([this] { return !isInStory && onTop(); }));  // else the stars would fly below the story's shade
    ShowStarGoIntoTrainButton();
    if (shouldShownGiftWhenEnable || told || isSpecialShow)
        co_return;
    if (lastLevel >= GUIDED_LEVEL.value && UIBigGiftCome::welcome())  // it wasn't taken after the story
        co_return;
    if (bigGiftInf)
        bigGiftInf->ShowEnterChooseLevelBigGifts(isFromRolePanel);
}
Routine ModelLevel_Gamelevel::openNewLevel() {
    AWAIT(seconds(FIRST_LOOK));
    AWAIT(chapter->walkOn(leftLevel));
    leftLevel = {};
    if (LevelId(lastLevel) == GUIDED_LEVEL) {
        logDetail("当前是第二关开始，等礼包或剧情后出现");
        co_return;
    }
    ShowOpenNewLevelEffect(lastLevel);
    game().PlayOpenNewLevel();
}
void ModelLevel_Gamelevel::showStory() {
    if (!game().PlayModelLevelStory())
        return;
    isInStory = true;
    const Ref<NewLevel> newest = chapter->nodeOf(LevelId(lastLevel));
    if (newest && lastLevel != chapter->first() + 1) {
        newest->showFinger();
        showFingerInLevelDesc = true;
        logDetail("显示手指");
    }
}

// --- Levels ---

void ModelLevel_Gamelevel::ShowOpenNewLevelEffect(int levelID) {
    if (const Ref<NewLevel> level = chapter->nodeOf(LevelId(levelID)))
        level->ShowOpenNewEffect();
}
void ModelLevel_Gamelevel::openGuidedLevel() {
    if (LevelId(lastLevel) != GUIDED_LEVEL)  // the gift came late
        return;
    ShowOpenNewLevelEffect(GUIDED_LEVEL.value);
    game().PlayOpenNewLevel();
    AddLittleFingerAfterFreshManGift();
}
void ModelLevel_Gamelevel::OpenLittleFingerById(int id) {
    RefershNewLevelPage(true);
    if (const Ref<NewLevel> level = chapter->nodeOf(LevelId(max(id, chapter->first()))))
        level->showFinger();
}
void ModelLevel_Gamelevel::AddLittleFingerAfterFreshManGift() {
    if (const Ref<NewLevel> level = chapter->nodeOf(LevelId(chapter->first() + 1)))
        level->showFinger();
}

void ModelLevel_Gamelevel::ResetLevelShowPosition(int index, bool) { chapter->ResetLevelShowPosition(LevelId(chapter->first() + index - 1)); }
void ModelLevel_Gamelevel::ResetLevelToCenter() { ResetLevelShowPosition(levels().lastLevelIndex() - chapter->first() + 1, true); }
void ModelLevel_Gamelevel::ResetLittleLevelCollider() {
    node().eachBelow<NewLevel>([](NewLevel& level) {
        Button& stone = *level.node().componentBelow<Button>();
        stone.switchOn(false);
        stone.switchOn(true);
    });
}

void ModelLevel_Gamelevel::chooseLevel(LevelId level, int specialFromLevel) {
    curSelectLevelId = level.value;
    GameLevelDescUI::Show(level, specialFromLevel);
}
void ModelLevel_Gamelevel::ShowGift(LevelId id, bool result, const Ref<Node>& spGift, bool force) {
    const Row<LittleLevelData> level = levels().GetLittleLevelData(id);
    if (!level || !levels().GetGiftInfo(level->levelGift) || (!result && !force && level->HasShown()))
        return;
    level->SaveHasShown(true);
    spCoverForLevelRewardUI->setActive(true);
    LevelRewardUI::Show(result, id, level->levelGift, spGift, {this, &ModelLevel_Gamelevel::uncover});
}

// --- Around the levels ---

void ModelLevel_Gamelevel::SetSkeletonBtmBtnValid(bool state) { buttons->showSnow(state); }
void ModelLevel_Gamelevel::ShowStarGoIntoTrainButton() { buttons->flyStarsToTraining(); }
void ModelLevel_Gamelevel::UpdateTreeTexture() {
    if (self)
        self->buttons->UpdateTreeTexture();
}
int ModelLevel_Gamelevel::GetIntParam(std::string_view key, int defaultVal) { return ServerData::GetIntParam(std::string(key), defaultVal); }

// A pet from the saucer's egg may have no model on this device yet.
void ModelLevel_Gamelevel::OnItemChange(ItemCountChangeEvent& event) {
    const bool isPet = event.itemId >= ItemID::Pet1 && event.itemId <= LAST_DOWNLOADED_PET;
    if (isPet && OpenEggUI::isOpen() && node().shown() && !PetModelManager::HasPetModel(PetId(event.itemId)))
        PetDownloadUI::Show(PetId(event.itemId), true);
}

static std::string noteKey(int level) { return textOf("n_level_{}", level); }
bool ModelLevel_Gamelevel::hasNoticeForLevel(int level) { return ScrambledValues::GetInt(noteKey(level)) > 0; }
void ModelLevel_Gamelevel::NoteForLevel(int level) { ScrambledValues::Save(noteKey(level), 1); }
void ModelLevel_Gamelevel::checkEndlessStatue() {
    if (!needShowNoteForLevel5 || hasNoticeForLevel(LAST_LESSON + 1))
        return;
    NoteForLevel(LAST_LESSON + 1);
    mNoteInfo.show("恭喜你，已经完成教学内容，新的模式已经开启，快去试试吧。");
}
void ModelLevel_Gamelevel::hideNote(bool force) {
    if (force)
        mNoteInfo.rlContent->setActive(false);
    else
        mNoteInfo.hide();
}

// --- For developers ---

void ModelLevel_Gamelevel::showAllItems() {
    for (const Item* item : ItemManager::instance->getItems())
        if (item->itemId != 0)
            logError("{}\t{}", item->name, item->Count());
}
void ModelLevel_Gamelevel::CreateXML() {
    const ModelLevel_SpecialData sample{.levelId = 1, .positionId = 0, .typeId = 1, .time = 5, .enterLevelId = -2, .isDestory = 1, .enterType = 0};
    FileUtil::writeConfigToFile(levels().levelSpecialData.name, std::vector{sample, sample}, false);
}
void ModelLevel_Gamelevel::changeColor() { run(chapter->walkOn(LevelId(chapter->first()))); }
Routine ModelLevel_Gamelevel::dkasdjals() {
    logInfo("开始等待10秒");
    AWAIT(seconds(10));
    RefershNewLevelPage(false);
}

void ModelLevel_Gamelevel::describe(Description<ModelLevel_Gamelevel>& d) {
    FIELDS(d, mNoteInfo);
    CHILDREN(d, spCoverForLevelRewardUI);
    MESSAGES(d, OnClickLastChapter, OnClickNextChapter, OnClickBack, OnClickNote, checkEndlessStatue, changeColor);
    MESSAGES(d, OnClickItem01Train, OnClickItem02WeaponEnchant, OnClickItem05VIPButton, OnClickItem06PrizeCup, OnClickSevenDayLogin,
             OnClickNewYearActivity, OnClickChristmasActivity, OnClickChannelActivity, OnClickPVE, OnClickBuyGold, OnClickBuyDiamond, OnClickBuyPower,
             OnClickComplain, OnClickZandry, OnClickPlayVideoBtn, OnClickPlayAndroidVideo);
}
