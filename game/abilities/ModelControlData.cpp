#include "game/abilities/ModelControlData.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "engine/data/Records.h"
#include "game/abilities/ModelControl.h"
#include "game/heroes/rules/RoleModelManager.h"

ModelControlData ModelControlData::of(HeroId hero) {
    const std::string name = textOf("RoleModelControlData_{}", modelOf(hero).value);
    ModelControlData found;
    std::string error;
    if (found.ImportModelXMLData(RoleModelManager::LoadModelControlData(hero), error))
        return found;
    logError("{}: {}", name, error);
    found.ImportModelXMLData(Files::current().text("content/data/" + name + ".xml"), error);  // in place of a downloaded text that doesn't fit
    return found;
}

bool ModelControlData::ImportModelXMLData(std::string_view text, std::string& error) {
    ModelControlData read;
    if (!readXml(text, read, error))
        return false;
    if (const char* list = read.misfit()) {
        error = textOf("{} doesn't fit {} weapons", list, read.weapon.size());
        return false;
    }
    *this = std::move(read);
    return true;
}

const char* ModelControlData::misfit() const {
    const std::size_t tiers = weapon.size() + 1;
    const struct {
        const char* name;
        const std::vector<std::string>& list;
        bool variants;
    } lists[] = {
        {"runName", runName, false},           {"attackName", attackName, false},
        {"selectedName", selectedName, false}, {"standName", standName, false},
        {"turnLeftName", turnLeftName, false}, {"turnRightName", turnRightName, false},
        {"deadName", deadName, false},         {"jumpName", jumpName, true},
        {"slipeName", slipeName, true},        {"randomRunName", randomRunName, true},
    };
    for (const auto& [name, list, variants] : lists)
        if (variants ? list.size() % tiers != 0 : !list.empty() && list.size() != tiers)
            return name;
    if (jumpGroundName.size() != jumpName.size())
        return "jumpGroundName";
    return heroInvisible.size() != heroVisible.size() ? "heroInvisible" : nullptr;
}

// Onto a figure

static std::vector<Ref<Node>> partsOf(const Node& holder, const std::vector<std::string>& paths) {
    std::vector<Ref<Node>> parts;
    for (const std::string& path : paths)
        parts.push_back(holder.child(path));
    return parts;
}
static std::vector<std::vector<Ref<Node>>> groupsOf(const Node& holder, const std::vector<WeaponEffectPath>& groups) {
    std::vector<std::vector<Ref<Node>>> parts;
    for (const WeaponEffectPath& group : groups)
        parts.push_back(partsOf(holder, group.path));
    return parts;
}

void ModelControlData::Deserialize(ModelControl& control) const {
    const Node& holder = control.node();
    static_cast<ModelClips&>(control) = *this;
    control.wing = holder.child(wing);
    control.wingVisible = holder.child(wingVisible);
    control.wingInvisible = holder.child(wingInvisible);
    control.handEffect = holder.child(handEffect);
    control.wingParticles = partsOf(holder, wingParticles);
    control.heroVisible = partsOf(holder, heroVisible);
    control.heroInvisible = partsOf(holder, heroInvisible);
    control.weapon = partsOf(holder, weapon);
    control.weaponInvisible = partsOf(holder, weaponInvisible);
    control.weaponEffect = groupsOf(holder, weaponEffect);
    control.enchantEffect = {groupsOf(holder, weapon1EnchantList), groupsOf(holder, weapon2EnchantList), groupsOf(holder, weapon3EnchantList)};
}

// The text

void WeaponEffectPath::describe(Description<WeaponEffectPath>& d) { FIELDS(d, path); }

void ModelControlData::describe(Description<ModelControlData>& d) {
    FIELDS(d, runName, jumpName, jumpGroundName, slipeName, attackName, selectedName, standName, turnLeftName, turnRightName, skillName, flyStartName,
           flyName, flyGroundName, changeName, changeStayName, speedUpName, randomRunName, winName, standAttackName, qteName, failedName, deadName,
           flyKeyFrame, flyTotalFrame, selectName, hitWallSoundName, slideSoundName, fallSoundName, runSoundName, attackSoundName, skillSoundName,
           hitSoundName, changeSoundName, winSoundName, wing, wingVisible, wingInvisible, wingParticles, heroVisible, heroInvisible, weapon,
           weaponInvisible, weaponEffect, handEffect, weapon1EnchantList, weapon2EnchantList, weapon3EnchantList);
}
