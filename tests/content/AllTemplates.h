#pragma once
#include "engine/base/Logging.h"
#include "engine/base/Settings.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "engine/draw/Models.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Templates.h"
#include "game/boot/settings.h"
#include <doctest/doctest.h>
#include <set>

// A hidden copy of each template in turn, and art/names.txt, which lists all that the art programs make.
struct AllTemplates : LogListener {
    Settings settings{SETTINGS};
    Files files{{"content", "build/art", "/nowhere"}};
    Models models;
    Stage stage;
    Templates templates{"content"};
    std::set<std::string, std::less<>> art;
    Logging logging;
    std::string name;

    AllTemplates() {
        const std::string names = files.text("art/names.txt");
        for (std::string_view line : Parts(names, '\n'))
            art.emplace(line);
        art.erase("");
        logging.least = LogLevel::Nothing;
        logging.listeners.push_back(this);
        REQUIRE_MESSAGE(!art.empty(), "build the target art first");
        for (const std::string& file : art)
            REQUIRE_MESSAGE(files.exists("art/" + file), "build the target art first: ", file, " is missing");
    }
    void logged(LogLevel level, const std::string& text) override {
        if (level >= LogLevel::Warning)
            FAIL_CHECK(name << ": " << text);
    }
    template <class Work> void each(Work work) {
        for (const std::string& each : templates.names()) {
            name = each;
            const Ref<Node> copy = templates.copy(each, stage.root(), false);
            if (!copy)
                continue;
            work(*copy);
            copy->destroy();
            stage.finish();
        }
    }
};
