#include "game/abilities/ModelControlData.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "engine/data/Records.h"
#include "engine/data/Table.h"
#include "game/abilities/ModelControl.h"

// A row of the table "RoleModelControlData_<n>": the whole text in one field.
struct GameModelConfig {
    std::string data;
    static void describe(Description<GameModelConfig>& d) { d.field("data", &GameModelConfig::data); }
};
static const std::vector<GameModelConfig> NONE;

ModelControlData ModelControlData::of(HeroId hero) {
    const std::string name = textOf("RoleModelControlData_{}", modelOf(hero).value);
    const Table<GameModelConfig> newer{name.c_str(), NONE};
    ModelControlData found;
    std::string error;
    if (const Row<GameModelConfig> row = newer.record(); row && !row->data.empty()) {
        if (found.ImportModelXMLData(row->data, error))
            return found;
        logError("table {}: {}", name, error);
    }
    if (!found.ImportModelXMLData(Files::current().text("content/data/" + name + ".xml"), error))
        logError("content/data/{}.xml:{}", name, error);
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
    const struct { const char* name; const std::vector<std::string>& list; bool variants; } lists[] = {
        {"runName", runName, false}, {"attackName", attackName, false}, {"selectedName", selectedName, false}, {"standName", standName, false},
        {"turnLeftName", turnLeftName, false}, {"turnRightName", turnRightName, false}, {"deadName", deadName, false},
        {"jumpName", jumpName, true}, {"slipeName", slipeName, true}, {"randomRunName", randomRunName, true},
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

void WeaponEffectPath::describe(Description<WeaponEffectPath>& d) { d.field("path", &WeaponEffectPath::path); }

void ModelControlData::describe(Description<ModelControlData>& d) {
    using T = ModelControlData;
    d.field("runName", &T::runName).field("jumpName", &T::jumpName).field("jumpGroundName", &T::jumpGroundName).field("slipeName", &T::slipeName)
        .field("attackName", &T::attackName).field("selectedName", &T::selectedName).field("standName", &T::standName)
        .field("turnLeftName", &T::turnLeftName).field("turnRightName", &T::turnRightName).field("skillName", &T::skillName)
        .field("flyStartName", &T::flyStartName).field("flyName", &T::flyName).field("flyGroundName", &T::flyGroundName)
        .field("changeName", &T::changeName).field("changeStayName", &T::changeStayName).field("speedUpName", &T::speedUpName)
        .field("randomRunName", &T::randomRunName).field("winName", &T::winName).field("standAttackName", &T::standAttackName)
        .field("qteName", &T::qteName).field("failedName", &T::failedName).field("deadName", &T::deadName)
        .field("flyKeyFrame", &T::flyKeyFrame).field("flyTotalFrame", &T::flyTotalFrame).field("selectName", &T::selectName);
    d.field("hitWallSoundName", &T::hitWallSoundName).field("slideSoundName", &T::slideSoundName).field("fallSoundName", &T::fallSoundName)
        .field("runSoundName", &T::runSoundName).field("attackSoundName", &T::attackSoundName).field("skillSoundName", &T::skillSoundName)
        .field("hitSoundName", &T::hitSoundName).field("changeSoundName", &T::changeSoundName).field("winSoundName", &T::winSoundName);
    d.field("wing", &T::wing).field("wingVisible", &T::wingVisible).field("wingInvisible", &T::wingInvisible)
        .field("wingParticles", &T::wingParticles).field("heroVisible", &T::heroVisible).field("heroInvisible", &T::heroInvisible).field("weapon", &T::weapon)
        .field("weaponInvisible", &T::weaponInvisible).field("weaponEffect", &T::weaponEffect).field("handEffect", &T::handEffect)
        .field("weapon1EnchantList", &T::weapon1EnchantList).field("weapon2EnchantList", &T::weapon2EnchantList)
        .field("weapon3EnchantList", &T::weapon3EnchantList);
}
