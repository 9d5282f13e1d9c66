#include "engine/base/Logging.h"
#include "engine/data/Files.h"
#include "engine/draw/Pictures.h"
#include "engine/widgets/Atlases.h"
#include "engine/widgets/SkeletonData.h"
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
