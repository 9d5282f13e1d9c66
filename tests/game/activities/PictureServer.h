#pragma once
#include "engine/base/Background.h"
#include "engine/draw/Image.h"
#include "tests/engine/data/WebServer.h"
#include "tests/game/activities/ActivityFixture.h"
#include <thread>
#include <turbojpeg.h>

// The activities with a web server on this machine that has their pictures.
struct PictureServer : ActivityFixture {
    WebServer web;

    static std::string png(int width) {
        const std::vector<std::uint8_t> bytes = Image{width, 1, std::vector<std::uint8_t>(std::size_t(4 * width), 255)}.toPng();
        return {bytes.begin(), bytes.end()};
    }
    static std::string jpeg(int width) {
        const std::vector<std::uint8_t> pixels(std::size_t(4 * width), 255);
        const std::unique_ptr<void, decltype(&tjDestroy)> writer(tjInitCompress(), tjDestroy);
        unsigned char* bytes = nullptr;
        unsigned long size = 0;
        tjCompress2(writer.get(), pixels.data(), width, 0, 1, TJPF_RGBA, &bytes, &size, TJSAMP_444, 90, 0);
        const std::unique_ptr<unsigned char, decltype(&tjFree)> owner(bytes, tjFree);
        return {bytes, bytes + size};
    }
    // Lets the game's time stand nearly still until the server has been asked so often and has answered.
    void serve(std::size_t requests) {
        constexpr int QUIET_FRAMES = 40, MOST_FRAMES = 5000;  // An answer may lead to the next request a few frames later.
        for (int frames = 0, quiet = 0; frames < MOST_FRAMES && quiet < QUIET_FRAMES; ++frames) {
            quiet = downloads.busy() || Background::anyRuns() || web.requests().size() < requests ? 0 : quiet + 1;
            if (quiet == 0)
                std::this_thread::sleep_for(std::chrono::milliseconds(5));
            frame(0.0001);
        }
    }
};
