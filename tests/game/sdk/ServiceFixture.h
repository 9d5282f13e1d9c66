#pragma once
#include "game/sdk/GameServices.h"
#include "game/sdk/RankManager.h"
#include "game/sdk/TarnellManager.h"
#include "game/sdk/TarnellSDK.h"
#include "game/sdk/UIInf.h"
#include "tests/game/GameFixture.h"

// What the services ask the screens to show, as one text.
struct Shown : UIInf {
    std::string& all;
    explicit Shown(std::string& all) : all(all) {}
    void ShowAlertTip(const std::string& message) override { all += "tip " + message + ";"; }
    void ShowPanel(const std::string& name, int depth) override { all += "panel " + name + " " + std::to_string(depth) + ";"; }
    Ref<Node> getPanel(const std::string& name) override { return Stage::current().find(name); }
    void showNotePanel(NOTE_FROM from, NOTE_REASON, const std::string&) override { all += "note " + std::to_string(int(from)) + ";"; }
};

// Services that a test answers for: what is asked of them is written down.
struct AskedServices : ServiceBridge {
    std::string asked;
    Json given;  // what every call answers at once
    bool has(std::string_view) const override { return true; }
    Json callStatic(std::string_view, std::string_view method, Arguments arguments) override {
        asked += method;
        for (const Json& argument : arguments)
            asked += " " + argument.write();
        asked += ";";
        return given;
    }
    void send(const char* method, const std::string& text, float seconds = 0) {
        answer("SDKLinkUI", method, [text](std::string& into) { into = text; }, seconds);
    }
};

// The game's state with the publisher's services on the stage. start() is the program's start.
struct ServiceFixture : GameFixture {
    GameServices services;
    std::string shown;
    Ref<Node> started;

    void start() {
        started = scene.templates.copy("world/services", scene.stage.root());
        TarnellManager::RegisterUIInf(new Shown(shown));
    }
    void restart() {
        started->destroy();
        frame();
        start();
    }
    void wait(float seconds) {
        for (float passed = 0; passed < seconds; passed += 0.1f)
            frame(0.1);
    }
    std::string told() { return std::exchange(shown, ""); }
};
