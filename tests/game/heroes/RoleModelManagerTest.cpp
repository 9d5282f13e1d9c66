#include "game/heroes/rules/RoleModelManager.h"
#include "engine/draw/Model.h"
#include "engine/widgets/TextureWidget.h"
#include "game/heroes/rules/DefaultRoleModel.h"
#include "game/weapons/rules/WeaponEnchantController.h"
#include "tests/game/heroes/HeroFixture.h"
#include "tests/game/heroes/ModelServer.h"
#include <optional>
#include <unistd.h>

namespace {
constexpr HeroId WITCH{102};

// No hero comes with the game here.
struct Workshop : HeroFixture, ModelServer {
    bool downloaded() {
        std::optional<bool> answer;
        rules.models.DownloadRole(WITCH, [&](bool arrived) { answer = arrived; });
        for (int i = 0; i < 5000 && !answer; ++i) {
            usleep(1000);
            frame();
            rules.models.pollDownload();
        }
        REQUIRE(answer);
        return *answer;
    }
};
}  // namespace

TEST_CASE_FIXTURE(Workshop, "a hero who isn't on this device is shown as a picture") {
    const RoleModelItem item = rules.models.loadRoleModel(HeroId(2), scene.stage.root());
    CHECK(!item.isPrefab);
    CHECK(item.defaultObj->roleId == WITCH);
    CHECK(item.prefab->componentBelow<TextureWidget>()->picture() == "Avatar/brellow_3");
    CHECK(!rules.models.LoadWeaponPrefab(WeaponId(1104), scene.stage.root()));
    CHECK(!rules.models.IsAllRoleLoaded());
}

TEST_CASE_FIXTURE(Workshop, "an unfit bundle changes nothing") {
    const struct {
        const char *what, *file, *content;  // without content the file is left out
    } cases[] = {
        {"a weapon is missing", "models/weapons/weapon3_3.glb", nullptr},
        {"the body is no model", "models/heroes/hero102.glb", "<html>"},
        {"a wing is cut off", "models/heroes/wing102.glb", "glTF"},
        {"the record is missing", "RolePrefabConfig_3.xml", nullptr},
        {"a template is cut off", "world/skills/skill_comet.xml", "<node name="},
    };
    for (const auto& c : cases) {
        CAPTURE(c.what);
        Contents contents = witch();
        contents.erase(c.file);
        if (c.content)
            contents[c.file] = c.content;
        serve(contents);
        archives.clear();
        CHECK(!downloaded());
    }
    server.answer(PATH, packed(witch()).substr(0, 300));
    archives.clear();
    CHECK(!downloaded());
    CHECK(!rules.models.HasRoleModel(WITCH));
    CHECK(!files.exists("files/art"));
    CHECK(!scene.templates.has("world/trails/trail_3"));
    CHECK(RoleModelManager::GetRoleModelVersion(WITCH) == (Downloads::online() ? 7 : 1));
}

TEST_CASE_FIXTURE(Workshop, "a bundle brings all that the hero needs, and nothing outside his own folders") {
    Contents contents = witch();
    contents["world/boot.xml"] = R"(<node name="intruder"/>)";
    serve(contents);
    REQUIRE(downloaded());
    CHECK(!rules.models.HasRoleModel(HeroId(101)));
    const RoleModelItem item = rules.models.loadRoleModel(WITCH, scene.stage.root(), RoleFigure::Death);
    CHECK(item.prefab->name == "Player3");
    CHECK(item.prefab->child("weapon2/model")->component<Model>()->model == "weapons/weapon3_2");
    CHECK(item.extraData == "<ModelControlData>newer</ModelControlData>");
    CHECK(rules.models.LoadSkillControlData() == "<newer/>");
    CHECK(rules.models.LoadDownLoadRoleTrail(indexOf(WITCH)) == "world/trails/trail_3");
    CHECK(rules.models.LoadDownLoadRoleTrail(HeroIndex(0)) == "");
    const SkillAndWeaponDataInGame visuals = rules.models.LoadSkillAndWeaponDataInGame(indexOf(WITCH), "skill_comet", "skill_unknown");
    CHECK(visuals.skillUse1 == "world/skills/skill_comet");
    CHECK(visuals.skillUse2 == "");
    CHECK(visuals.weaponImg2 == "world/pickups/WP3_2");
    CHECK(scene.templates.copy("world/boot", scene.stage.root(), false)->name == "boot");
}

TEST_CASE_FIXTURE(Workshop, "the next start takes a downloaded hero from the cache, and fetches nobody") {
    serve(witch());
    REQUIRE(downloaded());
    server.answer(PATH, "gone");
    files.remove("files");  // a newer release empties it
    RoleModelManager later;
    CHECK(!later.HasRoleModel(WITCH));
    later.Initialize();
    CHECK(later.HasRoleModel(WITCH));
    CHECK(later.LoadDownLoadRoleTrail(indexOf(WITCH)) == "world/trails/trail_3");
    CHECK(!later.HasRoleModel(HeroId(101)));
}

TEST_CASE_FIXTURE(Workshop, "whose weapons a bundle brings, and which of them take the light of enchantments") {
    files.write("files/bundles/list", "");
    installAll(files.path("files/bundles"));
    struct Case {
        int weapon;
        bool inBundle, lit;
    };
    for (const Case& c : {Case{1100, false, true},
                          {1110, false, true},
                          {1111, false, true},
                          {1104, true, true},
                          {1106, true, true},
                          {1107, true, false},
                          {1117, true, true}}) {
        CAPTURE(c.weapon);
        CHECK(bool(rules.models.LoadWeaponPrefab(WeaponId(c.weapon), scene.stage.root())) == c.inBundle);
        const Ref<Node> model = rules.models.loadWeaponModel(WeaponId(c.weapon), scene.stage.root());
        REQUIRE(model);
        CHECK(bool(model->componentBelow<WeaponEnchantController>()) == c.lit);
    }
}

TEST_CASE_FIXTURE(Workshop, "test mode reads the bundles of a folder") {
    files.write("files/bundles/Role_3.archive", packed(witch()));
    settings.set("model_folder=" + files.path("files/bundles"));
    rules.models.Initialize();
    CHECK(rules.models.HasRoleModel(WITCH));
    CHECK(told("Role_1.archive Error.") == 1);
}
