/*
 * Looks a developer's command up by name and runs it on a component made for that one call. The
 * words given fill the component's fields, and the operation, which takes no parameters, reads
 * them and changes the game through its managers. As each command gets a fresh component, its
 * fields start from their defaults and nothing stays behind except what the managers keep.
 */
#include "game/boot/drive/Testing.h"
#include "engine/app/Driver.h"
#include "engine/base/Logging.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Type.h"
#include "game/battle/BattlePVEManager.h"
#include "game/battle/rules/PVEFigterManager.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/facade/NimUIInterface.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/runner/ObjectPool.h"
#include "game/sdk/TarnellSDK.h"
#include "game/sounds/UIBgMusicManager.h"

static constexpr int LAST_UNLOCKED = 85, LAST_LESSON = 39;

void Testing::TestNianShou() { PlayerUtils::Save("New_Year_Activity_Blood", "0,0,50"); }
void Testing::unlockLevelTo() {
    // The amount added is the difference to the count held: with 7 held and 10 asked, 3 are added.
    // Numbers outside 1 to 85 change nothing.
    if (itemId >= 1 && itemId <= LAST_UNLOCKED)
        ItemManager::instance->AddItem(ItemID::GameLevel, itemId - ItemManager::instance->count(ItemID::GameLevel));
}
void Testing::SaveLevelTutorial() {
    for (int level = -1; level <= LAST_LESSON; ++level)
        ObjectPool::noteLesson(level - 1, false);
}
void Testing::ClearLevelRewardCollected() {
    // itemId is the level here, and its rewards for one, two and three stars become uncollected
    // together.
    for (const int star : {1, 2, 3})
        ModelLevel_ReadDatas::Alldata->GetLittleLevelData(LevelId(itemId))->SaveCollectedRewardForStar(star, false);
}
void Testing::AddItem() { ItemManager::instance->AddItem(itemId, nums); }
void Testing::UpgradeItem() { ItemManager::instance->UpgradeItem(itemId, nums); }
void Testing::CloseMusic() {
    NimUIInterface::instance->IsMute = false;
    UIBgMusicManager::instance->Stop();
}
// The command has no word for reward, so the JSON set in the header is what gets sent.
void Testing::GiveUserReward() { TarnellSDK::instance->node().send("giveUserReward", reward); }
void Testing::CollectWeapon() { GameDataManager::setVal(G_DataType::Tmp_Data2, itemId); }
// itemId serves as the key and nums as the value.
void Testing::SetGameDataValue() { GameDataManager::setVal(G_DataType(itemId), nums); }
void Testing::SkipBossMovie() { ObjectPool::SaveBossMovie(); }
void Testing::PVECancelTeach() {
    BattleSetup::setHeardDialogue(true);
    BattleSetup::setTaught(true);
}
void Testing::PVEGameOver() { BattlePVEManager::self->GameOver(false, 0.1f); }
void Testing::PVEGameWin() { BattlePVEManager::self->GameOver(true, 0.1f); }
void Testing::unlockFightCount() {
    // A missing argument leaves itemId at 0, which must not overwrite the count.
    if (itemId > 0)
        PVEFigterManager::setFigherCount(itemId);
}
void Testing::OnReduceBlood() {
    // Empty if no node was given or none was found by that name.
    if (!particleEffect)
        return logError("particleEffect=null");
    particleEffect->eachBelow<Particles>([](Particles& particles) {
        // Switched off first, so that particles already being emitted start anew.
        particles.emit(false);
        particles.emit(true);
    });
}

// The command finds its operation by these names, so a new method must be listed here too.
void Testing::describe(Description<Testing>& d) {
    FIELDS(d, itemId, nums, reward, particleEffect);
    MESSAGES(d, TestNianShou, unlockLevelTo, SaveLevelTutorial, ClearLevelRewardCollected, AddItem, UpgradeItem, CloseMusic, GiveUserReward,
             CollectWeapon, SetGameDataValue, SkipBossMovie, PVECancelTeach, PVEGameOver, PVEGameWin, unlockFightCount, OnReduceBlood);
}

void addTestingCommands(Driver& driver) {
    driver.add("testing COMMAND [ITEM|NODE] [NUMBER]", "runs a developer's command of Testing.h", [](const Driver::Arguments& given) {
        const Operation* command = Type::named("Testing")->operation(given.text(0));
        if (!command)
            return Json::object().with("error", "no such command");
        // Made only after the name is known to be good, so a mistyped command leaves no node
        // behind.
        Node& holder = *new Node("Testing");
        holder.setParent(Stage::current().root());
        Testing& testing = *holder.add<Testing>();
        // The same word is tried as a number and as a node's name, and the operation uses
        // whichever it needs. "AddItem 2 500" gives itemId 2 and nums 500.
        if (given.count() > 1) {
            testing.itemId = intOf(given.text(1));
            testing.particleEffect = Stage::current().find(given.text(1));
        }
        testing.nums = int(given.number(2, 0));
        holder.destroy();  // it stays usable until the frame ends
        command->call(testing, nullptr, nullptr);
        return Driver::ok();
    });
}
