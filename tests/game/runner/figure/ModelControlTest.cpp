#include "game/runner/figure/ModelControl.h"
#include "engine/data/Files.h"
#include "engine/data/Records.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Model.h"
#include "engine/sound/AudioSource.h"
#include "game/basics/AudioControl.h"
#include "game/basics/AudioManager.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/run/LevelManager.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/figure/ModelControlArray.h"
#include "game/runner/figure/ModelControlData.h"
#include "game/runner/skills/SkillControlArray.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>
#include <functional>
#include <set>

struct ModelFixture : RunFixture {
    ModelControl& model = *hero.modelControl;
    // Whose nodes are shown: "23" are the second and the third.
    static std::string shown(const std::vector<Ref<Node>>& parts) {
        std::string text;
        for (std::size_t i = 0; i < parts.size(); ++i)
            if (parts[i]->active())
                text += char('1' + i);
        return text;
    }
    // The lit stages of all three weapons: "12//".
    std::string enchanted() const {
        std::string text;
        for (const auto& stages : model.enchantEffect) {
            for (std::size_t i = 0; i < stages.size(); ++i)
                if (stages[i].at(0)->active())
                    text += char('1' + i);
            text += '/';
        }
        return text;
    }
};

TEST_CASE_FIXTURE(ModelFixture, "every hero has his clips and his parts with every weapon") {
    for (int index = 0; index < 6; ++index)
        for (int tier = 0; tier <= 3; ++tier) {
            CAPTURE(index);
            CAPTURE(tier);
            GameDataManager::setVal(G_DataType::Weapon_Index, tier);
            hero.SetModel(index);
            for (const std::string& clip : std::vector<std::string>{model.of(model.runName),
                                                                    model.drawn(model.jumpName),
                                                                    model.drawn(model.jumpGroundName),
                                                                    model.drawn(model.slipeName),
                                                                    model.drawn(model.randomRunName),
                                                                    model.of(model.attackName),
                                                                    model.of(model.selectedName),
                                                                    model.of(model.standName),
                                                                    model.of(model.turnLeftName),
                                                                    model.of(model.turnRightName),
                                                                    model.of(model.deadName),
                                                                    model.skillName,
                                                                    model.flyStartName,
                                                                    model.flyName,
                                                                    model.flyGroundName,
                                                                    model.changeName,
                                                                    model.changeStayName,
                                                                    model.speedUpName,
                                                                    model.winName,
                                                                    model.standAttackName,
                                                                    model.qteName,
                                                                    model.failedName,
                                                                    model.selectName}) {
                CAPTURE(clip);
                CHECK(model.length(clip) > 0);
            }
            CHECK(shown(model.weapon) == (tier ? std::string(1, char('0' + tier)) : ""));
            CHECK(model.wing);
            CHECK(model.handEffect);
        }
}
TEST_CASE_FIXTURE(ModelFixture, "a jump is one of his weapon's, and he lands as that jump does") {
    model.jumpName = {"jump", "run0", "attack1", "run2", "jump", "run1", "jump_flip", "run3"};
    model.jumpGroundName = {"stand0", "stand1", "land", "stand3", "run0", "run1", "win", "run3"};
    model.SetWeaponId(2);
    std::set<std::string> seen;
    for (int i = 0; i < 40; ++i) {
        model.StopPlay();
        model.playJump();
        const bool flip = model.isPlaying("jump_flip");
        CHECK((flip || model.isPlaying("attack1")));
        model.playJump();  // asked again it goes on
        CHECK(model.isPlaying(flip ? "jump_flip" : "attack1"));
        model.PlayJumpGround();
        CHECK(model.isPlaying(flip ? "win" : "land"));
        seen.insert(flip ? "flip" : "other");
    }
    CHECK(seen.size() == 2);
}
TEST_CASE_FIXTURE(ModelFixture, "where he stands to fight he strikes standing, whatever he holds") {
    struct Case {
        LevelType type;
        const char* clip;
    };
    LevelManager::self->level = {&road};
    for (const Case& c : {Case{Type_Coin, "attack2"}, Case{Type_Defend, "stand_attack"}, Case{Type_StoneDefend, "stand_attack"},
                          Case{Type_WaveDefend, "stand_attack"}, Case{Type_SpringBoss, "stand_attack"}}) {
        CAPTURE(c.clip);
        tableText("gamelevel", "<ArrayOfGameLevelData><GameLevelData><id>1</id><type>" + std::to_string(int(c.type))
                                   + "</type></GameLevelData></ArrayOfGameLevelData>");
        GameDataManager::setVal(G_DataType::Game_Level, 0);
        LevelManager::self->ReadGameLevel();
        LevelManager::self->Reset();
        model.SetWeaponId(2);
        model.StopPlay();
        model.PlayAttack();
        CHECK(model.isPlaying(c.clip));
    }
}
TEST_CASE_FIXTURE(ModelFixture, "see-through, each part gives way to its counterpart") {
    model.SetWeaponId(2);
    model.VisibleClothes(false, false);
    CHECK(shown(model.heroVisible) + "|" + shown(model.heroInvisible) == "|1");
    CHECK(shown(model.weapon) + "|" + shown(model.weaponInvisible) == "|2");
    CHECK(model.wingInvisible->active());
    model.VisibleClothes(true, false);
    CHECK(shown(model.heroVisible) + "|" + shown(model.heroInvisible) == "1|");
    CHECK(shown(model.weapon) + "|" + shown(model.weaponInvisible) == "2|");
}
TEST_CASE_FIXTURE(ModelFixture, "a weapon shines by the stages of its enchantment that the player has") {
    struct Case {
        std::string what;
        int tier, owned;
        bool force;
        std::string lit;
        bool plainShine;
    };
    const Case cases[] = {
        {"none yet", 2, -1, false, "///", true},
        {"the second stage", 2, 1201, false, "/2//", false},
        {"a stage of another hero", 2, 1203, false, "///", true},
        {"all of the best, by force", 1, -1, true, "//123/", false},
        {"putting the weapon away changes nothing on it", 0, 1201, false, "//123/", false},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        screens.item = c.owned;
        model.SetWeaponId(c.tier, c.force);
        CHECK(enchanted() == c.lit);
        CHECK((c.tier > 0 && model.weaponEffect.at(std::size_t(c.tier - 1)).at(0)->active()) == c.plainShine);
    }
}
TEST_CASE_FIXTURE(ModelFixture, "hurt, he is hidden first, then blinks for two seconds; another hit begins anew") {
    const Model& body = *model.ani->node().component<Model>();
    auto blink = [&](float seconds) {
        for (float t = 0; t < seconds - 0.01f; t += 0.02f)
            model.HurtLogic(0.02f);
    };
    model.SetPlayerHurt();
    blink(0.14f);
    CHECK(!body.on());
    blink(0.06f);
    CHECK(body.on());
    blink(0.16f);
    CHECK(!body.on());
    model.SetPlayerHurt();
    blink(1.9f);
    CHECK(model.ShowHurtEffect());
    blink(0.2f);
    CHECK(!model.ShowHurtEffect());
    CHECK(body.on());
}
TEST_CASE_FIXTURE(ModelFixture, "a pause holds every clip where it is") {
    model.PlayWin();
    step(5);
    screens.paused = true;
    step(2);
    const float time = model.ani->current()->time();
    step(20);
    CHECK(model.ani->current()->time() == time);
    screens.paused = false;
    step(2);
    CHECK(model.ani->current()->time() > time);
}
TEST_CASE_FIXTURE(ModelFixture, "who falls in his place holds his weapon, and goes when he comes back") {
    GameDataManager::setVal(G_DataType::Weapon_Index, 3);
    hero.SetModel(4);
    hero.m_playerState = PlayerState::normal;
    hero.Dead(true);
    step(3);
    CHECK(!hero.m_playerContainer->active());
    const Ref<Node> fallen = hero.node().child("Player5");
    REQUIRE(fallen);
    CHECK(fallen->component<ClipPlayer>()->isPlaying("death"));
    CHECK(fallen->child("weapon3/model/solid")->active());
    CHECK(!fallen->child("weapon1/model/solid")->active());
    REQUIRE(until([&] { return screens.deaths > 0; }));
    hero.Revive();
    CHECK(hero.m_playerContainer->active());
    CHECK(!hero.node().child("Player5"));
}
TEST_CASE_FIXTURE(ModelFixture, "who dies in a jump comes down to the road") {
    swipe(Gesture::up);
    REQUIRE(until([&] { return at().y > 10; }));
    hero.Dead(true);
    REQUIRE(until([&] { return screens.deaths > 0; }));
    CHECK(at().y == doctest::Approx(0));
}
TEST_CASE_FIXTURE(ModelFixture, "his wing shows while it has a value, and moves with him") {
    CHECK(!model.wing->active());
    screens.wing = 2;
    step();
    CHECK(model.wing->active());
    model.PlayWin();
    CHECK(model.wingAni->isPlaying("win"));
    screens.wing = 0;
    step();
    CHECK(!model.wing->active());
}

