#include "engine/app/Driver.h"
#include "engine/app/ComponentCommands.h"
#include "engine/app/Game.h"
#include "engine/app/ScreenCommands.h"
#include "engine/base/Fault.h"
#include "engine/base/Memory.h"
#include <algorithm>
#include <chrono>
#include <cmath>
#include <iostream>
#include <poll.h>
#include <unistd.h>

// --- Arguments ---

Driver::Arguments::Arguments(std::string_view text) : line(text) {
    for (std::size_t at = 0; at < line.size();) {
        const std::size_t start = line.find_first_not_of(" \t\r", at);
        if (start == line.npos)
            break;
        at = std::min(line.find_first_of(" \t\r", start), line.size());
        words.push_back(line.substr(start, at - start));
        starts.push_back(start);
    }
}
const std::string& Driver::Arguments::text(int index) const {
    require(index < count(), "word %g after the command is missing", index + 1);
    return words[std::size_t(index)];
}
bool Driver::Arguments::isNumber(int index) const {
    if (index >= count())
        return false;
    char* end;
    const std::string& word = words[std::size_t(index)];
    const double value = std::strtod(word.c_str(), &end);
    return !*end && value > -1e12 && value < 1e12;  // neither infinite nor not a number
}
double Driver::Arguments::number(int index) const {
    const std::string& word = text(index);
    require(isNumber(index), "%s should be a number", word.c_str());
    return std::strtod(word.c_str(), nullptr);
}
bool Driver::Arguments::isOn(int index) const {
    require(text(index) == "on" || text(index) == "off", "on or off");
    return text(index) == "on";
}
std::string Driver::Arguments::rest(int index) const {
    text(index);
    return line.substr(starts[std::size_t(index)]);
}

// --- Commands ---

Driver::Driver(Game& game) : game(game) {
    screens = new ScreenCommands(*this, game);
    addComponentCommands(*this);
    add("help [COMMAND]", "lists the commands, or explains one", [this](const Arguments& given) { return help(given); });
    // The answer contains "late" when the last frame was drawn without a texture that is still loading.
    add("frames N [unlimited]", "lets N frames of 1/60 s pass; in a window at real speed, or as fast as they can be drawn",
        [this](const Arguments& given) {
            require(given.count() < 2 || given.text(1) == "unlimited", "unlimited or nothing");
            frames(int(given.number(0)), true, given.count() == 2);
            const Json answer = Json::object().with("time", this->game.stage.gameTime);
            return this->game.pictures.anyWasLate() ? Json(answer).with("late", true) : answer;
        });
    add("seconds S", "lets time pass; offscreen it draws nothing and runs as fast as it can", [this](const Arguments& given) {
        const double end = this->game.stage.interfaceTime + given.number(0);
        while (this->game.stage.interfaceTime < end - FRAME / 2 && !this->game.over)
            frames(1, !this->game.window.offscreen());
        return Json::object().with("time", this->game.stage.gameTime);
    });
    add("clock SECONDS", "sets the calendar forward, or back", [this](const Arguments& given) {
        this->game.clock.setForward(given.number(0));
        return ok();
    });
    add("gradual on|off", "loads scenes and textures over several frames, as a visible window does", [this](const Arguments& given) {
        this->game.loadGradually(given.isOn(0));
        return ok();
    });
    add("drawing on|off", "off: frames and taps draw nothing, which saves most of their time", [this](const Arguments& given) {
        drawing = given.isOn(0);
        return ok();
    });
    add("record [FILE.wav [unlimited]]", "writes what a player hears from now on, without the limiter if so asked; alone, it ends the file",
        [this](const Arguments& given) {
            require(given.count() < 2 || given.text(1) == "unlimited", "unlimited or nothing");
            given.count() ? this->game.audio.record(given.text(0), given.count() < 2) : this->game.audio.endRecording();
            return ok();
        });
    add("sounds", "what plays now, whether it loops, and how many seconds into it", [this](const Arguments&) {
        Json list = Json::list();
        for (const Audio::Playing& each : this->game.audio.playing())
            list.add(Json::object().with("name", each.clip.name()).with("loops", each.loops).with("time", each.time));
        return Json::object().with("sounds", list);
    });
    add("stats", "frame times, draws, allocations and memory since the last stats", [this](const Arguments&) { return stats(); });
    add("quit", "saves and ends the game", [this](const Arguments&) {
        this->game.quit();
        return ok();
    });
}
Driver::~Driver() { delete screens; }

