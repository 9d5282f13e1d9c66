#include "engine/app/Game.h"
#include "engine/draw/ScreenSaver.h"
#include "engine/draw/SmoothSurface.h"
#include <SDL.h>
#include <chrono>
#include <cmath>
#include <ctime>
#include <optional>
#include <thread>
#include <utility>

static constexpr double USUAL_FRAME = 1.0 / 60, LONGEST_FRAME = 0.1;  // seconds
static constexpr double SHORTEST_SLEEP = 1;                           // seconds
static constexpr int BACKGROUND_WAIT_MS = 100;
static constexpr std::size_t MOST_FIGURES = 1 << 16;

static double secondsNow() { return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count(); }
// How long the machine has slept since it was switched on. Only one of these clocks goes on meanwhile.
static double secondsSlept() {
    const auto seconds = [](clockid_t clock) {
        timespec time = {};
        clock_gettime(clock, &time);
        return double(time.tv_sec) + double(time.tv_nsec) / 1e9;
    };
    return seconds(CLOCK_BOOTTIME) - seconds(CLOCK_MONOTONIC);
}

// Checked before the window opens: nobody should play a game that saves nothing.
static const char* titleIfSaving(const Preferences& preferences) {
    if (preferences.startedTwice())
        throw StartedTwice(preferences.problem().c_str());
    require(preferences.problem().empty(), "%s", preferences.problem().c_str());
    return "三路英雄";
}
static Clock clockFrom(const std::string& date) {
    DateTime start;
    return DateTime::read(date, start) ? Clock(start) : Clock();
}
static Node& newRoot(Stage& stage, const char* name) {
    Node* node = new Node(name);
    node->setParent(stage.root());
    return *node;
}

Game::Game(const GameOptions& options, const std::vector<Setting>& known)
    : settings(known), configured([&] { configure(options.settings); }), files(options.folders), clock(clockFrom(options.date)),
      random(options.seed ? options.seed : std::uint64_t(std::chrono::system_clock::now().time_since_epoch().count())),
      preferences(options.folders.data + "/save"), window(titleIfSaving(preferences), options.width, options.height), audio(window.offscreen()),
      pictures(options.folders.art), font(files.path("art/fonts/smiley.ttf")), atlases(pictures, &files), world(stage),
      templates(options.folders.content), scenes(newRoot(stage, "Scene"), newRoot(stage, "Kept")), canvas(newRoot(stage, "UIRoot"), window.screen),
      fingers(input, canvas, window.screen), renderer(pictures), painter(renderer) {
    if (!window.offscreen())
        window.setIcon(Image::fromFile(files.path("art/icon/threelanes.png")));
    followDisplay();
    stage.keepRealTime(canvas.root());
    loadGradually(!window.offscreen());
    if (options.dieAtSave)
        preferences.dieAtSave(options.dieAtSave, options.dieBefore);
    figures.frameMs.reserve(MOST_FIGURES);
    figures.stepUs.reserve(MOST_FIGURES);
}
Game::~Game() {
    for (Node& node : stage.root().children())
        node.destroy();  // while all they may ask for is still there
    stage.finish();
}

void Game::configure(const std::vector<std::string>& assignments) {
    for (const std::string& assignment : assignments) {
        const std::string problem = settings.set(assignment);
        require(problem.empty(), "%s", problem.c_str());
    }
    logging.least = Logging::levelNamed(settings.text("log"));
}

void Game::takeEvents() {
    SDL_Event event;
    while (SDL_PollEvent(&event)) {
        input.push(event, {float(window.screen.width()), float(window.screen.height())});
        audio.take(event);
        if (event.type == SDL_QUIT)
            quit();
        else if (event.type == SDL_APP_WILLENTERBACKGROUND || event.type == SDL_APP_DIDENTERFOREGROUND)
            setBackground(event.type == SDL_APP_WILLENTERBACKGROUND);
        else if (event.type == SDL_WINDOWEVENT && !window.offscreen())
            takeWindowEvent(event.window.event);
    }
}
void Game::takeWindowEvent(int event) {
    switch (event) {
    case SDL_WINDOWEVENT_MINIMIZED:
    case SDL_WINDOWEVENT_FOCUS_LOST: return setBackground(true);
    case SDL_WINDOWEVENT_FOCUS_GAINED: return setBackground(false);
    case SDL_WINDOWEVENT_RESTORED: return setBackground(!SDL_GetKeyboardFocus());
    case SDL_WINDOWEVENT_DISPLAY_CHANGED: return followDisplay();
    case SDL_WINDOWEVENT_EXPOSED:
    case SDL_WINDOWEVENT_SIZE_CHANGED: needsRepaint = true;
    }
}
void Game::setBackground(bool now) {
    if (std::exchange(background, now) == now)
        return;
    allowScreenSaver(background);
    audio.suspend(background);
    stage.root().sendBelow("OnApplicationPause", background);
    if (background)
        preferences.secure();
}
void Game::followDisplay() {
    pacer.setRefreshRate(window.refreshRate());
    window.setRefreshesPerFrame(pacer.refreshesPerFrame());
}

void Game::frame(double realSeconds, bool drawn) {
    const double start = secondsNow();
    takeEvents();
    clock.pass(realSeconds);
    downloads.deliver();
    input.nextFrame();
    guarded(nullptr, [this] { fingers.step(); });
    scenes.step();
    const double stepping = secondsNow();
    stage.step(realSeconds);
    const double stepped = secondsNow();
    audio.pass(realSeconds);
    if (drawn)
        draw();
    pictures.pass(realSeconds, drawn);
    stage.finish();
    preferences.commitFrame();
    if (figures.frameMs.size() < MOST_FIGURES) {
        figures.stepUs.push_back(float((stepped - stepping) * 1e6));
        if (drawn)
            figures.frameMs.push_back(float((secondsNow() - start) * 1e3));
    }
}
Image Game::picture(bool smooth) {
    window.begin(false);
    std::optional<SmoothSurface> surface;
    if (smooth)
        surface.emplace(window.screen.width(), window.screen.height());
    drawStage(smooth);
    if (smooth)
        surface->finish();
    pictures.trimSoon();
    return window.picture();
}
void Game::drawStage(bool smooth) {
    pictures.step();
    stage.drawn([&] {
        painter.setWorld(stage.root());
        if (!smooth)
            painter.continueFrame();
        canvas.draw(painter);
    });
}
void Game::draw() {
    window.begin(false);
    drawStage(false);
    if (paced) {
        window.finishDrawing();
        std::this_thread::sleep_for(std::chrono::duration<double>(pacer.nextSwap() - secondsNow()));
    }
    if (needsRepaint || !pictures.pageWaits())
        window.show();
    if (paced)
        pacer.swapped(secondsNow());
    needsRepaint = false;
}

void Game::play() {
    takeEvents();
    const double sleptBefore = std::exchange(slept, secondsSlept());
    if (!background && lastPlayed > 0 && slept > sleptBefore + SHORTEST_SLEEP) {
        setBackground(true);
        setBackground(false);
    }
    if (background) {
        if (needsRepaint)
            draw();
        // SDL's own wait polls a thousand times a second on some desktops.
        std::this_thread::sleep_for(std::chrono::milliseconds(BACKGROUND_WAIT_MS));
        lastPlayed = 0;
        return;
    }
    const double now = secondsNow();
    const double passed = lastPlayed > 0 ? std::min(now - lastPlayed, LONGEST_FRAME) : USUAL_FRAME;
    lastPlayed = now;
    paced = true;
    frame(passed);
    paced = false;
}
void Game::run() {
    while (!over)
        play();
}