TEST_CASE_FIXTURE(ModelFixture, "a description keeps the place of a part that is missing, and must fit its weapons") {
    ModelControlData data;
    std::string error;
    CHECK(data.read(R"(<ModelControlData xmlns:xsi="http://www.w3.org/2001/XMLSchema-instance">
        <standName><string>a</string><string>b</string><string>c</string></standName>
        <weapon><string xsi:nil="true"/><string>Player1/weapon2</string></weapon></ModelControlData>)",
                    error));
    data.Deserialize(model);
    REQUIRE(model.weapon.size() == 2);
    CHECK(!model.weapon[0]);
    CHECK(model.weapon[1] == model.ani->node().child("weapon2"));

    CHECK(!data.read("<ModelControlData><weapon><string>a</string></weapon><runName><string>run</string></runName></ModelControlData>", error));
    CHECK(error == "runName doesn't fit 1 weapons");
    CHECK(!data.read("<html/>", error));
    CHECK(data.standName.size() == 3);  // as it was
}
TEST_CASE_FIXTURE(ModelFixture, "a newer description wins over the one that came with the game, unless it is damaged") {
    auto bring = [&](const std::string& data) {
        tableText("RoleModelControlData_1", "<GameModelConfig><data>" + data + "</data></GameModelConfig>");
        return ModelControlData::of(HeroId(100)).winName;
    };
    CHECK(bring("&lt;ModelControlData&gt;&lt;winName&gt;dance&lt;/winName&gt;&lt;/ModelControlData&gt;") == "dance");
    CHECK(bring("") == "win");
    log.lines.clear();
    CHECK(bring("&lt;ModelCon") == "win");
    CHECK(!log.lines.empty());
}

