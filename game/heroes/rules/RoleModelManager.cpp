/*
 * Keeps track of which heroes have their models, brings in those that are absent, and builds
 * figures and weapons from templates. Models are packaged or come in a bundle from a test folder,
 * the archive cache or a download; these three all go through Inner::unpack(), which marks the
 * hero as present. Building a figure or a weapon tests that mark first. DownloadRole() starts a
 * download, pollDownload() has to be called until it is done, and the callback then gets the
 * result.
 */
#include "game/heroes/rules/RoleModelManager.h"
#include "engine/base/Allocations.h"
#include "engine/base/Logging.h"
#include "engine/base/Settings.h"
#include "engine/data/ArchiveCache.h"
#include "engine/data/Downloads.h"
#include "engine/data/Files.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Model.h"
#include "engine/draw/Models.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "game/core/PlayerUtils.h"
#include "game/heroes/rules/DefaultRoleModel.h"
#include "game/heroes/rules/HeroBundle.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/UIRoleController.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "game/weapons/rules/WeaponEnchantController.h"
#include <algorithm>
#include <cmath>
#include <fstream>
#include <map>

using Record = UIRoleontrollerConfigData;
static constexpr const char *MECH_CLIP = "MechSkill", *MECH_CLIP_FILE = "heroes/mech_clip";
static constexpr const char* GREETINGS = "heroes/greetings";
static constexpr const char* FIGURES[] = {"world/figures/menu_hero", "world/figures/run_hero", "world/figures/fallen_hero"};  // by RoleFigure
static constexpr int ALWAYS_ARMED = 2;           // heroes: the weapons of the first two come with the game
static constexpr WeaponId THUNDER_HAMMER{1107};  // that of a bundle brings its own light
static const std::vector<Record> NO_RECORD;
static const std::vector<GameModelConfig> NO_TEXT;

// Without a server setting the address is empty, which the callers take as nowhere to load from.
static std::string addressOf(HeroId hero) {
    const std::string& server = Settings::current().text("model_server");
    return server.empty() ? server : server + (server.ends_with('/') ? "" : "/") + RoleModelManager::GetRoleAssetBundleFileName(hero);
}

// Files finds downloaded models among the packaged ones, so that place is ruled out here.
static bool isPackaged(HeroId hero) {
    const std::string file = textOf("art/models/{}.glb", bodyModelOf(hero));
    return Files::current().exists(file) && !Files::current().exists("files/" + file);
}

struct RoleModelManager::Inner {
    struct Hero {
        // tableName has to be declared before table, because members are made in that order and
        // table is given its characters.
        explicit Hero(HeroId id)
            : present(isPackaged(id)), tableName(textOf("RolePrefabConfig_{}", modelOf(id).value)), table(tableName.c_str(), NO_RECORD) {}
        bool present;
        std::string tableName;
        Table<Record> table;
        std::string trail;
    };
    std::map<HeroId, Hero> heroes;
    // One text for all heroes: a later bundle that brings one replaces it, and a bundle without
    // one leaves it alone.
    std::string SkillModelControlData;

    HeroId downloading;
    ArchiveLoad m_RoleAssetFromWWW;
    CallBack_Void_B mOnDownloadRoleResult;

    // The entry is made inside the map, whose nodes don't move, so references to it stay good
    // while others are added. Whether the hero is packaged is looked up just then.
    Hero& entry(HeroId hero) { return heroes.try_emplace(hero, hero).first->second; }
    Record recordOf(HeroId hero) {
        const Row<Record> row = entry(hero).table.record();
        return row ? *row : Record();
    }

    // Without an archive, error says why loading failed; if the bundle is turned down, its own
    // reason takes that place. The hero is marked as present after the bundle has stored its
    // files, not before.
    bool unpack(HeroId hero, const std::string& address, const Archive* archive, std::string error) {
        if (archive) {
            HeroBundle bundle(hero, *archive);
            if (bundle.unpack()) {
                entry(hero).present = true;
                entry(hero).trail = bundle.trail;
                if (!bundle.skillControlData.empty())
                    SkillModelControlData = bundle.skillControlData;
                logInfo("{} Loaded.", address);
                return true;
            }
            error = bundle.error();
        }
        logError("LoadFromCache ----->{} Error. {}", address, error.empty() ? "it is no archive" : error);
        return false;
    }
    void loadFromCache(HeroId hero) {
        const std::string address = addressOf(hero);
        // A load is asked for just when the cache holds this very version, so the start of the
        // game doesn't begin a download.
        if (address.empty() || !ArchiveCache::present() || !ArchiveCache::current().has(address, GetRoleModelVersion(hero)))
            return;
        ArchiveLoad load = ArchiveCache::current().load(address, GetRoleModelVersion(hero));
        unpack(hero, address, load.archive(), load.error());
        load.cancel();  // a damaged copy would be fetched again, and that is the player's decision
    }
    void loadFromFolder(HeroId hero, const std::string& folder) {
        const std::string path = folder + "/" + GetRoleAssetBundleFileName(hero);
        std::ifstream file(path, std::ios::binary);
        Archive archive;
        std::string error;
        const bool whole = archive.open(std::string(std::istreambuf_iterator<char>(file), {}), error);
        unpack(hero, "file://" + path, whole ? &archive : nullptr, error);
    }
};

