#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
#include <map>

// The effects of a battle or a duel, by name. At its start it builds those of the chosen team and of the boss, and then
// has the heroes loaded. What it hands out is hidden; the taker places and shows it, and hands it back once.
class BattleObjectPool : public Component {
public:
    static inline Ref<BattleObjectPool> self;
    std::vector<std::string> skillName, petSkillName;  // two for each hero, one for each pet; empty: that skill has no effect
    std::vector<Ref<Node>> playerAttackEffectPool;     // of a hero's turn: dash, slash, sparks, landing

    Ref<Node> getObject(std::string_view name);  // null for a name that was never loaded
    void addObject(Node& obj);
    Ref<Node> objectOf(Node& part) const;  // the pool's object to which this node belongs, or null
    float GetProgress() const { return progress; }

    void LoadRoleSkillEffectObject(int roleId);
    void LoadPetSkillEffectObject(int petId);
    void AddSkillPrefab(PetIndex petIndex) { LoadPetSkillEffectObject(idOf(petIndex).value); }
    std::string GetSkillNameById(int id, int index) const;  // of a hero's or a pet's item; empty for any other
    void InitSkillName();

    void created() override { self = this; }
    void started() override;
    static void describe(Description<BattleObjectPool>& d);

private:
    struct Effect {
        std::string prefab;  // empty: the pool didn't make it, and can't make more
        std::vector<Ref<Node>> idle;
    };

    Routine load();
    void addPrefab(const std::string& prefab);
    Ref<Node> make(const std::string& prefab);

    std::vector<std::string> playerAttackEffect, commonEffects;  // templates; every battle has the latter
    std::map<std::string, Effect, std::less<>> dics;
    std::vector<Ref<Node>> made;
    float progress = 0;
};
