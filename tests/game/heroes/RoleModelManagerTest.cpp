#include "game/heroes/rules/RoleModelManager.h"
#include "engine/base/Sha256.h"
#include "engine/draw/Model.h"
#include "engine/widgets/TextureWidget.h"
#include "tests/engine/data/WebServer.h"
#include "tests/game/heroes/HeroFixture.h"
#include <unistd.h>

namespace {
constexpr HeroId WITCH{102};

// Nothing comes with the game here, and a server has what a test puts there.
struct Workshop : HeroFixture {
    WebServer server;
    ArchiveCache archives;
    Workshop() { settings.set("model_server=" + server.address("/225/")); }

    void serve(const std::vector<std::string>& models, const char* content = "glTF …") {
        std::string list, bodies;
        for (const std::string& model : models) {
            list += textOf("{} {}.glb\n", std::string_view(content).size(), model);
            bodies += content;
        }
        const std::string body = list + "\n" + bodies;
        server.answer("/225/Role_3.archive", "archive 1 " + sha256(body) + "\n" + body);
    }
    ArchiveLoad fetched() {
        const ArchiveLoad load = rules.models.fetch(WITCH);
        for (int i = 0; i < 5000 && !load.done(); ++i) {
            usleep(1000);
            frame();
        }
        REQUIRE(load.done());
        return load;
    }
};
const std::vector<std::string> WHOLE = {"heroes/hero102", "heroes/wing102", "weapons/weapon3_1", "weapons/weapon3_2", "weapons/weapon3_3"};
}  // namespace

TEST_CASE_FIXTURE(Workshop, "a hero who isn't on this device is shown as a picture") {
    const RoleModelItem item = rules.models.loadRoleModel(WITCH, scene.stage.root());
    CHECK(!item.isPrefab);
    CHECK(item.prefab->componentBelow<TextureWidget>()->picture() == "Avatar/brellow_3");
    CHECK(!rules.models.LoadWeaponPrefab(WeaponId(1104), scene.stage.root()));
}

TEST_CASE_FIXTURE(Workshop, "a fetched hero is there whole or not at all") {
    serve({WHOLE.begin(), WHOLE.end() - 1});
    CHECK(!rules.models.take(WITCH, fetched()));
    serve(WHOLE, "<html>");
    archives.clear();
    CHECK(!rules.models.take(WITCH, fetched()));
    server.answer("/225/Role_3.archive", "404");
    archives.clear();
    CHECK(!rules.models.take(WITCH, fetched()));
    CHECK(!rules.models.HasRoleModel(WITCH));
    CHECK(!files.exists("files/art"));

    serve(WHOLE);
    archives.clear();
    CHECK(rules.models.take(WITCH, fetched()));
    CHECK(rules.models.HasRoleModel(WITCH));
    CHECK(!rules.models.HasRoleModel(HeroId(101)));
    const RoleModelItem item = rules.models.loadRoleModel(WITCH, scene.stage.root(), RoleFigure::Run);
    CHECK(item.prefab->name == "Player3");
    CHECK(item.prefab->child("weapon2/model")->component<Model>()->model == "weapons/weapon3_2");

    files.remove("files");  // a newer release empties it
    RoleModelManager later;
    CHECK(!later.HasRoleModel(WITCH));
    later.Initialize();
    CHECK(later.HasRoleModel(WITCH));
}