RoleModelManager::RoleModelManager() : inner(new Inner) {}
RoleModelManager::~RoleModelManager() { delete inner; }

void RoleModelManager::Initialize() {
    const std::string& testFolder = Settings::current().text("model_folder");
    for (int i = 0; i < RoleConfig::RoleCount(); ++i) {
        const HeroId hero = idOf(HeroIndex(i));
        if (!HasRoleModel(hero))
            for (const char* kind : {"UI", "游戏", "游戏死亡"})
                logInfo("人物-{}没有本地{}模型", modelOf(hero).value, kind);
        // A test folder takes the place of the cache altogether, and is read even for heroes who
        // are packaged.
        if (!testFolder.empty())
            inner->loadFromFolder(hero, testFolder);
        else if (!HasRoleModel(hero))
            inner->loadFromCache(hero);
    }
}

bool RoleModelManager::HasRoleModel(HeroId hero) const {
    hero = RoleConfig::idOrIndex(hero);
    // The index is checked before entry() is called, which would otherwise make an entry for an id
    // beyond the last hero.
    return hero && indexOf(hero).value < RoleConfig::RoleCount() && inner->entry(hero).present;
}

bool RoleModelManager::IsAllRoleLoaded() const {
    for (int i = 0; i < RoleConfig::RoleCount(); ++i)
        if (!HasRoleModel(idOf(HeroIndex(i))))
            return false;
    return true;
}

// --- Figures ---

static void setModel(Node& node, const std::string& model) { node.component<Model>()->model = model; }

static void dress(Node& figure, HeroId hero) {
    figure.name = textOf("Player{}", modelOf(hero).value);
    setModel(figure, bodyModelOf(hero));
    setModel(*figure.child("wing"), wingModelOf(hero));
    for (int tier = 1; tier <= Record::TIERS; ++tier)
        setModel(*figure.child(textOf("weapon{}/model", tier)), weaponModelOf(hero, tier));
    RoleModelManager::addMechAnimation(*figure.component<ClipPlayer>());
}

// While he has no great weapon to show, each greets in a way of his own.
static void teachGreeting(ClipPlayer& figure, HeroId hero) {
    // Both names get the same clip: hero 102 answers select0 and select1 with greet102.
    if (Models::present())
        for (const char* name : {"select0", "select1"})
            figure.add(name, GREETINGS, textOf("greet{}", hero.value));
}

// There are three outcomes: a placeholder for a hero without models, a menu figure with its
// controller, or a figure for a run with its control data. isPrefab is false for the first, and
// defaultObj is set just there.
RoleModelItem RoleModelManager::loadRoleModel(HeroId hero, Node& parent, RoleFigure kind) const {
    hero = RoleConfig::idOrIndex(hero);
    RoleModelItem item;
    item.isPrefab = HasRoleModel(hero);
    item.prefab = Templates::current().copy(item.isPrefab ? FIGURES[int(kind)] : "screens/heroes/parts/absent_hero", parent, false);
    if (!item.isPrefab) {
        item.defaultObj = item.prefab->component<DefaultRoleModel>();
        item.defaultObj->BindRole(hero);
    } else if (kind == RoleFigure::Menu) {
        // In the menu template the figure is a child and the controller sits on the root; the
        // other templates are the figure themselves.
        Node& figure = *item.prefab->child("hero");
        dress(figure, hero);
        teachGreeting(*figure.component<ClipPlayer>(), hero);
        item.controller = item.prefab->component<UIRoleController>();
        item.controller->Init(inner->recordOf(hero));
        item.controller->bindRoleId(hero);
    } else {
        dress(*item.prefab, hero);
        item.extraData = LoadModelControlData(hero);
        UIRoleController::applyRenderQueues(*item.prefab, inner->recordOf(hero).renderQPaths);
    }
    item.prefab->setLayer(parent.layer());
    // Comes last, so that the figure is dressed and in its parent's layer when it is switched on.
    item.prefab->setActive(true);
    return item;
}

