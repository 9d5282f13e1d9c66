// The program: reads its options, makes the game and lets it run. Whatever keeps it from running ends it with one sentence.
#include "engine/app/Driver.h"
#include "engine/base/Fault.h"
#include "game/boot/CommandLine.h"
#include "game/boot/ThreeLanes.h"
#include "game/boot/drive/BattleCommands.h"
#include "game/boot/drive/DisplayCommands.h"
#include "game/boot/drive/LevelCommands.h"
#include "game/boot/drive/OfferCommands.h"
#include "game/boot/drive/PanelCommands.h"
#include "game/boot/drive/RunCommands.h"
#include "game/boot/drive/SampleCommands.h"
#include "game/boot/drive/ServiceCommands.h"
#include "game/boot/drive/StateCommands.h"
#include "game/boot/drive/Testing.h"
#include "game/boot/drive/ViewCommands.h"
#include "game/boot/settings.h"
#include <SDL.h>
#include <csignal>
#include <cstdlib>
#include <filesystem>
#include <iostream>
#include <optional>

static constexpr int EXIT_BAD_OPTION = 2;
static constexpr const char* OFFSCREEN_DATE = "2026-01-01 09:00:00";

// The program lies in bin/ of an installation or in build/release/ of the sources, wherever it was started from.
static void findContent(Files::Folders& folders) {
    const std::filesystem::path above = std::filesystem::read_symlink("/proc/self/exe").parent_path().parent_path();
    const bool installed = exists(above / "share/threelanes");
    folders.content = installed ? above / "share/threelanes/content" : above.parent_path() / "content";
    folders.art = installed ? above / "share/threelanes/art" : above / "art";
    for (const std::string& folder : {folders.content, folders.art})
        require(std::filesystem::is_directory(folder), "游戏文件不全：the game's files are missing: there is no %s", folder.c_str());
}

static void drive(Game& game) {
    Driver driver(game);
    addStateCommands(driver);
    addPanelCommands(driver);
    addLevelCommands(driver);
    addRunCommands(driver);
    addViewCommands(driver);
    addDisplayCommands(driver);
    addServiceCommands(driver);
    addOfferCommands(driver);
    addSampleCommands(driver);
    addBattleCommands(driver);
    addTestingCommands(driver);
    driver.run();
}

static void play(CommandLine& line) {
    findContent(line.game.folders);
    if (line.offscreen) {
        setenv("SDL_VIDEODRIVER", "offscreen", 1);
        if (line.game.date.empty())
            line.game.date = OFFSCREEN_DATE;
    }
    Game game(line.game, SETTINGS);
    // SDL falls back on drawing offscreen, where a player would wait for a window for ever.
    require(line.offscreen || !game.window.offscreen(), "显示器打不开：no display can be opened; --offscreen runs without one");
    {
        const ThreeLanes threeLanes;
        line.drive ? drive(game) : game.run();
    }
    game.preferences.finish();
    require(!game.preferences.failing(), "最新进度没能保存：the latest progress could not be saved; the disk may be full");
}

// SDL draws this box itself on many desktops, and can't draw Chinese there. The window manager can, so what a problem says in
// Chinese, up to the wide colon, becomes the title.
static void showProblem(std::string_view text) {
    static constexpr std::string_view COLON = "：";
    const std::size_t colon = text.find(COLON);
    const std::string title(colon == text.npos ? "三路英雄" : text.substr(0, colon));
    const std::string rest(colon == text.npos ? text : text.substr(colon + COLON.size()));
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), rest.c_str(), nullptr);
}

int main(int count, char** words) {
    std::signal(SIGXFSZ, SIG_IGN);  // A file size limit then fails a write, as a full disk does.
    std::optional<CommandLine> line;
    try {
        line.emplace(count, words);
    } catch (const std::invalid_argument& mistake) {
        std::cerr << mistake.what() << "; see --help\n";
        return EXIT_BAD_OPTION;
    }
    if (line->help) {
        std::cout << CommandLine::helpText();
        return EXIT_SUCCESS;
    }
    if (line->version) {
        std::cout << "Three Lanes " VERSION "\n";
        return EXIT_SUCCESS;
    }
    if (const char* video = std::getenv("SDL_VIDEODRIVER"); video && video == std::string_view("offscreen"))
        line->offscreen = true;
    try {
        play(*line);
    } catch (const std::exception& problem) {
        std::cerr << "error: " << problem.what() << "\n";
        // After a double click he sees the other copy's window in a moment. A message would lie behind it.
        const bool startedTwice = dynamic_cast<const StartedTwice*>(&problem);
        if (!line->offscreen && !line->drive && !startedTwice)
            showProblem(problem.what());
        return EXIT_FAILURE;
    }
    return EXIT_SUCCESS;
}
