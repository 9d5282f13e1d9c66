#pragma once
#include "engine/scene/Node.h"
#include "game/core/Ids.h"
#include "game/facade/UICurrencyType.h"
#include "game/facade/UISkillType.h"

// What the screens ask of the running game, through NimUIInterface::gameInterface. While no game is running, that behaves
// like this base class: it returns neutral values and does nothing.
class UI_Game_Interface {
public:
    UI_Game_Interface() = default;
    UI_Game_Interface(const UI_Game_Interface&) = delete;
    virtual ~UI_Game_Interface();  // unregisters itself

    // Control of the run
    virtual void StartAnimation() {}  // starts the run with its opening; the counters are 0
    virtual void StartRun() {}        // restarts the run
    virtual void Revive() {}          // the hero stands up, and the run continues unpaused
    virtual void ChangePlayer() {}    // replaces the hero by the one that is selected in the menus
    virtual void BacktoMenu() {}
    virtual bool PauseGame() { return true; }        // whether it may be paused now
    virtual void OnGamePauseUI(bool) {}              // the pause screen has opened (true) or closed
    virtual bool ShowFailDialog() { return false; }  // whether the run is lost and its end is being shown
    virtual float Getprogress() { return 0; }        // 0 to 1: how much of the run or battle has been prepared
    virtual void ReleaseGameResources() {}

    // Counters
    virtual float CurCoin() { return 0; }
    virtual void AddCoin() {}  // adds one coin, or two while coins count double
    virtual int CurHp() { return 0; }
    virtual int Armor() { return 0; }
    virtual float CurDistance() { return 0; }  // in whole units
    virtual std::string CurLevel() { return "0"; }
    virtual int KillEnemysCount() { return 0; }
    virtual int WolfCount() { return 0; }
    virtual int ShiguiCount() { return 0; }
    virtual int ShuguaiCount() { return 0; }
    virtual float GetGameScore(bool) { return 99999; }  // not shown anywhere
    virtual void CalcScore() {}                         // updates the score cells

    // Skills and props
    virtual void RotateIn() {}                                       // the one-hit kill
    virtual bool UseSkill(int, int, float, float) { return false; }  // skillId, count, time, duration
    virtual bool UseSkillMech() { return false; }
    virtual bool CheckWingSkill() { return false; }  // whether the hero wears a wing
    virtual bool SkillEvent(UISkillType, int) { return true; }
    virtual bool ArenaUseSkill(int, int, float) { return false; }  // skillID, count, interval
    virtual float GetItemValue(UICurrencyType) { return -1; }      // seconds left of a running prop
    virtual bool UseItem(int, float) { return false; }             // an ItemType and its seconds. Returns true if it has started
    virtual void UseTool(UICurrencyType, float) {}                 // a tool of the older screens and its seconds
    virtual bool CheckUseItem(UICurrencyType) { return false; }
    virtual void OnUpgrade(int) {}  // 2: the hero takes the weapon of the cell Weapon_Index
    virtual void Dianjizhuisha() {}
    virtual void ResetHollinDungeonsSave() {}

    // Bosses and the battle
    virtual void ControllBossAct(bool) {}  // slows the boss's camera animation; true, for teaching, stops it
    virtual void SetBossStop(bool) {}
    virtual int BackInsertIndex() { return 0; }  // where an event may be inserted into the battle's queue
    virtual void InsertEventList(const std::string&, int) {}
    virtual float GetFightById(HeroId, PetId) { return 0; }  // the fighting value of the two
    virtual void PVEBuyCallHelpToRelive() {}
    virtual bool isPVEPlayerDeadByIndex(int) { return true; }  // also true if there is no such fighter

    // Creates the hero's mech as a model for a screen, below `parent`. The flag shows the hero, too.
    virtual Ref<Node> createMechByRoleID(Node&, HeroId, bool) { return {}; }
    virtual void initMechRoleModel(Node&, HeroId) {}
};
