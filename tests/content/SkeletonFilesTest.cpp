#include "engine/base/Logging.h"
#include "engine/data/Files.h"
#include "engine/draw/Pictures.h"
#include "engine/widgets/Atlases.h"
#include "engine/widgets/SkeletonData.h"
#include <algorithm>
#include <doctest/doctest.h>

TEST_CASE("every flat figure reads without a mistake and has all its pictures") {
    struct Listener : LogListener {
        std::string file;
        void logged(LogLevel level, const std::string& text) override {
            if (level >= LogLevel::Warning)
                FAIL_CHECK(file << ": " << text);
        }
    } listener;
    Files files({"content", "build/art", "/nowhere"});
    Logging log;
    log.least = LogLevel::Nothing;
    log.listeners.push_back(&listener);
    Pictures pictures("build/art");
    Atlases atlases(pictures, &files);
    for (const std::string& file : files.list("content/skeletons")) {
        listener.file = file;
        const SkeletonData figure(files.text("content/skeletons/" + file), file);
        CHECK(figure.good());
        for (int bone : figure.drawn)
            CHECK_MESSAGE(atlases.find(figure.bones[std::size_t(bone)].picture), file, ": no picture ", figure.bones[std::size_t(bone)].picture);
    }
}
// Six pictures take turns. Where one faded out as the next faded in, the friends blinked.
TEST_CASE("the friends who run on the title are one whole picture at any time") {
    Logging log;
    Files files({"content", "/nowhere", "/nowhere"});
    std::vector<SkeletonData::Pose> poses;
    for (const char* name : {"runner100", "runner105"}) {
        const std::string file = "skeletons/" + std::string(name) + ".xml";
        const SkeletonData runner(files.text("content/" + file), file);
        for (float time = 0; time < runner.clips.at(0).length; time += 0.0005f) {
            CAPTURE(time);
            runner.pose(0, time, poses);
            REQUIRE(std::ranges::count(poses, 0, &SkeletonData::Pose::alpha) == int(poses.size()) - 1);
            REQUIRE(std::ranges::count(poses, 1, &SkeletonData::Pose::alpha) == 1);
        }
    }
}
