#include "game/runner/figure/ModelControlData.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "engine/data/Records.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/ModelControlArray.h"

ModelControlData ModelControlData::of(HeroId hero, std::string_view text) {
    if (std::optional<ModelControlData> given = text.empty() ? std::nullopt : ModelControlArray::ImportModelXMLData(text))
        return std::move(*given);
    const std::string name = textOf("RoleModelControlData_{}", modelOf(hero).value);
    ModelControlData found;
    std::string error;
    if (found.read(RoleModelManager::LoadModelControlData(hero), error))
        return found;
    logError("{}: {}", name, error);
    found.read(Files::current().text("content/data/" + name + ".xml"), error);  // in place of a downloaded text that doesn't fit
    return found;
}

bool ModelControlData::read(std::string_view text, std::string& error) {
    ModelControlData fresh;
    if (!readXml(text, fresh, error))
        return false;
    if (const char* list = fresh.misfit()) {
        error = textOf("{} doesn't fit {} weapons", list, fresh.weapon.size());
        return false;
    }
    *this = std::move(fresh);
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
    for (const SkillInfoData& skill : characterSkill)
        if (skill.lookPointLocalPosition.size() != 3)
            return "characterSkill";
    if (jumpGroundName.size() != jumpName.size())
        return "jumpGroundName";
    return heroInvisible.size() != heroVisible.size() ? "heroInvisible" : nullptr;
}

// --- Onto a figure ---

using Data = ModelControlData;
using Groups = std::vector<std::vector<Ref<Node>>>;

// The parts of a figure: where the description has the path, and where the control has the node.
static constexpr struct {
    std::string Data::* path;
    Ref<Node> ModelControl::* part;
} PARTS[] = {{&Data::wing, &ModelControl::wing},
             {&Data::wingVisible, &ModelControl::wingVisible},
             {&Data::wingInvisible, &ModelControl::wingInvisible},
             {&Data::handEffect, &ModelControl::handEffect}};
static constexpr struct {
    std::vector<std::string> Data::* paths;
    std::vector<Ref<Node>> ModelControl::* parts;
} LISTS[] = {{&Data::wingParticles, &ModelControl::wingParticles},
             {&Data::heroVisible, &ModelControl::heroVisible},
             {&Data::heroInvisible, &ModelControl::heroInvisible},
             {&Data::weapon, &ModelControl::weapon},
             {&Data::weaponInvisible, &ModelControl::weaponInvisible}};
static constexpr std::vector<WeaponEffectPath> Data::* ENCHANTS[] = {&Data::weapon1EnchantList, &Data::weapon2EnchantList, &Data::weapon3EnchantList};

Ref<Node> ModelControlData::GetInnerObject(const ModelControl& control, const std::string& path) { return control.node().child(path); }

std::vector<Ref<Node>> ModelControlData::GetInnerObjectArray(const ModelControl& control, const std::vector<std::string>& paths) {
    std::vector<Ref<Node>> parts;
    for (const std::string& path : paths)
        parts.push_back(GetInnerObject(control, path));
    return parts;
}

static void resolve(const ModelControl& control, const std::vector<WeaponEffectPath>& groups, Groups& into) {
    if (!groups.empty())
        into.clear();
    for (const WeaponEffectPath& group : groups)
        into.push_back(Data::GetInnerObjectArray(control, group.path));
}

void ModelControlData::Deserialize(ModelControl& control) const {
    static_cast<ModelClips&>(control) = *this;
    if (!characterSkill.empty())
        control.characterSkill.clear();
    for (const SkillInfoData& s : characterSkill) {
        const std::vector<float>& look = s.lookPointLocalPosition;
        control.characterSkill.push_back(
            {s.shift, s.height, s.distance, s.duration, s.playerSpeed, s.playerHeight, s.multiple, {look.at(0), look.at(1), look.at(2)}});
    }
    for (const auto& [path, part] : PARTS)
        control.*part = GetInnerObject(control, this->*path);
    for (const auto& [paths, parts] : LISTS)
        if (!(this->*paths).empty())
            control.*parts = GetInnerObjectArray(control, this->*paths);
    resolve(control, weaponEffect, control.weaponEffect);
    for (std::size_t i = 0; i < control.enchantEffect.size(); ++i)
        resolve(control, this->*ENCHANTS[i], control.enchantEffect[i]);
}

// --- From a figure ---

std::string ModelControlData::GetInnerObjectPath(const ModelControl& control, Ref<Node> part) {
    if (!part)
        return {};
    std::string path = part->name;
    for (Ref<Node> above = part->parent(); above && above.get() != &control.node(); above = above->parent())
        path = above->name + "/" + path;
    return path;
}

std::vector<std::string> ModelControlData::GetInnerObjectPathArray(const ModelControl& control, const std::vector<Ref<Node>>& parts) {
    std::vector<std::string> paths;
    for (const Ref<Node>& part : parts)
        paths.push_back(GetInnerObjectPath(control, part));
    return paths;
}

static std::vector<WeaponEffectPath> pathsOf(const ModelControl& control, const Groups& groups) {
    std::vector<WeaponEffectPath> paths;
    for (const std::vector<Ref<Node>>& group : groups)
        paths.push_back({Data::GetInnerObjectPathArray(control, group)});
    return paths;
}

void ModelControlData::Serialize(const ModelControl& control) {
    static_cast<ModelClips&>(*this) = control;
    characterSkill.clear();
    for (const SkillInfo& s : control.characterSkill) {
        const Vec3 look = s.lookPointLocalPosition;
        characterSkill.push_back({s.shift, s.height, s.distance, s.duration, s.playerSpeed, s.playerHeight, s.multiple, {look.x, look.y, look.z}});
    }
    for (const auto& [path, part] : PARTS)
        this->*path = GetInnerObjectPath(control, control.*part);
    for (const auto& [paths, parts] : LISTS)
        this->*paths = GetInnerObjectPathArray(control, control.*parts);
    weaponEffect = pathsOf(control, control.weaponEffect);
    for (std::size_t i = 0; i < control.enchantEffect.size(); ++i)
        this->*ENCHANTS[i] = pathsOf(control, control.enchantEffect[i]);
}

// --- The text ---

void SkillInfoData::describe(Description<SkillInfoData>& d) {
    FIELDS(d, shift, height, distance, duration, playerSpeed, playerHeight, multiple, lookPointLocalPosition);
}

void WeaponEffectPath::describe(Description<WeaponEffectPath>& d) { FIELDS(d, path); }

void ModelControlData::describe(Description<ModelControlData>& d) {
    FIELDS(d, runName, jumpName, jumpGroundName, slipeName, attackName, selectedName, standName, turnLeftName, turnRightName, skillName, flyStartName,
           flyName, flyGroundName, changeName, changeStayName, speedUpName, randomRunName, winName, standAttackName, qteName, failedName, deadName,
           flyKeyFrame, flyTotalFrame, selectName, selectedKeyFrame, characterSkill, hitWallSoundName, slideSoundName, fallSoundName, runSoundName,
           attackSoundName, skillSoundName, hitSoundName, changeSoundName, winSoundName, wing, wingVisible, wingInvisible, wingParticles, heroVisible,
           heroInvisible, weapon, weaponInvisible, weaponEffect, handEffect, jumpTime, weapon1EnchantList, weapon2EnchantList, weapon3EnchantList);
}