void RoleModelManager::preloadMenuModel(HeroId hero) const {
    Allocations::noteUnsteady();
    if (!HasRoleModel(hero))
        return;
    // getRoleWeaponIndex() is 0 when he has no weapon, but tiers count from 1, so the first one is
    // fetched then.
    for (const std::string& model : {bodyModelOf(hero), weaponModelOf(hero, max(RoleConfig::getRoleWeaponIndex(hero), 1))})
        Models::current().preload(model);
}

// --- Weapons ---

Ref<Node> RoleModelManager::loadWeaponModel(WeaponId weapon, Node& parent) const {
    // LoadWeaponPrefab() turns away weapons whose owner is packaged or one of the first two;
    // copyWeapon() then serves those.
    const Ref<Node> downloaded = LoadWeaponPrefab(weapon, parent);
    return downloaded ? downloaded : copyWeapon(weapon, parent);
}

Ref<Node> RoleModelManager::LoadWeaponPrefab(WeaponId weapon, Node& parent) const {
    const HeroId owner = WeaponConfig::FindWeaponOwner(weapon);
    if (!owner || indexOf(owner).value < ALWAYS_ARMED || isPackaged(owner))
        return {};
    const Ref<Node> holder = copyWeapon(weapon, parent);
    // The light of the template would come on top of the one this model brings, so its controller
    // and its glint are taken out of play.
    if (holder && weapon == THUNDER_HAMMER) {
        Node& model = *holder->child("side/weapon");
        model.component<WeaponEnchantController>()->destroy();
        model.child("glint")->setActive(false);
    }
    return holder;
}

Ref<Node> RoleModelManager::copyWeapon(WeaponId weapon, Node& parent) const {
    const Row<WeaponProperty> row = WeaponConfig::getWeaponVO(weapon);
    const HeroId owner = WeaponConfig::FindWeaponOwner(weapon);
    // All of this is tested before the template is copied, so a refusal leaves nothing behind
    // under parent.
    if (!row || !HasRoleModel(owner) || !Files::current().exists(textOf("art/models/{}.glb", row->prefabName)))
        return {};
    const Ref<Node> holder = Templates::current().copy("world/figures/menu_weapon", parent, false);
    Node& model = *holder->child("side/weapon");
    setModel(model, row->prefabName);

    const Record record = inner->recordOf(owner);
    // Picks the fields of the record that belong to this tier. The clamp lets a weapon further
    // down the chain use those of the last tier.
    const Record::Tier& tier = Record::TIER[clamp(row->Index(), 0, Record::TIERS - 1)];
    // An empty list keeps the effects that the template came with.
    if (!(record.*tier.aloneEffects).empty())
        model.component<WeaponEnchantController>()->EffectList = UIRoleController::objectsAt(model, record.*tier.aloneEffects);
    UIRoleController::applyRenderQueues(model, record.*tier.aloneRenderQueues);

    holder->setLayer(parent.layer());
    holder->setActive(true);
    return holder;
}

// --- What a run needs beside the figure ---

SkillAndWeaponDataInGame RoleModelManager::LoadSkillAndWeaponDataInGame(HeroIndex hero, std::string_view Skill1Name,
                                                                        std::string_view Skill2Name) const {
    // An absent template becomes an empty name, rather than one that can't be copied.
    const auto found = [](std::string name) { return Templates::current().has(name) ? name : std::string(); };
    // Pickup names count heroes from 1: index 5 and slot 1 give world/pickups/skill6_1.
    const auto pickup = [&](const char* kind, int slot) { return found(textOf("world/pickups/{}{}_{}", kind, hero.value + 1, slot)); };
    const auto effect = [&](std::string_view name) { return found(textOf("world/skills/{}", name)); };
    return {pickup("skill", 1), pickup("skill", 2), pickup("WP", 1), pickup("WP", 2), effect(Skill1Name), effect(Skill2Name)};
}

std::string RoleModelManager::LoadSkillControlData() const {
    return inner->SkillModelControlData.empty() ? Files::current().text("content/data/SkillControlData.xml") : inner->SkillModelControlData;
}

std::string RoleModelManager::LoadDownLoadRoleTrail(HeroIndex hero) const { return inner->entry(idOf(hero)).trail; }

