#include "game/sounds/UIMusicManager.h"
#include "engine/scene/Description.h"
#include "engine/sound/Audio.h"
#include "engine/sound/AudioSource.h"
#include "game/battle/BattleSound.h"
#include "game/boot/bridges/ModelLevelImpl.h"
#include "game/core/ItemManager.h"
#include "game/older/helpers/HeroSoundsControls.h"
#include "game/sounds/MusicManager.h"
#include "game/sounds/PVEMusicManager.h"
#include "game/sounds/UIBgMusicManager.h"
#include "game/sounds/UIMusicManager2.h"
#include "tests/game/boot/MenuFixture.h"
#include <doctest/doctest.h>

// The game with an ear: every sound that somebody asks for is there, a second long.
struct Band : MenuFixture {
    TestFolder art;
    Files heard{{"", art.path, folder.path}};
    Sounds sounds;
    Audio audio{true};
    Band() {
        REQUIRE(std::system(("sox -n -r 8000 -c 1 " + art.path + "/tone.ogg synth 1 sine 440").c_str()) == 0);
        tone = art.read("tone.ogg");
        for (const char* name : {"click", "cup", "menu", "lucky", "roleSound/hero_1", "roleUpgrade/up_hero6", "roleSkill/skill_hero2_2", "pet/pet_1",
                                 "petSkill/pet_3_skill", "weapon/weapon_hero1_2", "weapon/weapon_hero5_2", "weapon/weapon_all",
                                 "weapon/weapon_hero6_1", "weapon/weapon_hero6_2"})
            art.write("sounds/" + std::string(name) + ".ogg", tone);
    }
    std::string tone;
    template <class T> T& manager(const std::string& attributes) {
        scene.templates.load("world/manager", "<node name='manager'><" + attributes + "/></node>");
        return *scene.templates.copy("world/manager", scene.stage.root())->component<T>();
    }
    static std::string playing(const Component& manager) {
        std::string names;
        manager.node().eachBelow<AudioSource>([&](AudioSource& source) {
            if (source.isPlaying())
                names += source.clip.name() + " ";
        });
        return names;
    }
    void pass(double seconds) {
        frames();
        audio.pass(seconds);
    }
};

TEST_CASE_FIXTURE(Band, "the music of a won level goes on beneath other sounds, until it is ended") {
    UIMusicManager& music = manager<UIMusicManager>("UIMusicManager results='menu lucky' buttonClip='click'");
    const auto ends = {+[](UIMusicManager& m) { m.PlayLevelResult(true, false); }, +[](UIMusicManager& m) { m.Stop(); }};
    for (const auto& end : ends) {
        music.PlayLevelResult(true);
        pass(0.4);
        music.PlayButton();
        CHECK(playing(music) == "click menu ");
        end(music);
        CHECK(playing(music) == "");
    }
}

// A run that begins again isn't loaded, and the song of the win went on for twenty seconds of it.
TEST_CASE_FIXTURE(Band, "a won level that is played again begins without its song") {
    struct Run : UI_Game_Interface {
        void StartRun() override {}
    } run;
    NimUIInterface::RegisterGameInterface(run);
    UIMusicManager& music = manager<UIMusicManager>("UIMusicManager results='menu lucky'");
    ModelLevelImpl game;
    game.PlayResultMusic(true, false);
    REQUIRE(playing(music) == "menu ");
    game.ReStartGame();
    CHECK(playing(music) == "");
}

