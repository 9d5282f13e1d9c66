#include "engine/data/ArchiveCache.h"
#include "engine/draw/Image.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Sprite.h"
#include "game/modules/NimDynamicAtlas.h"
#include "game/modules/NimModuleControler.h"
#include "game/modules/NimModuleDownRef.h"
#include "game/modules/NimModuleManager.h"
#include "game/modules/NimModuleSerializeMonos.h"
#include "game/modules/NimStorage.h"
#include "game/sdk/GameServices.h"
#include "tests/engine/data/WebServer.h"
#include "tests/game/PanelFixture.h"
#include "tests/game/heroes/Bundles.h"
#include <doctest/doctest.h>

struct ModuleTestHandler : Component {
    static inline std::string heard;
    void Say(const std::string& words) { heard += words; }
    void Nod() { heard += "nod"; }
    static void describe(Description<ModuleTestHandler>& d) { MESSAGES(d, Say, Nod); }
};

namespace {
struct Kit : PanelFixture {
    GameServices services;
    Kit() {
        scene.templates.copy("world/services", scene.stage.root());
        frames();
        ModuleTestHandler::heard.clear();
        layout("Page", R"(<node name='Page'> <NimModuleSerializeMonos/> <ModuleTestHandler/>
                            <node name='button'> <Sprite picture='old'/> <Button size='80 80' click='ModuleTestHandler.Nod'/> </node> </node>)");
    }
    NimModuleControler& kit() { return *NimModuleControler::instance; }
    Node& button() { return *panels.GetPanel("Page")->below("button"); }
    void rewire(GameUIPageButtonConfig record) {
        record.buttonPath = "Page/button";
        kit().AddButtonEvent(record.buttonPath, record);
        panels.ShowPanel("Page");
    }
    template <class Happened> void waitFor(Happened happened) {
        for (int i = 0; i < 5000 && !happened(); ++i) {
            std::this_thread::sleep_for(std::chrono::milliseconds(2));
            frame();
        }
        REQUIRE(happened());
    }
    std::string atlas(const char* name, const char* sprites) {
        Json table = Json::object(), place;
        Json::read("[0,0,1,1]", place);
        for (const std::string_view sprite : Parts(sprites, ' '))
            table.set(sprite, place);
        atlases.add(name, Json::object().with("sprites", table).write(), &pictures.white());
        return name;
    }
};
}  // namespace

TEST_CASE_FIXTURE(Kit, "a record hides a button at each showing of a screen, or for good") {
    rewire({.isHideBtn = 2});
    CHECK(button().shown());
    rewire({.isHideBtn = 1, .isShowBtn = 1});
    CHECK(!button().shown());
    rewire({.isHideBtnForce = 1, .isShowBtn = 1});
    panels.ShowPanel("Page");
    button().setActive(true);
    CHECK(!button().shown());
    CHECK(button().parent()->parent() == panels.GetPanel("Page"));

    kit().AddButtonEvent("", {.isHideBtn = 1});
    panels.ShowPanel("Page");
    CHECK(canvas.root().active());
}

TEST_CASE_FIXTURE(Kit, "a record reaches only a handler that the game offers") {
    NimDynamicAtlas::Add("extra", atlas("downloaded/extra", "new"), false);
    rewire(
        {.newFuncMonoName = "ModuleTestHandler", .newFuncMethodName = "Say", .buttonImgAtlas = "extra", .buttonImagePic = "new", .param = "hello"});
    tap("button");
    CHECK(button().component<Sprite>()->picture() == "old");
    kit().offerHandler<ModuleTestHandler>("ModuleTestHandler");
    panels.ShowPanel("Page");
    panels.ShowPanel("Page");
    tap("button");
    CHECK(ModuleTestHandler::heard == "nodhello");
    CHECK(button().component<Sprite>()->picture() == "new");
    CHECK(!kit().CallMethod("", "ItemManager", "AddItem", {}));
}

TEST_CASE_FIXTURE(Kit, "a downloaded picture wins over the local one, and neither changes other sprites") {
    panels.ShowPanel("Page");
    const Ref<Sprite> sprite = button().component<Sprite>();
    NimDynamicAtlas::Add("icons", atlas("icons", "both local"), true);
    const Ref<NimDynamicAtlas> entry = NimDynamicAtlas::Add("icons", atlas("downloaded/icons", "both"), false);
    const struct {
        const char* asked;
        std::string shown;
    } cases[] = {{"both", "downloaded/icons both"}, {"local", "icons local"}, {"neither", "icons local"}};
    for (const auto& c : cases) {
        entry->SetSprite(sprite, c.asked, false);
        CHECK(sprite->atlas() + " " + sprite->picture() == c.shown);
    }
    CHECK(atlases.find("both") == atlases.find("both", "icons"));
}

