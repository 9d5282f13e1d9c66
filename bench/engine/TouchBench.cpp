// What a finger costs in a frame of a screen with many widgets: moving a long list, and seeking what lies
// under a finger that slides across it.
#include "engine/app/Input.h"
#include "engine/base/Logging.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Atlases.h"
#include "engine/widgets/Canvas.h"
#include "engine/widgets/Fingers.h"
#include "engine/widgets/Font.h"
#include <benchmark/benchmark.h>
#include <cmath>

static void finger(benchmark::State& state, Vec2 way) {
    Logging log;
    log.least = LogLevel::Error;
    Stage stage;
    Templates templates("content");
    Screen screen;
    Pictures pictures("/nowhere");
    Atlases atlases(pictures);
    Font font("/nowhere");
    Node& root = *new Node("UIRoot");
    root.setParent(stage.root());
    stage.keepRealTime(root);
    Canvas canvas(root, screen);
    Input input;
    Fingers fingers(input, canvas, screen);
    std::string rows;
    // Rows are 100 high and each lies 100 below the one before: row 3 stands at -300. The panel is
    // 800 high, so of 100 rows most lie outside its clip.
    for (int i = 0; i < state.range(0); ++i)
        rows += "<node at='0 " + std::to_string(-100 * i)
                + "'><Widget size='500 100'/><node at='150'><Button text='购买' picture='a' size='130 56'/></node>"
                  "<node at='-150'><Sprite size='80 80'/><ScaleTween to='1.2' repeat='pingPong'/></node></node>";
    templates.load("list", "<node><Panel clip='true' size='500 800'/><ScrollView/>" + rows + "</node>");
    templates.copy("list", canvas.root());
    float time = 0;
    // The finger goes down once and is never lifted, so all rounds belong to a single touch.
    input.pushDown(1, {360, 640});
    for (auto _ : state) {
        // The sine keeps the finger within `way` of its start, however many rounds are run. One
        // swing there and back takes about 126 rounds, 6.28 / 0.05.
        input.pushMove(1, Vec2{360, 640} + way * std::sin(time += 0.05f));
        // The move is pushed before the input's frame begins, then the fingers act on it, and the
        // stage's frame comes last.
        input.nextFrame();
        fingers.step();
        stage.frame();
    }
}
// Up and down by 300 drags the list; sideways by 200 passes over the widgets of a row.
BENCHMARK_CAPTURE(finger, movesList, Vec2{0, 300})->Arg(10)->Arg(100)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(finger, slidesAcross, Vec2{200, 0})->Arg(10)->Arg(100)->Unit(benchmark::kMicrosecond);
