/*
 * Makes hero bundles out of a packaged record and sample models. smallest() collects the contents
 * by name, packed() joins them into one archive text, and installAll() writes one archive for each
 * hero and lets the model manager find them.
 */
#pragma once
#include "engine/base/Settings.h"
#include "engine/base/Sha256.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "game/heroes/rules/HeroBundle.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "tests/engine/draw/SampleModel.h"
#include <fstream>
#include <map>

// Tests have no art, so no hero is on the device until his bundle has come.
struct Bundles {
    using Contents = std::map<std::string, std::string>;

    static Contents smallest(HeroId hero) {
        const std::string record = textOf("RolePrefabConfig_{}.xml", modelOf(hero).value);
        Contents files{{record, Files::current().text("content/tables/" + record)}};
        for (const std::string& model :
             {bodyModelOf(hero), wingModelOf(hero), weaponModelOf(hero, 1), weaponModelOf(hero, 2), weaponModelOf(hero, 3)})
            files[textOf("models/{}.glb", model)] = sampleModel();
        return files;
    }
    static std::string packed(const Contents& files) {
        std::string list, bodies;
        for (const auto& [name, content] : files) {
            // The bodies follow without separators, so the sizes tell where each ends. A file "a"
            // holding "xyz" gives the line "3 a", an empty line, then xyz.
            list += textOf("{} {}\n", content.size(), name);
            bodies += content;
        }
        const std::string body = list + "\n" + bodies;
        // The checksum covers list and bodies together, but not this first line.
        return "archive 1 " + sha256(body) + "\n" + body;
    }
    static void installAll(const std::string& folder) {
        for (int i = 0; i < RoleConfig::RoleCount(); ++i) {
            const HeroId hero = idOf(HeroIndex(i));
            // The stream is a temporary and closes with this statement, so each file is complete
            // before Initialize() runs.
            std::ofstream(folder + "/" + RoleModelManager::GetRoleAssetBundleFileName(hero)) << packed(smallest(hero));
        }
        Settings::current().set("model_folder=" + folder);
        RoleModelManager::instance->Initialize();
    }
};
