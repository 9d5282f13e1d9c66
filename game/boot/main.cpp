// The program: reads its options, makes the game and lets it run.
#include "engine/app/Driver.h"
#include "engine/app/Game.h"
#include "game/boot/ThreeLanes.h"
#include "game/boot/drive/DisplayCommands.h"
#include "game/boot/drive/LevelCommands.h"
#include "game/boot/drive/PanelCommands.h"
#include "game/boot/drive/RunCommands.h"
#include "game/boot/drive/ServiceCommands.h"
#include "game/boot/drive/StateCommands.h"
#include "game/boot/settings.h"
#include <SDL.h>
#include <cstdlib>
#include <cstring>
#include <iostream>

static constexpr const char* HELP = R"(三路英雄 (Three Lanes)

  --data DIR          where the saved game lies
  --set NAME=VALUE    changes a setting, listed below
  --seed N            the same number gives the same game
  --date YYYY-MM-DD   the calendar starts there
  --offscreen         needs no display
  --drive             a developer's tool: reads commands from standard input and answers in JSON
  --size W H          of the window
  --die-at-save N before|after   kills the program at that save, for tests

)";

struct CommandLine {
    GameOptions game;
    bool drive = false, help = false;
    std::string problem;
};

static std::string userFolder() {
    if (const char* folder = std::getenv("XDG_DATA_HOME"))
        return std::string(folder) + "/threelanes";
    const char* home = std::getenv("HOME");
    return std::string(home ? home : ".") + "/.local/share/threelanes";
}

// The program stands in build/release; what it needs lies beside it or in the source tree.
static Files::Folders foldersBeside(const char* program) {
    std::string folder(program);
    folder = folder.substr(0, folder.rfind('/') + 1) + "../../";
    return {folder + "content", folder + "build/art", userFolder()};
}

static CommandLine read(int count, char** words) {
    CommandLine line;
    line.game.folders = foldersBeside(words[0]);
    int at = 1;
    auto next = [&](const char* option) -> std::string {
        if (at + 1 < count)
            return words[++at];
        line.problem = std::string(option) + " needs a value";
        return "";
    };
    for (; at < count; ++at) {
        const std::string option = words[at];
        if (option == "--data")
            line.game.folders.data = next("--data");
        else if (option == "--set")
            line.game.settings.push_back(next("--set"));
        else if (option == "--seed")
            line.game.seed = std::strtoull(next("--seed").c_str(), nullptr, 10);
        else if (option == "--date")
            line.game.date = next("--date");
        else if (option == "--offscreen")
            setenv("SDL_VIDEODRIVER", "offscreen", 1);
        else if (option == "--drive")
            line.drive = true;
        else if (option == "--help")
            line.help = true;
        else if (option == "--size") {
            line.game.width = std::atoi(next("--size").c_str());
            line.game.height = std::atoi(next("--size").c_str());
        } else if (option == "--die-at-save") {
            line.game.dieAtSave = std::atoi(next("--die-at-save").c_str());
            line.game.dieBefore = next("--die-at-save") == "before";
        } else
            line.problem = "no option " + option;
    }
    return line;
}

int main(int count, char** words) {
    CommandLine line = read(count, words);
    if (!line.problem.empty()) {
        std::cerr << line.problem << "; see --help\n";
        return 2;
    }
    if (line.help) {
        std::cout << HELP;
        const Settings settings(SETTINGS);
        for (const Setting& setting : settings.all())
            std::cout << "  " << setting.name << "=" << setting.value << "   " << setting.what << "\n";
        return 0;
    }
    const char* video = std::getenv("SDL_VIDEODRIVER");
    if (line.game.date.empty() && video && !std::strcmp(video, "offscreen"))
        line.game.date = "2026-01-01 09:00:00";
    Game game(line.game, SETTINGS);
    ThreeLanes threeLanes;
    if (line.drive) {
        Driver driver(game);
        addStateCommands(driver);
        addPanelCommands(driver);
        addLevelCommands(driver);
        addRunCommands(driver);
        addDisplayCommands(driver);
        addServiceCommands(driver);
        return driver.run();
    }
    game.run();
    return 0;
}
