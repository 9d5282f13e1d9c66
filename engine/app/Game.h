#pragma once
#include "engine/app/FramePacer.h"
#include "engine/app/Input.h"
#include "engine/app/Scenes.h"
#include "engine/base/Clock.h"
#include "engine/base/Fault.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/base/Settings.h"
#include "engine/data/ArchiveCache.h"
#include "engine/data/Downloads.h"
#include "engine/data/Files.h"
#include "engine/data/Preferences.h"
#include "engine/draw/Image.h"
#include "engine/draw/Models.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Window.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Templates.h"
#include "engine/sound/Audio.h"
#include "engine/widgets/Atlases.h"
#include "engine/widgets/Canvas.h"
#include "engine/widgets/Fingers.h"
#include "engine/widgets/Font.h"
#include "engine/widgets/SkeletonData.h"
#include "engine/world/World.h"

struct GameOptions {
    Files::Folders folders;
    std::uint64_t seed = 0;             // 0: another game each time
    std::string date;                   // "2026-05-01": the calendar starts there and goes with the game; else the machine's
    std::vector<std::string> settings;  // "payments=refuse"
    int width = 0, height = 0;          // of the window; 0: as large as fits, or the canvas's size offscreen
    int dieAtSave = 0;                  // for tests of a kill
    bool dieBefore = false;
};

// Another copy of the game has the save and is only starting itself, as after a double click on the game's icon.
class StartedTwice : public Fault {
    using Fault::Fault;
};

// Owns the engine's services, in the order in which they depend on each other, and runs the frame. A test makes its own in a
// temporary folder; two games in one process share nothing.
class Game : public Current<Game> {
public:
    // Throws Fault, with a sentence for the player, when the game could not save or not draw.
    explicit Game(const GameOptions& options, const std::vector<Setting>& settings = {});
    ~Game();

    // One frame of this length: what came in, the steps of all components, the picture, the save.
    void frame(double realSeconds, bool drawn = true);
    // Of the game as it stands now, with smooth edges on any machine; or exactly as this window shows it.
    Image picture(bool smooth = true);
    void run();  // in real time, until somebody calls quit()
    // One turn of run(): a frame at the display's pace. While the window is minimised or lacks the focus, the game is in
    // the background: it stands still and silent, and this only waits a moment for events. When the machine has slept, it
    // returns from there at once.
    void play();
    // As in a visible window, scenes and textures are loaded over several frames, which must be drawn ones.
    // When it is off, the same seed gives the same game on every machine.
    void loadGradually(bool on) { scenes.atOnce = pictures.atOnce = !on; }
    void quit() { over = true; }
    bool over = false;

    struct Figures {  // of the frames since somebody cleared them
        std::vector<float> frameMs, stepUs;
    };
    Figures figures;

    Logging logging;
    Settings settings;

private:
    // Runs between the construction of two members.
    struct Step {
        template <class Work> explicit Step(Work work) { work(); }
    };
    Step configured;

public:
    Files files;
    Clock clock;
    Random random;
    Preferences preferences;
    Downloads downloads;
    ArchiveCache archives;
    Sounds sounds;
    Window window;
    Audio audio;
    Pictures pictures;
    Models models;
    Font font;
    Atlases atlases;
    Skeletons skeletons;
    Stage stage;
    World world;
    Templates templates;
    Scenes scenes;
    Input input;
    Canvas canvas;
    Fingers fingers;
    Renderer renderer;
    Painter painter;

private:
    void configure(const std::vector<std::string>& assignments);
    void takeEvents();
    void takeWindowEvent(int event);
    void setBackground(bool now);
    void followDisplay();
    void draw();
    void drawStage(bool smooth);

    FramePacer pacer;
    bool paced = false;  // during a frame of play()
    bool background = false, needsRepaint = false;
    double lastPlayed = 0;  // when play() last began a frame, in seconds of the steady clock
    double slept = 0;       // how long the machine had slept by then, in seconds
};