TEST_CASE_FIXTURE(Band, "each voice is found by the number of its hero, pet, skill or weapon") {
    UIMusicManager& music = manager<UIMusicManager>("UIMusicManager");
    struct Case {
        std::string what;
        void (*play)(UIMusicManager&);
        std::string clip;
    };
    const Case cases[] = {
        {"first hero", [](UIMusicManager& m) { m.PlayRoleEnter(HeroId(100)); }, "roleSound/hero_1 "},
        {"last hero gets better", [](UIMusicManager& m) { m.PlayRoleUpgrade(HeroId(105)); }, "roleUpgrade/up_hero6 "},
        {"no such hero", [](UIMusicManager& m) { m.PlayRoleEnter(HeroId(400)); }, "click "},
        {"skill 3", [](UIMusicManager& m) { m.PlaySkill(3); }, "roleSkill/skill_hero2_2 "},
        {"a pet's skill, counted after the heroes'", [](UIMusicManager& m) { m.PlayPetSkill(14); }, "petSkill/pet_3_skill "},
        {"the same, counted alone", [](UIMusicManager& m) { m.PlayPetSkill(2); }, "petSkill/pet_3_skill "},
        {"pet", [](UIMusicManager& m) { m.PlayPetSelect(PetId(31)); }, "pet/pet_1 "},
        {"weapon by its item", [](UIMusicManager& m) { m.PlayWeapon(1103); }, "weapon/weapon_all "},
        {"and by its place", [](UIMusicManager& m) { m.PlayWeapon(1); }, "weapon/weapon_hero1_2 "},
        {"one of the fifth hero", [](UIMusicManager& m) { m.PlayWeapon(9); }, "weapon/weapon_hero5_2 "},
        {"shared by the rest", [](UIMusicManager& m) { m.PlayWeapon(14); }, "weapon/weapon_all "},
        {"of the sixth hero", [](UIMusicManager& m) { m.PlayWeapon(1115); }, "weapon/weapon_hero6_1 "},
        {"its second", [](UIMusicManager& m) { m.PlayWeapon(1116); }, "weapon/weapon_hero6_2 "},
        {"no such weapon", [](UIMusicManager& m) { m.PlayWeapon(1149); }, "click "},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        AudioSource& voice = *music.node().component<AudioSource>();
        voice.play(sounds.find("click"));  // what names nothing leaves this one alone
        c.play(music);
        CHECK(playing(music) == c.clip);
    }
}
TEST_CASE_FIXTURE(Band, "a sound cuts the one before it, and none begins while sound is off") {
    UIMusicManager& music = manager<UIMusicManager>("UIMusicManager buttonClip='click' voicePrizeCupGotten='cup'");
    music.PlayPrizeCupGotten();
    music.PlayButton();
    CHECK(playing(music) == "click ");
    music.PlaySprineBossVoice(7, false);
    CHECK(playing(music) == "click ");
    NimUIInterface::instance->IsMute = false;  // sound is off
    music.PlayPrizeCupGotten();
    CHECK(playing(music) == "");
}
TEST_CASE_FIXTURE(Band, "a hero of the older menus explains the run, as far as he has voices for it") {
    MusicManager& music = manager<MusicManager>("MusicManager GameInfoMusic='click cup'");
    manager<HeroSoundsControls>("HeroSoundsControls");
    music.PlayGameInfoMusic(1);
    CHECK(playing(music) == "cup ");
    for (const int missing : {2, HeroSoundsControls::VOICES, -1}) {
        music.PlayGameInfoMusic(missing);
        CHECK(playing(music) == "cup ");
    }
}
TEST_CASE_FIXTURE(Band, "every button clicks") {
    UIMusicManager& music = manager<UIMusicManager>("UIMusicManager buttonClip='click'");
    layout("Keys", "<node name='Keys'><node name='btn'><Button size='90 90'/></node></node>");
    panels.ShowPanel("Keys");
    tap("btn");
    CHECK(playing(music) == "click ");
}
TEST_CASE_FIXTURE(Band, "after the lucky offer the music is what it was") {
    UIBgMusicManager& music = manager<UIBgMusicManager>("UIBgMusicManager menuClip='menu' clipLuckyCome='lucky'");
    music.Play(true);
    music.PlayLuckComeBgMusic(true);
    CHECK(playing(music) == "lucky ");
    pass(1.5);
    CHECK(playing(music) == "lucky ");  // again and again
    music.PlayLuckComeBgMusic(false);
    CHECK(playing(music) == "menu ");
}
TEST_CASE_FIXTURE(Band, "the songs of map and battle go on where they stopped; the menu's begins anew") {
    struct Case {
        const char* what;
        std::function<Node&()> visit;
        bool goesOn;
    };
    const auto menus = [this](bool menu) -> Node& {
        UIBgMusicManager& music = manager<UIBgMusicManager>("UIBgMusicManager menuClip='menu' clip='cup' parts='2'");
        music.Play(menu);
        return music.node();
    };
    for (const Case& c : {Case{"menu", [&]() -> Node& { return menus(true); }, false}, Case{"map", [&]() -> Node& { return menus(false); }, true},
                          Case{"battle", [&]() -> Node& { return manager<PVEMusicManager>("PVEMusicManager bg='lucky' parts='2'").node(); }, true}}) {
        CAPTURE(c.what);
        Node& first = c.visit();
        pass(0.6);
        first.destroy();
        Node& second = c.visit();
        frames();
        CHECK((second.component<AudioSource>()->time() > 0) == c.goesOn);
    }
}
TEST_CASE_FIXTURE(Band, "sounds of a battle overlap, and their voices are used again") {
    PVEMusicManager& music = manager<PVEMusicManager>("PVEMusicManager");
    for (const char* clip : {"click", "cup", "lucky"})
        music.PlayEffect(sounds.find(clip));
    CHECK(playing(music) == "click cup lucky ");
    pass(1.5);
    music.PlayEffect(sounds.find("menu"));
    CHECK(playing(music) == "menu ");
    CHECK(music.node().parts().size() == 5);  // the manager, its music and three voices
}
TEST_CASE_FIXTURE(Band, "an effect of the battle sounds to its end when it is hidden, and not at all while sound is off") {
    PVEMusicManager& music = manager<PVEMusicManager>("PVEMusicManager");
    BattleSound& blow = manager<BattleSound>("BattleSound clip='cup'");
    blow.node().setActive(false);
    CHECK(playing(music) == "cup ");
    pass(1.5);
    NimUIInterface::instance->IsMute = false;
    blow.node().setActive(true);
    CHECK(playing(music) == "");
}
TEST_CASE_FIXTURE(Band, "money is heard when it arrives where it is counted") {
    manager<UIMusicManager2>("UIMusicManager2 coinsArrive='cup' diamondsArrive='cup'");
    layout("Purse", "<node name='Purse'><node name='coins'><Label/><ItemCount item='2'/></node></node>");
    auto isHeard = [&](int item, int change) {
        audio.record(art.path + "/heard.wav");
        ItemManager::current().AddItem(item, change);
        pass(0.2);
        audio.endRecording();
        pass(2);
        const std::string samples = art.read("heard.wav").substr(100);  // behind its header
        return samples.find_first_not_of('\0') != samples.npos;
    };
    CHECK(!isHeard(ItemID::Coin, 100));
    panels.ShowPanel("Purse");
    CHECK(isHeard(ItemID::Coin, 100));
    CHECK(!isHeard(ItemID::Coin, -50));
    CHECK(!isHeard(ItemID::Diamond, 5));
    NimUIInterface::instance->IsMute = false;
    CHECK(!isHeard(ItemID::Coin, 100));
}
TEST_CASE_FIXTURE(Band, "money that comes bit by bit rings once, not on top of itself") {
    UIMusicManager2& music = manager<UIMusicManager2>("UIMusicManager2 coinsArrive='cup' diamondsArrive='cup'");
    auto isRinging = [&] { return playing(music) == "cup "; };
    for (int i = 0; i < 8; ++i) {
        music.PlayArrival(i % 2 ? ItemID::Diamond : ItemID::Coin);
        pass(0.11);
        CHECK(isRinging());
    }
    pass(0.2);
    CHECK(!isRinging());
    music.PlayArrival(ItemID::Coin);
    frames();
    CHECK(isRinging());
}
