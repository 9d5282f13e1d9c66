#include "game/heroes/rules/UIRoleController.h"
#include "engine/app/Input.h"
#include "engine/draw/ClipPlayer.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "tests/game/heroes/HeroFixture.h"

namespace {
constexpr HeroId KNIGHT{100};
constexpr int SWORDS[] = {1100, 1101, 1110}, STAGES[] = {1200, 1201, 1202};

struct Stand : HeroFixture {
    Files art{{"content", "build/art", folder.path}};
    Ref<Node> figure;

    UIRoleController& show() {
        const RoleModelItem item = rules.models.loadRoleModel(KNIGHT, scene.stage.root());
        figure = item.prefab->child("Player1");
        return *item.controller;
    }
    std::string seen() const {
        std::string names;
        for (const std::string weapon : {"weapon1", "weapon2", "weapon3"})
            for (const std::string part : {"", "glint", "enchant1", "enchant2", "enchant3"})
                if (figure->child(part.empty() ? weapon : weapon + "/model/" + part)->shown())
                    names += (part.empty() ? weapon : part) + " ";
        return names + (figure->child("wing")->shown() ? "wing" : "");
    }
    std::string clip() const { return figure->component<ClipPlayer>()->current()->name; }
    void seconds(double time) {
        for (int i = 0; i < int(time * 20); ++i)
            frame(0.05);
    }
};
}  // namespace

TEST_CASE_FIXTURE(Stand, "a hero on a screen shows what he has") {
    const struct {
        std::string what;
        int level, swords;
        std::string stages, seen, clip;
    } cases[] = {
        {"a beginner", 5, 0, "", "", "select0"},
        {"awakened, with a plain weapon", 6, 1, "", "weapon1 glint wing", "select1"},
        {"enchantments take the shine's place", 1, 3, "01", "weapon3 enchant1 enchant2 ", "select3"},
        {"a stage out of its turn stays dark", 1, 3, "2", "weapon3 glint ", "select3"},
        {"and so does one of a better weapon", 1, 1, "01", "weapon1 enchant1 ", "select1"},
    };
    UIRoleController& hero = show();
    for (const auto& c : cases) {
        CAPTURE(c.what);
        own(KNIGHT.value, c.level);
        for (int i = 0; i < 3; ++i) {
            own(SWORDS[i], i < c.swords);
            own(STAGES[i], c.stages.find(char('0' + i)) != std::string::npos);
        }
        hero.bindRoleId(KNIGHT);
        CHECK(seen() == c.seen);
        CHECK(clip() == c.clip);
    }
}

TEST_CASE_FIXTURE(Stand, "he shows off eight seconds after the last time, also over a paused run") {
    UIRoleController& hero = show();
    seconds(4);
    CHECK(clip() == "stand0");
    hero.PlayWakeUp();
    CHECK(clip() == "wake");
    CHECK(seen() == "wing");
    seconds(4.5);
    CHECK(clip() == "stand0");
    scene.stage.timeScale = 0;
    seconds(4);
    CHECK(clip() == "select0");
}

TEST_CASE_FIXTURE(Stand, "a hero's record says where his weapons and wings are") {
    tableText("RolePrefabConfig_1",
              "<UIRoleontrollerConfigData><mWeapon1Path>weapon3</mWeapon1Path><mWeapon2Path>nowhere</mWeapon2Path></UIRoleontrollerConfigData>");
    own(KNIGHT.value, 6);
    own(SWORDS[0], 1);
    UIRoleController& hero = show();
    CHECK(seen() == "weapon3 glint ");
    hero.showWeapon(2);
    CHECK(seen() == "");
}

TEST_CASE_FIXTURE(Stand, "a digit key plays the clips of hero and wings that an animator gave it") {
    Input input;
    scene.templates.load("bench", R"(<node name="bench">
        <TestWingAnimation role="hero" wing="hero/wing"> <message keyCode="3" roleAnimation="wake" wingAnimation="wake"/> </TestWingAnimation>
        <use template="world/figures/hero" name="hero"> <ClipPlayer clips="heroes/hero_menu_clips"/> <set model="heroes/hero100"/>
            <set path="wing" active="true" model="heroes/wing100" clips="heroes/wing_menu_clips"/> </use> </node>)");
    figure = scene.templates.copy("bench", scene.stage.root())->child("hero");
    for (const int digit : {2, 3}) {
        input.pushKey(Key(int(Key::Digit0) + digit), true);
        input.nextFrame();
        frame();
        for (const Ref<Node> part : {figure, figure->child("wing")})
            CHECK(part->component<ClipPlayer>()->isPlaying("wake") == (digit == 3));
    }
}
