#pragma once
#include "engine/data/ArchiveCache.h"
#include "tests/engine/data/WebServer.h"
#include "tests/game/heroes/Bundles.h"

// A model server on this machine that has the witch, for fixtures in which she is not packaged.
struct ModelServer : Bundles {
    static constexpr const char* PATH = "/225/Role_3.archive";
    WebServer server;
    ArchiveCache archives;

    ModelServer() { Settings::current().set("model_server=" + server.address("/225")); }

    static Contents witch() {
        Contents files = smallest(HeroId(102));
        files.insert({{"RoleModelControlData_3.xml", "<ModelControlData>newer</ModelControlData>"},
                      {"SkillControlData.xml", "<newer/>"},
                      {"world/skills/skill_comet.xml", R"(<node name="comet"/>)"},
                      {"world/trails/trail_3.xml", R"(<node name="trail_3"/>)"}});
        return files;
    }
    void serve(const Contents& files) { server.answer(PATH, packed(files)); }
};
