#pragma once
#include "engine/base/Clock.h"
#include "game/boot/bridges/ModelLevelImpl.h"
#include "game/boot/bridges/PetInfImpl.h"
#include "game/core/ItemID.h"
#include "game/sdk/GameServices.h"
#include "tests/game/boot/MenuFixture.h"

// The menus with the local service, the activities' data and the real bridges, once the server's package has come.
struct ActivityFixture : MenuFixture {
    GameServices services;
    ModelLevelImpl game;
    PetInfImpl petScreens;
    Ref<Node> activities;

    ActivityFixture() {
        scene.templates.copy("world/services", scene.stage.root());
        restart();
        pass(0.6);
        give(ItemID::Role1, 1);
    }
    // The activities forget what they hold in memory, as at the program's next start.
    void restart() {
        if (activities)
            activities->destroy();
        activities = scene.templates.copy("world/activities", scene.stage.root());
    }
    void goTo(const char* date) {
        DateTime then;
        DateTime::read(date, then);
        clock.setForward(then.secondsSince(Clock::now()));
    }
    bool told(const char* tip) {
        seconds(0.8);
        return tips().find(tip) != std::string::npos;
    }
    void press(const char* name) {  // once the screen has come to rest
        seconds(0.5);
        tap(name);
    }
    Node& part(const char* name) { return *panels.GetTopPanel()->below(name); }
};
