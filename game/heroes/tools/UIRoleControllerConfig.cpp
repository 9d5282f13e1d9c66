#include "game/heroes/tools/UIRoleControllerConfig.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/core/FileUtil.h"
#include "game/heroes/rules/UIRoleController.h"
#include "game/heroes/rules/UIRoleontrollerConfigData.h"
#include "game/ui/helpers/ParticleFixScale.h"
#include "game/ui/helpers/RenderQ.h"
#include "game/weapons/rules/WeaponEnchantController.h"
#include <map>
#include <set>

using Record = UIRoleontrollerConfigData;

template <class T, class Work> static void eachInside(const Node& model, Work work) {
    for (const Node& child : model.children())
        child.eachBelow<T>(work);
}

std::string UIRoleControllerConfig::GetObjectPath(Ref<Node> object) const {
    std::string path;
    for (; object && object->parent().get() != &node(); object = object->parent())
        path = path.empty() ? object->name : object->name + "/" + path;
    return path;
}

std::vector<std::string> UIRoleControllerConfig::pathsOf(const std::vector<Ref<Node>>& objects) const {
    std::vector<std::string> paths;
    for (const Ref<Node>& object : objects)
        paths.push_back(GetObjectPath(object));
    return paths;
}

// --- Records ---

void UIRoleControllerConfig::Parse() {
    std::set<int> met;
    for (const Node& model : node().children()) {
        if (!model.name.starts_with("Role"))
            continue;
        const int number = model.name.back() - '0';
        Record record;
        if (met.insert(number).second)
            ParseWeaponEnchant(number, record);
        parseHero(model, record);
        FileUtil::writeConfigToFile(textOf("RolePrefabConfig_{}", number), record, false);
    }
}

void UIRoleControllerConfig::parseHero(const Node& model, Record& record) const {
    const UIRoleController& hero = *model.component<UIRoleController>();
    record.wingAnimaPath = hero.wingAnima ? GetObjectPath(&hero.wingAnima->node()) : "";
    for (std::size_t tier = 0; tier < min(hero.weapons.size(), std::size(Record::TIER)); ++tier) {
        const Record::Tier& fields = Record::TIER[tier];
        record.*fields.weapon = GetObjectPath(hero.weapons[tier].objWeapon);
        record.*fields.ownEffects = pathsOf(hero.weapons[tier].effect);
        for (const WeaponEnchantEffectList& stage : hero.weapons[tier].enchantList)
            (record.*fields.enchantStages).push_back({pathsOf(stage.effectList)});
    }
    eachInside<RenderQ>(model, [&](RenderQ& queue) { record.renderQPaths.push_back({GetObjectPath(&queue.node()), queue.renderQueue}); });
    eachInside<ParticleFixScale>(
        model, [&](ParticleFixScale& fixer) { record.particleScalePaths.push_back({GetObjectPath(&fixer.node()), fixer.oriScaleValue}); });
}

void UIRoleControllerConfig::ParseWeaponEnchant(int number, Record& record) const {
    int slot = 0;
    for (const Record::Tier& fields : Record::TIER) {
        const Ref<Node> weapon = node().child(textOf("weapon{}_{}", number, ++slot));
        if (!weapon)
            continue;
        record.*fields.aloneEffects = pathsOf(weapon->component<WeaponEnchantController>()->EffectList);
        eachInside<RenderQ>(*weapon,
                            [&](RenderQ& queue) { (record.*fields.aloneRenderQueues).push_back({GetObjectPath(&queue.node()), queue.renderQueue}); });
    }
}

// --- Tidying up ---

void UIRoleControllerConfig::ClearRenderQ() {
    eachInside<RenderQ>(node(), [](Component& queue) { queue.destroy(); });
    eachInside<ParticleFixScale>(node(), [](Component& fixer) { fixer.destroy(); });
}

void UIRoleControllerConfig::checkModels(bool rename) const {
    for (const Node& model : node().children())
        CheckGameChildValidate(model, rename);
}

void UIRoleControllerConfig::CheckGameChildValidate(const Node& parent, bool rename) const {
    std::map<std::string, int> seen;
    for (Node& child : parent.children()) {
        if (const int earlier = seen[child.name]++; earlier > 0) {
            const std::string path = GetObjectPath(&child);
            if (rename)
                child.name += textOf("_{}", earlier);
            logError("同一个对象下面存在重名对象 :{}{}", path, rename ? ",并且重命名为 " + child.name : "");
        }
        CheckGameChildValidate(child, rename);
    }
}

void UIRoleControllerConfig::describe(Description<UIRoleControllerConfig>& d) { MESSAGES(d, Parse, ClearRenderQ, Format, FormatAndRename); }
