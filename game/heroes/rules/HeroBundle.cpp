/*
 * Checks a hero's downloaded archive and brings its contents into the running game. The
 * constructor runs check(), which leaves its finding in `problem`; unpack() goes on only while
 * that is empty. Models are stored first, then the config tables, then the templates are loaded,
 * so a model that can't be written stops everything after it.
 */
#include "game/heroes/rules/HeroBundle.h"
#include "engine/base/Text.h"
#include "engine/data/Archive.h"
#include "engine/data/Files.h"
#include "engine/data/Records.h"
#include "engine/data/Xml.h"
#include "engine/draw/GltfReader.h"
#include "engine/scene/Templates.h"
#include "game/core/FileUtil.h"
#include <algorithm>

// A bundle may bring templates into these folders only, so it can't replace a screen or a scene.
static constexpr std::string_view TEMPLATE_FOLDERS[] = {"world/pickups/", "world/skills/", "world/trails/"};
static constexpr std::string_view XML = ".xml";

std::string bodyModelOf(HeroId hero) { return textOf("heroes/hero{}", hero.value); }
std::string wingModelOf(HeroId hero) { return textOf("heroes/wing{}", hero.value); }
std::string weaponModelOf(HeroId hero, int tier) { return textOf("weapons/weapon{}_{}", modelOf(hero).value, tier); }

static bool isModel(std::string_view name) { return name.starts_with("models/") && name.ends_with(".glb"); }
static bool isTemplate(std::string_view name) {
    return name.ends_with(XML) && std::ranges::any_of(TEMPLATE_FOLDERS, [&](std::string_view folder) { return name.starts_with(folder); });
}

HeroBundle::HeroBundle(HeroId hero, const Archive& archive) : hero(hero), archive(archive) { check(); }

// Goes through the whole archive without stopping at the first fault, so `problem` holds the last
// one found. Nothing is written here.
void HeroBundle::check() {
    // The body, the wings and one weapon for each tier from 1 to TIERS must be there.
    std::vector<std::string> needed{bodyModelOf(hero), wingModelOf(hero)};
    for (int tier = 1; tier <= UIRoleontrollerConfigData::TIERS; ++tier)
        needed.push_back(weaponModelOf(hero, tier));
    for (const std::string& model : needed)
        if (!archive.has(textOf("models/{}.glb", model)))
            problem = textOf("it has no model {}", model);

    // Each .xml must parse, whatever its folder, but only models are tested as glTF.
    for (const std::string& name : archive.names())
        if ((isModel(name) && !isWholeGltf(archive.file(name))) || (name.ends_with(XML) && !Xml().read(std::string(archive.file(name)))))
            problem = textOf("{} is damaged", name);

    // This also fills `record`, which storeTables() writes out later.
    const std::string name = textOf("RolePrefabConfig_{}.xml", modelOf(hero).value);
    if (std::string why; !readXml(archive.file(name), record, why))
        problem = textOf("{}: {}", name, why);
}

bool HeroBundle::unpack() {
    // A failed store sets `problem` as well, so a second call on the same object returns false at
    // once.
    if (!problem.empty() || !storeModels())
        return false;
    storeTables();
    loadTemplates();
    skillControlData = archive.file("SkillControlData.xml");
    return true;
}

// A model that comes with the game stays the packaged one.
bool HeroBundle::storeModels() {
    Files& files = Files::current();
    for (const std::string& name : archive.names()) {
        const std::string downloaded = "files/art/" + name;
        // A model is taken if a downloaded copy exists already, which is then updated, or if the
        // game has no packaged one.
        const bool wanted = isModel(name) && (files.exists(downloaded) || !files.exists("art/" + name));
        // A copy with the same content isn't written again, so repeating the unpacking costs no
        // writes.
        if (wanted && files.text(downloaded) != archive.file(name) && !files.write(downloaded, archive.file(name))) {
            problem = textOf("{} can't be stored", name);
            return false;
        }
    }
    return true;
}

template <class Record> static void writeTable(const std::string& name, const Record& record) {
    FileUtil::writeConfigToFile(name, record, false);
    // The reload must follow the write, or it would read the old table.
    FileUtil::ReloadConfig(name);
}

void HeroBundle::storeTables() const {
    const int number = modelOf(hero).value;
    writeTable(textOf("RolePrefabConfig_{}", number), record);
    const std::string control = textOf("RoleModelControlData_{}", number);
    // This table is optional; without it the control data stays as it was.
    if (archive.has(control + ".xml"))
        writeTable(control, GameModelConfig{std::string(archive.file(control + ".xml"))});
}

void HeroBundle::loadTemplates() {
    const std::string ownTrail = textOf("world/trails/trail_{}", modelOf(hero).value);
    for (const std::string& file : archive.names()) {
        if (!isTemplate(file))
            continue;
        // Templates are known by their path without the ending: "world/trails/trail_7.xml" is
        // loaded as "world/trails/trail_7".
        const std::string name = file.substr(0, file.size() - XML.size());
        Templates::current().load(name, archive.file(file));
        // `trail` is set only if the bundle brings the trail with this hero's model number.
        if (name == ownTrail)
            trail = name;
    }
}
