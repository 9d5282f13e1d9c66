#include "game/runner/ObjectPool.h"
#include "engine/base/Allocations.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/base/TextMap.h"
#include "engine/draw/Models.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Templates.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/basics/Pooled.h"
#include "game/basics/RunLevel.h"
#include "game/core/Ids.h"
#include "game/core/PlayerUtils.h"
#include "game/core/RunChoice.h"
#include "game/core/SavedFlag.h"
#include "game/runner/Preloader.h"
#include "game/runner/skills/SkillRecyle.h"
#include "game/runner/skills/SkillTrigger.h"

static constexpr Point PARKING{1000, 1000, 1000};
static constexpr int CROW_LEVELS[] = {1, 149};

// All copies of one name that wait, the one that came back first in front.
struct ObjectPool::Shelf {
    std::string name, file;  // no file: there is no such template
    bool sought = false, loaded = false;
    int missed = 0;
    std::vector<Ref<Node>> copies;
};
struct ObjectPool::Shelves {
    TextMap<Shelf> byName;
};

static std::string fileOf(std::string_view name) {
    for (const char* folder : ObjectPool::FOLDERS)
        if (std::string file = textOf("world/{}/{}", folder, name); Templates::current().has(file))
            return file;
    return {};
}

Ref<ObjectPool> ObjectPool::self;
bool ObjectPool::exists(std::string_view name) { return !fileOf(name).empty(); }
ObjectPool::ObjectPool() : shelves(new Shelves) {}
ObjectPool::~ObjectPool() { delete shelves; }

void ObjectPool::created() {
    self = this;
    loader = node().component<Preloader>();
    if (enemys.empty())
        enemys = {Constants::CROW, Constants::BOMB_CARRIER, Constants::PLANE, Constants::FLYER, Constants::STONE_MAN, Constants::FALLING_BOMB};
    ImportSkillXMLData();
    InitSkillName();
}

void ObjectPool::ImportSkillXMLData() {
    if (skillControl.empty())
        skillControl = SkillControlData::load();
}
void ObjectPool::InitSkillName() {
    skillName.clear();
    petSkillName.clear();
    for (const SkillControl& row : skillControl)
        (row.isPetSkill ? petSkillName : skillName).push_back(row.skillName);
}

void ObjectPool::SetSkillScripts(Node& object, const SkillControl& row) {
    if (row.skillType == SkillType::None)
        return;
    Node& blow = object.componentBelow<Volume>()->node();
    if (!blow.component<SkillTrigger>())
        blow.add<SkillTrigger>();
    if (row.skillType == SkillType::冲击波 && !object.component<SkillRecyle>()) {
        const Ref<SkillRecyle> wave = object.add<SkillRecyle>();
        wave->skillCollider = &blow;
        row.SetSkillRecycle(*wave);
    }
}

ObjectPool::Shelf* ObjectPool::shelfOf(std::string_view name) const {
    const auto found = shelves->byName.find(name);
    return found == shelves->byName.end() ? nullptr : &found->second;
}

ObjectPool::Shelf& ObjectPool::shelfFor(const std::string& name) {
    Shelf& shelf = shelves->byName[name];
    if (shelf.name.empty())
        shelf.name = name;
    return shelf;
}

void ObjectPool::preloadModels(std::string_view file) {
    if (Models::present())
        for (const std::string& model : Templates::current().modelsOf(file))
            Models::current().preload(model);
}

ObjectPool::Shelf* ObjectPool::load(std::string_view name) {
    Shelf* const known = shelfOf(name);
    Shelf& shelf = known ? *known : shelfFor(std::string(name));
    if (!shelf.sought) {
        shelf.sought = true;
        shelf.file = fileOf(name);
        if (shelf.file.empty())
            logWarning("the run has no thing \"{}\"", name);
    }
    if (shelf.file.empty())
        return nullptr;
    if (!shelf.loaded)
        preloadModels(shelf.file);
    shelf.loaded = true;
    return &shelf;
}

Ref<Node> ObjectPool::make(const Shelf& shelf) {
    const Ref<Node> copy = Templates::current().copy(shelf.file, node(), false);
    if (!copy)
        return {};
    copy->name = shelf.name;
    copy->setWorldPosition(PARKING);
    if (!copy->component<Pooled>())
        copy->add<Pooled>();
    return copy;
}

Node& ObjectPool::petAura() {
    if (!petEffect)
        petEffect = Templates::current().copy("world/effects/fazhen2", node(), false);
    return *petEffect;
}

Ref<Node> ObjectPool::getObject(std::string_view name) {
    if (Shelf* const shelf = shelfOf(name))
        while (!shelf->copies.empty()) {
            const Ref<Node> copy = shelf->copies.front();
            shelf->copies.erase(shelf->copies.begin());
            if (!copy)
                continue;
            copy->component<Pooled>()->parked = false;
            return copy;
        }
    Shelf* const shelf = load(name);
    if (!shelf)
        return {};
    SaveObjectTimer(name);
    return make(*shelf);
}

