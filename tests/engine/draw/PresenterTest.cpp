#include "engine/draw/Painter.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Window.h"
#include <cstdlib>
#include <doctest/doctest.h>
#include <malloc.h>
#include <memory>
#include <string>
#include <unistd.h>
#include <vector>

TEST_CASE("in a window, small frames with many textures" * doctest::skip()) {
    constexpr int FRAMES = 2000, FEWEST = 33, MOST = 400;  // textures; Mesa lists them in blocks of 32
    constexpr Vec2 WHOLE[4] = {{0, 1}, {1, 1}, {1, 0}, {0, 0}}, PLACE[4] = {{-30, 30}, {30, 30}, {30, -30}, {-30, -30}};
    setenv("SDL_VIDEODRIVER", "x11", 1);
    mallopt(M_PERTURB, 1);  // fills freed memory, so that whoever still reads it crashes
    Window window("test", 64, 64);
    Pictures pictures("tests/engine/draw");
    Renderer renderer(pictures);
    Painter painter(renderer);
    std::vector<std::unique_ptr<Picture>> textures;
    while (textures.size() < MOST)
        textures.push_back(std::make_unique<Picture>(1, 1, Picture::RGBA, std::vector<std::uint8_t>(4, 128), Picture::Plain));
    for (int frame = 0; frame < FRAMES; ++frame) {
        window.begin();
        painter.begin({});
        for (int i = FEWEST + frame * 97 % (MOST - FEWEST); i > 0; --i)
            painter.quad(*textures[std::size_t(i)], PLACE, WHOLE, {});
        painter.end();
        window.show();
    }
    CHECK(!window.offscreen());
}

// Mesa 22.3 crashes when one thread draws while another one copies or swaps. Only a window has the second thread, and a program
// that has drawn offscreen can't open one any more, so this starts itself again.
TEST_CASE("without a graphics card, a frame can be brought into the window while the next one is drawn") {
    const std::string self = "/proc/" + std::to_string(getpid()) + "/exe";
    CHECK(std::system(("xvfb-run -a " + self + " --no-skip --test-case='in a window*'").c_str()) == 0);
}
