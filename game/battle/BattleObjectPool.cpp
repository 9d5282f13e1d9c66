#include "game/battle/BattleObjectPool.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Templates.h"
#include "game/battle/PVEBoss.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/runner/skills/SkillControl.h"
#include <algorithm>

static constexpr Vec3 initLocation{0, 1000, 0};  // where idle objects wait

void BattleObjectPool::started() {
    InitSkillName();
    run(load());
}

// Two skills that rain down along the road have versions of their own, which aim at the boss.
void BattleObjectPool::InitSkillName() {
    skillName.clear();
    petSkillName.clear();
    for (const SkillControl& skill : SkillControlData::load()) {
        const bool isAimed = skill.skillName == "skill_firerain" || skill.skillName == "skill_thunder";
        (skill.isPetSkill ? petSkillName : skillName).push_back((isAimed ? "battle_" : "") + skill.skillName);
    }
}

Routine BattleObjectPool::load() {
    const BattlePlayerModel main = BattleSetup::member(0), helper = BattleSetup::member(1);
    LoadRoleSkillEffectObject(main.id);
    LoadRoleSkillEffectObject(helper.id);
    LoadPetSkillEffectObject(main.petId);
    LoadPetSkillEffectObject(helper.petId);
    if (PVEBoss::instance)
        PVEBoss::LoadBossSkillEffect();
    for (const std::string& prefab : commonEffects)
        addPrefab(prefab);
    for (const std::string& prefab : playerAttackEffect)
        playerAttackEffectPool.push_back(Templates::current().copy(prefab, node(), false));
    progress = 0.9f;
    AWAIT(nextFrame());
    if (BattlePVEManager::self)
        AWAIT(BattlePVEManager::self->LoadRoleModel(main.id, main.petId, helper.id, helper.petId));
    progress = 1;
}

std::string BattleObjectPool::GetSkillNameById(int id, int index) const {
    const auto entry = [](const std::vector<std::string>& names, int at) { return at >= 0 && at < int(names.size()) ? names[at] : ""; };
    return id >= 100 ? entry(skillName, 2 * indexOf(HeroId(id)).value + index) : entry(petSkillName, indexOf(PetId(id)).value);
}

void BattleObjectPool::LoadRoleSkillEffectObject(int roleId) {
    if (roleId < 100)
        return;
    const SkillAndWeaponDataInGame visuals =
        RoleModelManager::instance->LoadSkillAndWeaponDataInGame(indexOf(HeroId(roleId)), GetSkillNameById(roleId, 0), GetSkillNameById(roleId, 1));
    addPrefab(visuals.skillUse1);
    addPrefab(visuals.skillUse2);
}

void BattleObjectPool::LoadPetSkillEffectObject(int petId) {
    if (const std::string name = petId < 100 ? GetSkillNameById(petId, 0) : ""; !name.empty())
        addPrefab("world/skills/" + name);
}

void BattleObjectPool::addPrefab(const std::string& prefab) {
    if (prefab.empty() || !Templates::current().has(prefab))
        return;
    const Ref<Node> object = make(prefab);
    dics[object->name].prefab = prefab;
    addObject(*object);
}

Ref<Node> BattleObjectPool::make(const std::string& prefab) {
    const Ref<Node> object = Templates::current().copy(prefab, node(), false);
    object->name = prefab.substr(prefab.rfind('/') + 1);
    object->setLocalPosition(initLocation);
    return made.emplace_back(object);
}

Ref<Node> BattleObjectPool::getObject(std::string_view name) {
    const auto found = dics.find(name);
    if (found == dics.end())
        return {};
    Effect& effect = found->second;
    if (effect.idle.empty())
        return effect.prefab.empty() ? nullptr : make(effect.prefab);
    const Ref<Node> object = effect.idle.front();
    effect.idle.erase(effect.idle.begin());
    return object;
}

void BattleObjectPool::addObject(Node& obj) {
    if (!node().alive())
        return obj.destroy();
    obj.setActive(false);
    obj.setParent(node());
    obj.setLocalPosition(initLocation);
    std::vector<Ref<Node>>& idle = dics[obj.name].idle;
    if (std::ranges::find(idle, &obj, &Ref<Node>::get) == idle.end())
        idle.push_back(&obj);
}

Ref<Node> BattleObjectPool::objectOf(Node& part) const {
    Ref<Node> object = &part;
    while (object && std::ranges::find(made, object) == made.end())
        object = object->parent();
    return object;
}

void BattleObjectPool::describe(Description<BattleObjectPool>& d) { FIELDS(d, playerAttackEffect, commonEffects); }