Json Driver::ok(bool good) { return Json::object().with("ok", good); }
void Driver::add(std::string_view usage, std::string_view purpose, Command command) {
    commands.push_back({std::string(usage.substr(0, usage.find(' '))), std::string(usage), std::string(purpose), std::move(command)});
}

Json Driver::help(const Arguments& given) const {
    Json found = Json::object();
    for (const Entry& entry : commands)
        if (given.count() == 0 || entry.name == given.text(0))
            found.set(entry.usage, entry.purpose);
    require(found.size() > 0, "no such command");
    return Json::object().with("commands", found);
}

std::string Driver::answer(const std::string& line) {
    const std::size_t start = std::min(line.find_first_not_of(" \t\r"), line.size());
    const std::size_t end = std::min(line.find_first_of(" \t\r", start), line.size());
    const std::string name = line.substr(start, end - start);
    const auto entry = std::find_if(commands.begin(), commands.end(), [&](const Entry& each) { return each.name == name; });
    if (entry == commands.end())
        return Json::object().with("error", "no command " + name).write();
    try {
        return entry->command(Arguments(std::string_view(line).substr(end))).write();
    } catch (const std::exception& problem) {
        return Json::object().with("error", problem.what()).write();
    }
}

void Driver::frames(int count, bool drawn, bool unlimited) {
    const auto start = std::chrono::steady_clock::now();
    for (int i = 0; i < count && !game.over; ++i) {
        watched.beginFrame();
        game.frame(FRAME, drawn && drawing);
        watched.endFrame();
        if (!game.window.offscreen() && !unlimited)
            while (std::chrono::steady_clock::now() < start + std::chrono::duration<double>(FRAME * (i + 1)))
                usleep(500);
    }
}
bool Driver::hurry(const std::function<bool()>& done, double seconds) {
    for (int left = int(seconds / FRAME); left > 0 && !done() && !game.over; --left)
        frames(1, !game.window.offscreen());
    return done();
}

bool Driver::until(const std::function<bool()>& done, double seconds) {
    const auto start = std::chrono::steady_clock::now();
    for (int passed = 1; !done(); ++passed) {
        const std::chrono::duration<double> spent = std::chrono::steady_clock::now() - start;
        if (spent.count() > seconds || game.over)
            return false;
        frames(1);
        if (spent.count() < FRAME * passed)
            usleep(useconds_t((FRAME * passed - spent.count()) * 1e6));
    }
    return true;
}

void Driver::run() {
    std::string buffer;
    char bytes[4096];
    pollfd input{STDIN_FILENO, POLLIN, 0};
    while (!game.over) {
        const bool waits = game.window.offscreen();  // With a window, the game goes on between two commands.
        const int ready = poll(&input, 1, waits ? -1 : 0);
        if (ready < 0 && waits)  // A signal has asked the program to end.
            break;
        if (ready <= 0) {
            watched.beginFrame();
            game.play();
            watched.endFrame();
            continue;
        }
        const ssize_t count = read(STDIN_FILENO, bytes, sizeof bytes);
        if (count <= 0)
            break;
        buffer.append(bytes, std::size_t(count));
        for (std::size_t end; !game.over && (end = buffer.find('\n')) != buffer.npos; buffer.erase(0, end + 1))
            if (end > 0)
                std::cout << answer(buffer.substr(0, end)) << std::endl;
    }
}

// --- Figures since they were last asked for ---

static Json spread(std::vector<float>& values) {
    std::sort(values.begin(), values.end());
    auto at = [&](double share) { return values.empty() ? 0.0 : std::round(values[std::size_t(double(values.size() - 1) * share)] * 100.0) / 100; };
    Json json = Json::object().with("median", at(0.5)).with("p95", at(0.95)).with("p99", at(0.99));
    values.clear();
    return json;
}
Json Driver::stats() {
    const long drawn = std::max(long(game.figures.frameMs.size()), 1l);
    Json json = Json::object()
                    .with("frameMs", spread(game.figures.frameMs))
                    .with("stepUs", spread(game.figures.stepUs))
                    .with("draws", int(game.renderer.figures.draws / drawn))
                    .with("triangles", int(game.renderer.figures.triangles / drawn))
                    .with("heap", watched.report())
                    .with("memoryMB", int(residentMemory() >> 20))
                    .with("texturesMB", int(game.pictures.memory() >> 20))
                    .with("saves", game.preferences.saves());
    game.renderer.figures = {};
    return json;
}
