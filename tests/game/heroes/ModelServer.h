#pragma once
#include "engine/base/Settings.h"
#include "engine/base/Sha256.h"
#include "engine/data/ArchiveCache.h"
#include "engine/data/Files.h"
#include "tests/engine/data/WebServer.h"
#include <map>

// A model server on this machine that has the witch, for fixtures in which she is not packaged.
struct ModelServer {
    static constexpr const char* PATH = "/225/Role_3.archive";
    using Contents = std::map<std::string, std::string>;
    WebServer server;
    ArchiveCache archives;

    ModelServer() { Settings::current().set("model_server=" + server.address("/225")); }

    static Contents witch() {
        Contents files{{"RolePrefabConfig_3.xml", Files::current().text("content/tables/RolePrefabConfig_3.xml")},
                       {"RoleModelControlData_3.xml", "<ModelControlData>newer</ModelControlData>"},
                       {"SkillControlData.xml", "<newer/>"},
                       {"world/skills/skill_comet.xml", R"(<node name="comet"/>)"},
                       {"world/trails/trail_3.xml", R"(<node name="trail_3"/>)"}};
        for (const char* model : {"heroes/hero102", "heroes/wing102", "weapons/weapon3_1", "weapons/weapon3_2", "weapons/weapon3_3"})
            files[textOf("models/{}.glb", model)] = "glTF …";
        return files;
    }
    static std::string packed(const Contents& files) {
        std::string list, bodies;
        for (const auto& [name, content] : files) {
            list += textOf("{} {}\n", content.size(), name);
            bodies += content;
        }
        const std::string body = list + "\n" + bodies;
        return "archive 1 " + sha256(body) + "\n" + body;
    }
    void serve(const Contents& files) { server.answer(PATH, packed(files)); }
};
