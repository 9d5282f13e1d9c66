#pragma once
#include "engine/base/Vec.h"
#include "game/core/GameEventDispatcher.h"

// The events that several modules use. An event of a single module is declared there.

#define PLAIN_EVENT(Name, text) \
    struct Name : GameEvent { \
        static constexpr const char* TAG = text; \
        Name() : GameEvent(TAG) {} \
    }

// Typed values (GameDataManager): a cell was set, perhaps to the value that it had. Listeners read the cell.
PLAIN_EVENT(G_GameStatusEvent, "G_GameStatusEvent");
PLAIN_EVENT(G_HealthEvent, "G_HealthEvent");
PLAIN_EVENT(G_CollectionCoinEvent, "G_CollectionCoinEvent");
PLAIN_EVENT(G_KillNpcEvent, "G_KillNpcEvent");
PLAIN_EVENT(G_TaskProgressChangeEvent, "G_TaskProgressChangeEvent");
PLAIN_EVENT(G_TimeRemainChangeEvent, "TimeRemainChangeEvent");
struct G_ConsumeEvent : GameEvent {
    static constexpr const char* TAG = "G_ConsumeEvent";
    int itemId = 0;  // always 0; the cell Last_Consume_Prop holds the item
    G_ConsumeEvent() : GameEvent(TAG) {}
};
struct G_StartGameEvent : GameEvent {  // a run starts; its counters are at 0
    static constexpr const char* TAG = "G_StartGameEvent";
    int curLevelId;  // the cell Game_Level
    explicit G_StartGameEvent(int level) : GameEvent(TAG), curLevelId(level) {}
};

// Items (ItemManager). These are raised after the change was saved.
struct ItemCountChangeEvent : GameEvent {
    static constexpr const char* TAG = "ItemCountChangeEvent";
    int itemId = 0;
    bool isConsume = false;  // the count has gone down
    int nums = -1;           // the signed change
    bool needSendLog = true;
    ItemCountChangeEvent() : GameEvent(TAG) {}
};
struct ItemUpgradeEvent : GameEvent {
    static constexpr const char* TAG = "ItemUpgradeEvent";
    int itemId = 0;
    ItemUpgradeEvent() : GameEvent(TAG) {}
};
struct WeaponUpgradeEvent : GameEvent {
    static constexpr const char* TAG = "WeaponUpgradeEvent";
    int weaponId;
    explicit WeaponUpgradeEvent(int weapon) : GameEvent(TAG), weaponId(weapon) {}
};
struct WeaponEnchantEvent : GameEvent {
    static constexpr const char* TAG = "WeaponEnchantEvent";
    int weaponId;
    explicit WeaponEnchantEvent(int weapon) : GameEvent(TAG), weaponId(weapon) {}
};
struct NoteUnlockRoleStateEvent : GameEvent {
    static constexpr const char* TAG = "NoteUnlockRoleStateEvent";
    bool isShow;  // whether there is a hero to suggest
    explicit NoteUnlockRoleStateEvent(bool shown) : GameEvent(TAG), isShow(shown) {}
};

// Pets.
struct PetEquipeStatusChangeEvent : GameEvent {
    static constexpr const char* TAG = "PetEquipeStatusChangeEvent";
    int curEquipId;  // −1: none
    explicit PetEquipeStatusChangeEvent(int pet) : GameEvent(TAG), curEquipId(pet) {}
};
struct PetUpgradeEvent : GameEvent {
    static constexpr const char* TAG = "PetUpgradeEvent";
    int petId;
    bool isEvolve;
    PetUpgradeEvent(int pet, bool evolved) : GameEvent(TAG), petId(pet), isEvolve(evolved) {}
};
struct PetModelDownloadEvent : GameEvent {
    static constexpr const char* TAG = "PetModelDownloadEvent";
    int petId;
    explicit PetModelDownloadEvent(int pet) : GameEvent(TAG), petId(pet) {}
};

// The level map.
PLAIN_EVENT(GameLevelDataLoadEndEvent, "GameLevelDataLoadEndEvent");
PLAIN_EVENT(WhiteShineMax, "WhiteShineMax");
struct LevelStatueEvent : GameEvent {
    static constexpr const char* TAG = "LevelStatueEvent";
    int levelId;
    bool isSuccess, isBigLevel;
    bool isLast = false;  // the map has no further one
    LevelStatueEvent(int level, bool success, bool bigLevel = false) : GameEvent(TAG), levelId(level), isSuccess(success), isBigLevel(bigLevel) {}
};
struct EnterSpecialLevel : GameEvent {
    static constexpr const char* TAG = "EnterSpecialLevel";
    int fromLevel;  // the level on the map beside which it stands
    explicit EnterSpecialLevel(int level) : GameEvent(TAG), fromLevel(level) {}
};

// The run.
PLAIN_EVENT(WinEffectEvent, "WinEffectEvent");
PLAIN_EVENT(LastDefenseEvent, "LastDefenseEvent");
PLAIN_EVENT(BossHurtEvent, "BossHurtEvent");
struct MissionEvent : GameEvent {
    static constexpr const char* TAG = "MissionEvent";
    int missionId;
    bool isSuccess;
    MissionEvent(int mission, bool success) : GameEvent(TAG), missionId(mission), isSuccess(success) {}
};
struct PickUpEvent : GameEvent {
    static constexpr const char* TAG = "PickUpEvent";
    static constexpr int TYPE_WEAPON = 1, TYPE_SKILL = 2, TYPE_PET = 3, TYPE_KILL = 4;
    int type, id;
    PickUpEvent(int type, int id) : GameEvent(TAG), type(type), id(id) {}
};
struct BeginQTE : GameEvent {
    static constexpr const char* TAG = "BeginQTE";
    int index, nTag;
    Vec3 pvePosition;
    BeginQTE(int index, int tag, Vec3 position = {}) : GameEvent(TAG), index(index), nTag(tag), pvePosition(position) {}
};
struct BossQTEResultEvent : GameEvent {
    static constexpr const char* TAG = "BossQTEResultEvent";
    bool isSuccess;
    explicit BossQTEResultEvent(bool success) : GameEvent(TAG), isSuccess(success) {}
};

// The player has chosen a hero in the menus, perhaps the same again (DataController). getCurrentRoleId() names him already.
PLAIN_EVENT(HeroChosenEvent, "HeroChosenEvent");

// The calendar (DataController). The date has changed, at midnight or because the clock was set. This may happen during a run.
PLAIN_EVENT(NewDayEvent, "NewDayEvent");

// The publisher's services.
struct OnMailCountChangeEvent : GameEvent {
    static constexpr const char* TAG = "OnMailCountChangeEvent";
    int curCount = -1;  // unread
    OnMailCountChangeEvent() : GameEvent(TAG) {}
};
// The player's account is deleted. Whoever remembers his name, number or ranks forgets them now.
PLAIN_EVENT(AccountCancelledEvent, "AccountCancelledEvent");
