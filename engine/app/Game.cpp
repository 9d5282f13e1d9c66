#include "engine/app/Game.h"
#include "engine/base/Fault.h"
#include <SDL.h>
#include <chrono>
#include <cmath>
#include <thread>

static constexpr double SHORTEST_FRAME = 1.0 / 60, LONGEST_FRAME = 0.1;
static constexpr std::size_t MOST_FIGURES = 1 << 16;

static double secondsNow() { return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count(); }

static Settings& filled(Settings& settings, const std::vector<std::string>& assignments) {
    for (const std::string& assignment : assignments)
        if (const std::string problem = settings.set(assignment); !problem.empty())
            logError("{}", problem);
    return settings;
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
    : settings(known), files(options.folders), clock(clockFrom(options.date)),
      random(options.seed ? options.seed : std::uint64_t(std::chrono::system_clock::now().time_since_epoch().count())),
      preferences(options.folders.data + "/save"), window("三路英雄", options.width, options.height), pictures(options.folders.art),
      font(files.path("art/fonts/smiley.ttf")), atlases(pictures, &files), world(stage), templates(options.folders.content),
      scenes(newRoot(stage, "Scene"), newRoot(stage, "Kept")), canvas(newRoot(stage, "UIRoot"), window.screen), fingers(input, canvas, window.screen),
      renderer(pictures), painter(renderer) {
    filled(settings, options.settings);
    stage.keepRealTime(canvas.root());
    loadGradually(!window.unseen());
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

void Game::takeEvents() {
    SDL_Event event;
    while (SDL_PollEvent(&event)) {
        const Vec2 size{float(window.screen.width()), float(window.screen.height())};
        if (event.type == SDL_QUIT)
            quit();
        else if (event.type == SDL_APP_WILLENTERBACKGROUND || (event.type == SDL_WINDOWEVENT && event.window.event == SDL_WINDOWEVENT_MINIMIZED)) {
            stage.root().sendBelow("OnApplicationPause", true);
            preferences.secure();
        } else if (event.type == SDL_APP_DIDENTERFOREGROUND || (event.type == SDL_WINDOWEVENT && event.window.event == SDL_WINDOWEVENT_RESTORED))
            stage.root().sendBelow("OnApplicationPause", false);
        else
            input.push(event, size);
    }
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
    pictures.pass(realSeconds);
    if (drawn)
        draw();
    stage.finish();
    preferences.commitFrame();
    if (figures.frameMs.size() < MOST_FIGURES) {
        figures.stepUs.push_back(float((stepped - stepping) * 1e6));
        if (drawn)
            figures.frameMs.push_back(float((secondsNow() - start) * 1e3));
    }
}
Image Game::picture() {
    Image image;
    draw(&image);
    return image;
}
void Game::draw(Image* into) {
    window.begin();
    pictures.step();
    stage.drawn([this] {
        renderer.draw(stage.root());
        canvas.draw(painter);
    });
    if (into)
        *into = window.picture();
    window.show();
    font.clean();
}

void Game::run() {
    double last = secondsNow();
    while (!over) {
        const double now = secondsNow();
        frame(std::min(now - last, LONGEST_FRAME));
        last = now;
        const double left = SHORTEST_FRAME - (secondsNow() - now);
        if (left > 0)
            std::this_thread::sleep_for(std::chrono::duration<double>(left));
    }
    preferences.secure();
}
