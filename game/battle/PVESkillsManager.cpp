#include "game/battle/PVESkillsManager.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "engine/scene/Templates.h"
#include "game/battle/BattleObjectPool.h"
#include "game/battle/rules/BattleEvents.h"
#include "game/core/GameEventDispatcher.h"
#include "game/runner/pets/SkillPetCoin.h"

void PVESkillsManager::created() {
    instance = this;
    GameEventDispatcher::addListener(this, &PVESkillsManager::OnClickUseSkillListener);
}

void PVESkillsManager::OnClickUseSkillListener(BTSkillEvent& event) {
    if (event.id > 30)
        PlayPVESkillEffect(event.id < 100 ? PVESkillType::宠物技能 : PVESkillType::人物技能, event.id, event.skillIndex);
}

void PVESkillsManager::PlayPVESkillEffect(PVESkillType type, int index, int roleSkillIndex) {
    if (type == PVESkillType::宠物技能) {
        const unsigned pet = unsigned(indexOf(PetId(index)).value);
        if (pet >= PetSkills.size())
            return logError("检查传入的宠物index是否不正确！");
        GenerateEffect(PetSkills[pet], int(pet));
    } else {
        const std::vector<PVESkillModel>& skills = roleSkillIndex != 0 ? RoleSkill2 : RoleSkill1;
        const unsigned hero = unsigned(indexOf(HeroId(index)).value);
        if (hero >= skills.size())
            return logError("检查传入的人物index是否不正确！");
        GenerateEffect(skills[hero], int(hero), roleSkillIndex);
    }
}

void PVESkillsManager::GenerateEffect(const PVESkillModel& info, int index, int roleSkillIndex) {
    generatePooled(BattleObjectPool::self->GetSkillNameById(idOf(HeroIndex(index)).value, roleSkillIndex != 0), info);
}

void PVESkillsManager::GenerateEffect(const PVESkillModel& info, int index) {
    if (!generatePooled(BattleObjectPool::self->GetSkillNameById(idOf(PetIndex(index)).value, 0), info))
        Generate(*pet34Prefab, info);
}

bool PVESkillsManager::generatePooled(const std::string& name, const PVESkillModel& info) {
    const Ref<Node> prefab = BattleObjectPool::self->getObject(name);
    if (prefab) {
        Generate(*prefab, info);
        BattleObjectPool::self->addObject(*prefab);
    }
    return bool(prefab);
}

void PVESkillsManager::Generate(const Node& prefab, const PVESkillModel& info) {
    PVESkillMoveInfos flight{info.time, info.speed, {}};
    for (const PVESkillStart& start : info.position) {
        const Ref<Node> clone = flight.obj.emplace_back(Templates::current().copy(prefab, node(), false));
        clone->setLocalPosition(start.at);
        clone->setLocalScale(1);
        clone->setLayer(node().layer());
        if (const Ref<SkillPetCoin> coins = clone->component<SkillPetCoin>())
            coins->switchOn(false);
        clone->setActive(true);
    }
    EffectList.push_back(std::move(flight));
}

void PVESkillsManager::frameStep(float dt) {
    std::erase_if(EffectList, [](const PVESkillMoveInfos& flight) {
        if (flight.limetTime <= 0)
            for (const Ref<Node>& clone : flight.obj)
                clone->destroy();
        return flight.limetTime <= 0;
    });
    for (PVESkillMoveInfos& flight : EffectList) {
        flight.limetTime -= dt;
        for (const Ref<Node>& clone : flight.obj)
            clone->setWorldPosition(clone->worldPosition() + clone->ahead() * (flight.speed * dt));
    }
}

void PVESkillStart::describe(Description<PVESkillStart>& d) { FIELDS(d, at); }
void PVESkillModel::describe(Description<PVESkillModel>& d) { FIELDS(d, time, speed, position); }
void PVESkillsManager::describe(Description<PVESkillsManager>& d) { FIELDS(d, RoleSkill1, RoleSkill2, PetSkills, pet34Prefab); }
