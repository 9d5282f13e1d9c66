#pragma once
#include "engine/draw/Image.h"
#include "tests/engine/data/WebServer.h"
#include "tests/game/activities/ActivityFixture.h"
#include <thread>

// The activities with a web server on this machine that has their pictures.
struct PictureServer : ActivityFixture {
    WebServer web;

    static std::string png(int width) {
        const std::vector<std::uint8_t> bytes = Image{width, 1, std::vector<std::uint8_t>(std::size_t(4 * width), 255)}.toPng();
        return {bytes.begin(), bytes.end()};
    }
    // Lets the game's time stand nearly still until the server has been asked so often and has answered.
    void serve(std::size_t requests) {
        const auto wait = [&] {
            std::this_thread::sleep_for(std::chrono::milliseconds(5));
            frame(0.0001);
        };
        for (int tries = 0; tries < 1000 && web.requests().size() < requests; ++tries)
            wait();
        for (int i = 0; i < 40; ++i)
            wait();
    }
};
