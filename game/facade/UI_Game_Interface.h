#pragma once
#include "engine/scene/Node.h"
#include "game/core/Ids.h"
#include "game/facade/UICurrencyType.h"
#include "game/facade/UISkillType.h"

// What the screens ask of the running game. They reach it through NimUIInterface::gameInterface, which
// answers as this class does as long as no game is there: neutral values, and nothing happens.
class UI_Game_Interface {
public:
    UI_Game_Interface() = default;
    UI_Game_Interface(const UI_Game_Interface&) = delete;
    virtual ~UI_Game_Interface();  // takes itself away from the screens

    // Moves of the run
    virtual void StartAnimation() {}  // its opening plays, the counters are at 0
    virtual void StartRun() {}        // from the beginning again
    virtual void Revive() {}          // the hero stands up, and the run goes on unpaused
    virtual void ChangePlayer() {}    // the hero selected in the menus takes the place of the present one
    virtual void BacktoMenu() {}
    virtual bool PauseGame() { return true; }        // it may be paused now
    virtual void OnGamePauseUI(bool) {}              // the pause screen opens or goes
    virtual bool ShowFailDialog() { return false; }  // the run is lost, and that is being shown
    virtual float Getprogress() { return 0; }        // 0 … 1: of what the run or battle prepares while it loads
    virtual void ReleaseGameResources() {}

    // Its figures
    virtual float CurCoin() { return 0; }
    virtual void AddCoin() {}  // one; two while coins count double
    virtual int CurHp() { return 0; }
    virtual int Armor() { return 0; }
    virtual float CurDistance() { return 0; }  // whole units
    virtual std::string CurLevel() { return "0"; }
    virtual int KillEnemysCount() { return 0; }
    virtual int WolfCount() { return 0; }
    virtual int ShiguiCount() { return 0; }
    virtual int ShuguaiCount() { return 0; }
    virtual float GetGameScore(bool) { return 99999; }  // nobody shows it
    virtual void CalcScore() {}                         // brings the score cells up to date

    // Skills and props
    virtual void RotateIn() {}                                       // the blow that kills all
    virtual bool UseSkill(int, int, float, float) { return false; }  // skillId, count, time, duration
    virtual bool UseSkillMech() { return false; }
    virtual bool CheckWingSkill() { return false; }  // the hero wears a wing
    virtual bool SkillEvent(UISkillType, int) { return true; }
    virtual bool ArenaUseSkill(int, int, float) { return false; }  // skillID, count, interval
    virtual float GetItemValue(UICurrencyType) { return -1; }      // seconds left of a running prop
    virtual bool UseItem(int, float) { return false; }             // an ItemType, for so many seconds; true: it started
    virtual void UseTool(UICurrencyType, float) {}                 // one of the older screens, for so many seconds
    virtual bool CheckUseItem(UICurrencyType) { return false; }
    virtual void OnUpgrade(int) {}  // 2: the hero takes the weapon in the cell Weapon_Index
    virtual void Dianjizhuisha() {}
    virtual void ResetHollinDungeonsSave() {}

    // Bosses and the battle
    virtual void ControllBossAct(bool) {}  // its camera slows; true, for teaching: it stands
    virtual void SetBossStop(bool) {}
    virtual int BackInsertIndex() { return 0; }  // where an event may enter the battle's queue
    virtual void InsertEventList(const std::string&, int) {}
    virtual float GetFightById(HeroId, PetId) { return 0; }  // how strong the two are in battle
    virtual void PVEBuyCallHelpToRelive() {}
    virtual bool isPVEPlayerDeadByIndex(int) { return true; }  // or isn't there

    // The hero with its mech as a model for a screen, below `parent`; the hero's body only if the last is true.
    virtual Ref<Node> createMechByRoleID(Node&, HeroId, bool) { return {}; }
    virtual void initMechRoleModel(Node&, HeroId) {}
};