TEST_CASE_FIXTURE(RunFixture, "a description written from a figure and read again describes the same figure") {
    ModelControl& model = *hero.modelControl;
    model.characterSkill = {{.duration = 3, .lookPointLocalPosition = {1, 2, 3}}};
    model.jumpTime = 0.5f;
    ModelControlArray& tool = *make("<node><ModelControlArray/></node>").component<ModelControlArray>();
    tool.allPlayer = {hero.m_playerContainer};
    ModelControlArray::ExportXMLData(*tool.GetModelControl(0), 0);
    const std::optional<ModelControlData> read = ModelControlArray::ImportXMLData(0);
    REQUIRE(read);
    CHECK(read->weapon == ModelControlData::of(model.hero).weapon);
    CHECK(read->jumpTime == 0.5f);
    model.characterSkill.clear();
    read->Deserialize(model);
    ModelControlData::of(model.hero).Deserialize(model);  // it has no skill settings, and leaves them alone
    REQUIRE(model.characterSkill.size() == 1);
    CHECK(model.characterSkill[0].lookPointLocalPosition == Vec3{1, 2, 3});
    CHECK(!ModelControlArray::ImportXMLData(1));
}

TEST_CASE_FIXTURE(RunFixture, "a transformed form plays the clips that it names, and a running one goes on") {
    Node& form = make("<node model='pets/pet2'><ClipPlayer autoPlay='false'/><ChangeControl ani='.' jumpName='attack'/></node>");
    const ClipPlayer& clips = *form.component<ClipPlayer>();
    form.send("PlayJump");
    CHECK(clips.isPlaying("attack"));
    form.send("PlayRun");
    step(5);
    form.send("PlayRun");
    CHECK(clips.isPlaying("run"));
    CHECK(clips.current()->time() > 0);
}

TEST_CASE_FIXTURE(RunFixture, "a pause stops the sounds of skills, and a restart those of the road") {
    const SoundClip clip = Stage::current().find("sound_coin")->component<AudioSource>()->clip;
    AudioControl::self->PlaySound(clip);
    AudioManager::PlayOnce(clip);
    REQUIRE(AudioControl::self->isPlaying());
    hero.modelControl->PauseAnimation();
    CHECK(!AudioControl::self->isPlaying());
    REQUIRE(AudioManager::self->playsOneShot());
    AudioManager::ClearAll();
    CHECK(!AudioManager::self->playsOneShot());
}

TEST_CASE_FIXTURE(ModelFixture, "a change of lanes is heard, unless he does something louder") {
    struct Case {
        std::string what;
        std::function<void()> begin;
        bool heard;
    };
    for (const Case& c : {Case{"he runs", [] {}, true}, Case{"he jumps", [&] { hero.doingJump = true; }, false},
                          Case{"he slides", [&] { hero.downLastTime = 0.5f; }, false}, Case{"he attacks", [&] { hero.doingAttack = true; }, false}}) {
        CAPTURE(c.what);
        hero.doingJump = hero.doingAttack = false;
        hero.downLastTime = -1;
        AudioControl::self->StopSound();
        c.begin();
        model.PlayShift(true, true);
        CHECK(AudioControl::self->isPlaying() == c.heard);
    }
}
TEST_CASE_FIXTURE(RunFixture, "an authored skill table survives the way through its file") {
    SkillControlArray written{ObjectPool::self->skillControl}, read;
    written.skillControl.back().skillName = "changed";
    written.ExportXMLData();
    read.ImportXMLData();
    REQUIRE(read.skillControl.size() == written.skillControl.size());
    CHECK(read.skillControl.back().skillName == "changed");

    // Each row keeps only the settings of its own kind.
    std::vector<SkillControlData> rows;
    std::string error;
    REQUIRE(readXml(Files::current().text(std::string(SkillControlArray::dir) + SkillControlArray::fileName), rows, error));
    for (const SkillControlData& row : rows) {
        CAPTURE(row.skillId);
        CHECK(row.skillRecycle.has_value() == (row.skillType == SkillType::冲击波));
        CHECK(row.skillFireArrow.has_value() == (row.skillType == SkillType::发射火箭));
    }
}
