#pragma once
#include "engine/app/Input.h"
#include "engine/draw/Screen.h"
#include "engine/sound/Audio.h"
#include "engine/world/World.h"
#include "game/basics/IGameInterface.h"
#include "game/heroes/rules/HeroRules.h"
#include "game/pets/rules/PetRules.h"
#include "game/runner/PlayerRun.h"
#include "tests/game/GameFixture.h"
#include <functional>

class Player;

// Screens that remember what the run told them, and may hold it paused.
struct FakeScreens : IGameInterface {
    int tip = -1;
    bool paused = false, offers = false;  // the second: after a balloon
    int deaths = 0, wins = 0;
    int wing = 0, item = -1;  // the value of his wing; an item that he has
    bool GetGamePauseState() override { return paused; }
    void OnPlayerDie() override { ++deaths; }
    void ShowGameSuccessPanel() override { ++wins; }
    bool balloonBringsOffer() override { return offers; }
    int GetWingValue() override { return wing; }
    void SetTipsShowIndex(int index) override { tip = index; }
    int GetTipsShowIndex() override { return tip; }
    int GetItemCount(int itemId) override { return itemId == item; }
};

// A hero with three hit points who runs along a plain road, in real steps and without a window.
//
//     TEST_CASE_FIXTURE(RunFixture, "…") { swipe(Gesture::up); REQUIRE(until([&] { return !hero.doingJump; })); … }
struct RunFixture : GameFixture {
    Files art{{"content", "build/art", folder.path}};
    Models artModels;
    Sounds sounds;
    Audio audio{true};
    Screen screen;
    Input input;
    World world{scene.stage};
    HeroRules heroes;
    PetRules pets;
    FakeScreens screens;
    Node& road;  // the scene
    Player& hero;

    explicit RunFixture(const char* world = "world/bare_run");
    ~RunFixture();
    Node& make(const std::string& xml);  // something on the road
    void swipe(Gesture gesture);
    void step(int fixedSteps = 1);
    // Runs until it is so; false after that many seconds.
    bool until(const std::function<bool()>& done, float seconds = 5);
    Vec3 at() const;
};
