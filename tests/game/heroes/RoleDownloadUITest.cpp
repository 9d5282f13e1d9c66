#include "game/heroes/RoleDownloadUI.h"
#include "tests/game/heroes/HeroScreenFixture.h"
#include "tests/game/heroes/ModelServer.h"
#include <unistd.h>

namespace {
// The player owns the witch, but she isn't on his device.
struct Missing : HeroScreenFixture, ModelServer {
    Missing() : HeroScreenFixture(false) {
        own(WITCH, 1);
        data.CurSelectGameMode = GameMode::Adventure;
        showHero(WITCH);
    }
    template <class Condition> void until(Condition holds) {
        for (int i = 0; i < 5000 && !holds(); ++i) {
            usleep(1000);
            frames();
        }
        REQUIRE(holds());
        seconds(0.7);
    }
    bool here() { return heroes.models.HasRoleModel(HeroId(WITCH)); }
    void download() {
        press("btnStartGame");
        press("btnConfirm");
    }
};
}  // namespace

TEST_CASE_FIXTURE(Missing, "a download that fails says so and changes nothing, and can be tried again") {
    const std::string bundle = packed(witch());
    SUBCASE("the connection is cut") {
        server.raw(PATH, textOf("HTTP/1.1 200 OK\r\nContent-Length: {}\r\n\r\n{}", bundle.size(), bundle.substr(0, 400)));
    }
    SUBCASE("the bundle is damaged") { server.answer(PATH, bundle.substr(0, bundle.size() - 1) + "!"); }
    SUBCASE("the server doesn't have it") { server.raw(PATH, "HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n"); }
    download();
    until([&] { return !text("btnRetry").empty(); });
    CHECK(!here());

    serve(witch());
    tap("btnRetry");
    until([&] { return !RoleDownloadUI::isOpen(); });
    press("btnStartGame");
    CHECK(GameDataManager::getCurrentRoleId() == WITCH);
}

TEST_CASE_FIXTURE(Missing, "a download ends only when the player confirms it") {
    server.never(PATH);
    download();
    goBack();
    press("btnCancel");
    CHECK(top() == RoleDownloadUI::Name);
    goBack();
    press("btnConfirm");
    CHECK(top() == RolePropertyPanel::Name);
    CHECK(!here());
}