Ref<Node> ObjectPool::getObjectRefrence(std::string_view name) const {
    const Shelf* const shelf = shelfOf(name);
    return shelf && !shelf->copies.empty() ? shelf->copies.front() : Ref<Node>();
}

void ObjectPool::addObject(Node& object) {
    if (!open)
        return object.destroy();
    Shelf& shelf = shelfFor(object.name);
    Ref<Pooled> mark = object.component<Pooled>();
    if (!mark)
        mark = object.add<Pooled>();
    if (mark->parked)
        return;
    mark->parked = true;  // before it is hidden: what that starts may give it back again
    object.setActive(false);
    object.setParent(node());
    object.setWorldPosition(PARKING);
    shelf.copies.push_back(&object);
}

void ObjectPool::AddNewPrefab(std::string_view name) {
    if (!name.empty() && !CheckObjectExist(name))
        prepare(name, 1);
}
bool ObjectPool::CheckObjectExist(std::string_view name) const {
    const Shelf* const shelf = shelfOf(name);
    return shelf && shelf->loaded;
}
std::string_view ObjectPool::GetPrefabObj(std::string_view name) const { return CheckObjectExist(name) ? shelfOf(name)->file : std::string_view(); }

void ObjectPool::prepare(std::string_view name, int copies) {
    if (Shelf* const shelf = load(name))
        for (int i = 0; i < copies; ++i)
            if (const Ref<Node> copy = make(*shelf))
                addObject(*copy);
}
void ObjectPool::forget(std::string_view name) {
    Shelf* const shelf = shelfOf(name);
    if (!shelf)
        return;
    for (const Ref<Node>& copy : shelf->copies)
        if (copy)
            copy->destroy();
    shelf->copies.clear();
    shelf->loaded = false;
}
void ObjectPool::SaveObjectTimer(std::string_view name) {
    Shelf* const known = shelfOf(name);
    ++(known ? *known : shelfFor(std::string(name))).missed;
}
void ObjectPool::clearMisses() {
    for (auto& [name, shelf] : shelves->byName)
        shelf.missed = 0;
}
int ObjectPool::missed(std::string_view name) const {
    const Shelf* const shelf = shelfOf(name);
    return shelf ? shelf->missed : 0;
}

// --- Loading ---

void ObjectPool::started() {
    if (loader)
        run(initObjects());
}
Routine ObjectPool::initObjects() { return loader->loadLevel(); }
Routine ObjectPool::AddExtraObject(std::string info) { return loader->loadExtras(std::move(info)); }
Routine ObjectPool::LoadAllAsserts() { return loader->swapScene(); }
float ObjectPool::Getprogress() const { return loader ? loader->progress : 1; }

void ObjectPool::LoadNewResources() {
    loader->progress = 0;
    run(LoadAllAsserts());
}

int ObjectPool::GetExtraObjectCount(const std::vector<std::string_view>& entries) {
    int total = 0;
    for (const std::string_view entry : entries)
        if (const std::size_t comma = entry.find(','); comma != entry.npos)
            total += intOf(entry.substr(comma + 1));
    return total;
}

// --- Saved flags ---

static bool isDue(std::string_view key) { return SavedFlag::read(key, true); }
static std::string levelKey(int levelId) { return textOf("tutorial_endless{}", levelId + 1); }
static std::string crowKey(int levelId) { return textOf("CrowTutorial{}", levelId + 1); }

void ObjectPool::TutorialCheck(int level) {
    const bool standard = RunChoice::current().kind != RunChoice::EditionLevel;
    const bool crows = level == CROW_LEVELS[0] || level == CROW_LEVELS[1];
    isLevelTutoral = (level == ENDLESS || (level == 0 && standard)) && isDue(levelKey(level));
    isCrowTutoral = (level == ENDLESS || (crows && standard)) && isDue(crowKey(level));
}

bool ObjectPool::ReadLevelTutorial() const { return isDue(levelKey(levelId)); }
bool ObjectPool::CheckCrowTutorial() const { return isDue(crowKey(levelId)); }

void ObjectPool::SaveLevelTutorial(bool due) {
    Allocations::noteUnsteady();  // each checkpoint calls this, also when it is saved already
    isWingEffect |= !due;
    noteLesson(levelId, due);
}
void ObjectPool::noteLesson(int level, bool due) { SavedFlag::save(levelKey(level), due); }
void ObjectPool::SaveCrowTutorial(bool due) {
    isWingEffect |= !due;
    SavedFlag::save(crowKey(levelId), due);
}

bool ObjectPool::ReadBossMovie() { return isDue("boss_movie"); }
void ObjectPool::SaveBossMovie() { ScrambledPreferences::Save("boss_movie", "false"); }
bool ObjectPool::ReadSpringBossTutorial() const { return isDue("spring_boss"); }
void ObjectPool::SaveSpringBossTutorial() { ScrambledPreferences::Save("spring_boss", "false"); }

void ObjectPool::describe(Description<ObjectPool>& d) { FIELDS(d, prefabs, qtePrefabs, collect, obstract1, enemys, bloodEffect, levelManager); }
