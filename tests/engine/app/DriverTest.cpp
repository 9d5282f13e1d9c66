#include "engine/app/Driver.h"
#include "engine/app/Game.h"
#include "engine/scene/Description.h"
#include "tests/engine/TestFolder.h"
#include "tests/engine/draw/Studio.h"
#include <doctest/doctest.h>
#include <filesystem>
#include <fstream>

// Two buttons, one under a shade, and what they were pressed for.
struct Desk : Component {
    static inline std::string story;
    float height = 1.5f;
    Ref<Node> shade;
    std::vector<std::string> words;
    void OnLeft() { story += "left "; }
    void OnRight() { story += "right "; }
    static void describe(Description<Desk>& d);
};
void Desk::describe(Description<Desk>& d) {
    FIELDS(d, height, words);
    CHILDREN(d, shade);
    MESSAGES(d, OnLeft, OnRight);
}

static const char* const DESK = R"(<node name="Desk"><Panel/><Desk/>
  <node name="btnLeft" at="-100 0"><Button size="90 60" text="左" click="Desk.OnLeft"/></node>
  <node name="btnRight" at="100 0"><Button size="90 60" text="右" click="Desk.OnRight"/></node>
  <node name="shade" at="100 0"><TouchArea size="200 200" depth="9"/></node>
</node>)";

TEST_CASE("a pipe plays the game as a finger would, and is told what it did wrong") {
    TestFolder folder;
    GameOptions options;
    options.folders = {folder.path, folder.path, folder.path};
    options.date = "2026-05-01 08:00:00";
    Studio::oneWindow();  // keeps the graphics driver loaded: it loses a little each time it goes
    Game game(options);
    Driver driver(game);
    Desk::story.clear();
    std::filesystem::create_directories(folder.path + "/screens");
    std::ofstream(folder.path + "/screens/Saved.xml") << DESK;
    game.templates.load("screens/Desk", DESK);
    game.templates.copy("screens/Desk", game.canvas.root());
    struct Case {
        const char *command, *answer;
    };
    const Case cases[] = {
        {"screens", R"({"screens":["Desk"]})"},
        {"frames 3", R"({"time":0.05})"},
        {"tap btnLeft", R"({"ok":true})"},
        {"tap Desk/btnMiddle", R"({"error":"nothing to tap is called Desk/btnMiddle"})"},
        {"tap btnRight", R"({"error":"btnRight is covered by shade"})"},
        {"until text 右 1", R"({"ok":true})"},
        {"until panel Home 0", R"({"ok":false})"},
        {"frames many", R"({"error":"many should be a number"})"},
        {"frames", R"({"error":"word 1 after the command is missing"})"},
        {"help frames",
         R"({"commands":{"frames N [unlimited]":"lets N frames of 1/60 s pass; in a window at real speed, or as fast as they can be drawn"}})"},
        {"components Desk", R"({"component":"Desk","fields":{"height":{"takes":"a number","default":"1.5"},)"
                            R"("words":{"takes":"a list","each":{"takes":"a text","default":""}}},)"
                            R"("children":["shade"],"operations":["OnLeft","OnRight"],"derived":[],"usedBy":["screens/Saved"]})"},
        {"components Chair", R"({"error":"no component is called Chair"})"},
        {"fly", R"({"error":"no command fly"})"},
        {"key Q7", R"({"error":"no key Q7"})"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.command);
        CHECK(driver.answer(c.command) == c.answer);
    }
    CHECK(Desk::story == "left ");
    CHECK(Clock::now().text().substr(0, 16) == "2026-05-01 08:00");
    driver.answer("clock 3600");
    CHECK(Clock::now().hour() == 9);
    const double before = game.stage.gameTime;
    driver.answer("seconds 2");
    CHECK(game.stage.gameTime - before == doctest::Approx(2));
}
TEST_CASE("a scene takes the place of the old one only when it is whole; what is kept stays") {
    TestFolder folder;
    GameOptions options;
    options.folders = {folder.path, folder.path, folder.path};
    Game game(options);
    game.templates.load("world/a", "<node name='a'/>");
    game.templates.load("world/b", "<node name='b'><node name='inner'/></node>");
    (new Node("manager"))->setParent(game.scenes.kept());
    game.scenes.load("world/a");
    while (game.scenes.loading())
        game.frame(0.01, false);
    game.scenes.load("world/b");
    for (int i = 0; game.scenes.progress() < 1; ++i) {
        REQUIRE(i < 100);
        CHECK(game.stage.find("a"));
        game.frame(0.01, false);
    }
    CHECK(game.stage.find("inner"));
    CHECK(!game.stage.find("a"));
    CHECK(game.stage.find("manager"));
}