std::string RoleModelManager::LoadModelControlData(HeroId hero) {
    const std::string name = textOf("RoleModelControlData_{}", modelOf(RoleConfig::idOrIndex(hero)).value);
    // The table lives just for this call, and the text is copied into the result before it goes.
    // Without a row, or with an empty text, the packaged file is read.
    const Table<GameModelConfig> downloaded{name.c_str(), NO_TEXT};
    const Row<GameModelConfig> row = downloaded.record();
    return row && !row->data.empty() ? row->data : Files::current().text(textOf("content/data/{}.xml", name));
}

void RoleModelManager::addMechAnimation(ClipPlayer& figure) {
    if (Models::present())
        figure.add(MECH_CLIP, MECH_CLIP_FILE, MECH_CLIP);
}

void RoleModelManager::PlayMechAnimation(ClipPlayer& figure, float seconds) {
    const float length = figure.length(MECH_CLIP);
    figure.restart(MECH_CLIP);
    // For 5 seconds and a clip of 2, ceil(2.5) queues 3 after the one just started, so the
    // movement doesn't run out early. A clip without length queues none, which also avoids a
    // division by zero.
    for (float left = length > 0 ? std::ceil(seconds / length) : 0; left > 0; --left)
        figure.queue(MECH_CLIP);
}

void RoleModelManager::mountScriptParam(Node& obj, std::vector<Ref<Node>>& found, const std::vector<std::string>& names) {
    // A match ends the search below it, so a listed name inside a found node isn't collected. The
    // results stand in the order of the tree, not of names.
    if (std::ranges::count(names, obj.name))
        return found.push_back(&obj);
    for (Node& child : obj.children())
        mountScriptParam(child, found, names);
}

// --- Downloads ---

static std::string versionKey(HeroId hero) { return textOf("roleModelCacheVersion_{}", RoleConfig::idOrIndex(hero).value); }

std::string RoleModelManager::GetRoleAssetBundleFileName(HeroId hero) {
    return textOf("Role_{}.archive", modelOf(RoleConfig::idOrIndex(hero)).value);
}
int RoleModelManager::GetRoleModelVersion(HeroId hero) { return PlayerUtils::GetInt(versionKey(hero), 1); }
// The cache looks an archive up by address and version, so a higher version passes over the copy
// it holds.
void RoleModelManager::AddRoleModelVersion(HeroId hero) { PlayerUtils::Save(versionKey(hero), GetRoleModelVersion(hero) + 1); }

void RoleModelManager::DownloadRole(HeroId hero, const CallBack_Void_B& onResult) {
    // Stored first, because for a hero who is already present the result is given before this call
    // returns.
    inner->mOnDownloadRoleResult = onResult;
    if (HasRoleModel(hero))
        FeedbackDownloadResult(true);
    else
        Download(RoleConfig::idOrIndex(hero));
}

void RoleModelManager::Download(HeroId hero) {
    const std::string address = addressOf(hero);
    inner->m_RoleAssetFromWWW.cancel();
    inner->downloading = hero;
    inner->m_RoleAssetFromWWW = address.empty() ? ArchiveLoad() : ArchiveCache::current().load(address, GetRoleModelVersion(hero));
}

void RoleModelManager::pollDownload() {
    if (!inner->downloading || !inner->m_RoleAssetFromWWW.done())
        return;
    // Both are taken out before the callback runs, so it can start another download without having
    // it wiped here. load keeps the archive alive for unpack().
    const HeroId hero = std::exchange(inner->downloading, {});
    const ArchiveLoad load = std::exchange(inner->m_RoleAssetFromWWW, {});
    const std::string address = addressOf(hero);
    if (address.empty()) {
        logError("下载出错？");
        return FeedbackDownloadResult(false);
    }
    const bool arrived = inner->unpack(hero, address, load.archive(), load.error());
    // A higher version makes the next try fetch afresh instead of using the same copy. Without a
    // connection the failure says nothing about the archive, so the version stays.
    if (!arrived && Downloads::online())
        AddRoleModelVersion(hero);
    FeedbackDownloadResult(arrived);
}

float RoleModelManager::downloadProgress() const { return inner->m_RoleAssetFromWWW.progress(); }

// With the hero cleared as well as the callback, a later pollDownload() finds nothing to report.
void RoleModelManager::CancelDownLoadRoleAsset() {
    inner->m_RoleAssetFromWWW.cancel();
    inner->downloading = {};
    inner->mOnDownloadRoleResult = nullptr;
}

// The callback is taken out before it is called, so it runs once and may itself begin a download
// with another callback.
void RoleModelManager::FeedbackDownloadResult(bool isSuccess) { std::exchange(inner->mOnDownloadRoleResult, nullptr)(isSuccess); }