TEST_CASE_FIXTURE(Kit, "an atlas is downloaded once for all who wait, and a damaged one is fetched anew") {
    Image dot;
    dot.width = dot.height = 1;
    dot.pixels.assign(4, 255);
    const std::vector<std::uint8_t> png = dot.toPng();
    const auto bundleWith = [](const std::string& picture) {
        return Bundles::packed({{"atlases/cups.json", R"({"sprites":{"gold":[0,0,1,1],"tin":[0,0,1,1]}})"}, {"atlases/cups.png", picture}});
    };
    ArchiveCache cache;
    WebServer server;
    server.answer("/cups", "no archive");
    const Ref<Sprite> first = newNode("first").add<Sprite>(), second = newNode("second").add<Sprite>(), gone = newNode("gone").add<Sprite>();
    const Ref<DynamicAtlas> cups = DynamicAtlas::Create(server.address("/cups"), "cups");
    cups->SetSprite(first, "tin", false);
    cups->SetSprite(first, "gold", false);
    cups->SetSprite(gone, "gold", false);
    gone->node().destroy();
    waitFor([&] { return cups->GetCachingVer() == 2; });
    server.answer("/cups", bundleWith("no picture"));
    cups->SetSprite(first, "gold", false);
    waitFor([&] { return cups->GetCachingVer() == 3; });
    CHECK(!cups->IsReady());
    CHECK(first->picture() == "");

    server.answer("/cups", bundleWith({png.begin(), png.end()}));
    cups->SetSprite(second, "tin", false);
    waitFor([&] { return cups->IsReady(); });
    CHECK(first->picture() == "gold");
    CHECK(second->picture() == "tin");
    cups->SetSprite(second, "unknown", false);
    CHECK(second->picture() == "tin");
    CHECK(server.requests().size() == 3);
}

TEST_CASE_FIXTURE(Kit, "a skin counts once it has arrived or couldn't be had, but not while it is damaged") {
    ArchiveCache cache;
    WebServer server;
    NimPageSkinManager& skins = NimModuleManager::Instance().skins;
    const struct {
        const char* what;
        std::string bundle;  // empty: the server has none
        bool counts, fetchedAnew;
    } CASES[] = {
        {"no archive", "no archive", false, true},
        {"a damaged atlas", Bundles::packed({{"atlases/cups.json", "{"}, {"atlases/cups.png", "no picture"}}), false, true},
        {"nothing there", "", true, false},
        {"a whole one", Bundles::packed({{"note.txt", "no pictures"}}), true, false},
    };
    for (const auto& each : CASES) {
        CAPTURE(each.what);
        const std::string address = server.address(textOf("/skin{}", &each - CASES));
        if (!each.bundle.empty())
            server.answer(textOf("/skin{}", &each - CASES), each.bundle);
        skins.CanUseDownloadSkin = false;
        skins.Initialize(address);
        waitFor([] { return !NimModuleManager::Instance().node().componentBelow<NimModuleDownRef>(); });
        CHECK(skins.CanUseDownloadSkin == each.counts);
        CHECK(NimPageSkinManager::GetCachingVer(address) == (each.fetchedAnew ? 2 : 1));
    }
}

TEST_CASE_FIXTURE(Kit, "click handlers are kept as records and restored from them") {
    panels.ShowPanel("Page");
    NimModuleSerializeMonos& page = *panels.GetPanel("Page")->component<NimModuleSerializeMonos>();
    page.SerializeButtons();
    button().component<Button>()->clicked.clear();
    page.DeSerializeButtons();
    tap("button");
    CHECK(ModuleTestHandler::heard == "nod");
}

TEST_CASE("a server parameter that is no number reads as the default") {
    NimServerData parameters;
    parameters.Init(R"({"param":{"flag":true,"off":"0","on":2}})");
    CHECK(parameters.GetIntParam("flag", 5) == 5);
    CHECK(!parameters.GetBoolParam("flag", false));
    CHECK(!parameters.GetBoolParam("off", true));
    CHECK(parameters.GetBoolParam("on", false));
}

TEST_CASE_FIXTURE(Kit, "the kit shares the game's saved values until it binds its own anew, which leaves the game's alone") {
    PlayerUtils::Save("key", 1);
    CHECK(NimPlayerUtils::GetInt("key") == 1);
    NimPlayerUtils::Save("key", 2);
    CHECK(PlayerUtils::GetInt("key") == 2);
    NimPlayerUtils::SetFlatform("other");
    CHECK(!NimPlayerUtils::HasKey("key"));
    NimPlayerUtils::Save("key", 3);
    CHECK(PlayerUtils::GetInt("key") == 2);
}

TEST_CASE_FIXTURE(Kit, "the kit's loader has callbacks of its own, and swallows their failures") {
    std::vector<GameModuleConfigItem> rows;
    int calls = 0;
    NimFileUtil::loadConfig("list", rows, [&](const std::string&) {
        ++calls;
        throw std::runtime_error("a module's mistake");
    });
    FileUtil::ReloadConfig("list");
    CHECK(calls == 0);
    NimFileUtil::ReloadConfig("list");
    CHECK(calls == 1);
}
