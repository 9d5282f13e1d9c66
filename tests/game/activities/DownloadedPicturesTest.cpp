#include "engine/base/Settings.h"
#include "engine/base/Text.h"
#include "engine/data/ArchiveCache.h"
#include "engine/data/Json.h"
#include "engine/widgets/Atlases.h"
#include "engine/widgets/Sprite.h"
#include "game/activities/cups/PrizeCupMainPanel.h"
#include "game/events/rules/DownloadImageManager.h"
#include "tests/game/activities/PictureServer.h"
#include "tests/game/heroes/Bundles.h"
#include <doctest/doctest.h>

namespace {
struct BossPictures : PictureServer {
    DownloadImageManager& store = *DownloadImageManager::instance;

    BossPictures() {
        for (int width = 1; width <= 5; ++width)
            web.answer(textOf("/{}.png", width), png(width));
    }
    std::string address(int width) { return web.address(textOf("/{}.png", width)); }
    void send(int icon, std::initializer_list<int> pictures) {
        std::string images;
        for (const int picture : pictures)
            images += address(picture) + ",";
        const Json data = Json::object().with("title", "新春").with("icon", icon ? address(icon) : "").with("images", images);
        store.ParseJsonData(Json::object().with("data", data).write());
    }
    int widthIn(int slot) const { return store.GetSpringBossTexture(slot) ? store.GetSpringBossTexture(slot)->width : 0; }
};
}  // namespace

TEST_CASE_FIXTURE(BossPictures, "the holiday boss's pictures fill their slots, and a second message replaces them from the cache") {
    send(5, {1, 2, 3, 4});
    serve(5);
    REQUIRE(store.GetSpringBossSingleTexture());
    CHECK(store.GetSpringBossSingleTexture()->width == 5);
    CHECK((widthIn(-1) == 0 && widthIn(0) == 1 && widthIn(3) == 4 && widthIn(4) == 0));
    for (const char* damaged : {"{", "{}", R"({"data":3})"})
        store.ParseJsonData(damaged);
    CHECK((widthIn(0) == 1 && store.GetSpringBossTitle() == "新春"));

    send(0, {4, 3, 2, 1});
    serve(0);
    CHECK((widthIn(0) == 4 && !store.GetSpringBossSingleTexture()));
    CHECK(web.requests().size() == 5);
    send(0, {1, 2, 3});
    serve(0);
    CHECK(widthIn(0) == 0);
}

TEST_CASE_FIXTURE(BossPictures, "a picture that keeps failing leaves the earlier ones usable, until the download is stopped") {
    send(5, {9, 1, 2, 3});
    serve(2);
    CHECK(store.GetSpringBossSingleTexture());
    store.StopDownloadBossActImage();
    seconds(40);
    serve(0);
    CHECK(web.requests().size() == 2);
}

TEST_CASE_FIXTURE(PictureServer, "the cups that a downloaded atlas holds take its pictures, and the others keep theirs") {
    ArchiveCache archives;
    web.answer("/cups",
               Bundles::packed({{"atlases/CupAtlasOline.json", R"({"sprites": {"cup_16": [0, 0, 7, 1]}})"}, {"atlases/CupAtlasOline.png", png(8)}}));
    Settings::current().set("cup_atlas_url=" + web.address("/cups"));
    restart();
    frames();
    PrizeCupMainPanel::Show();
    serve(1);
    const auto atlasOf = [&](const char* cup) { return part(cup).child("face/icon")->component<Sprite>()->atlas(); };
    CHECK(atlasOf("cup01").ends_with("CupAtlasOline"));
    CHECK(atlasOf("cup02") == "");
}
