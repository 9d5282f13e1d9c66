/*
 * Gathers the names of the built models and pictures once, so that tests can check each reference
 * in the game's tables against them. The check methods report a missing thing and let the test go
 * on.
 */
#pragma once
#include "engine/draw/Pictures.h"
#include "engine/widgets/Atlases.h"
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "tests/game/heroes/HeroFixture.h"
#include <set>

// The packaged tables and everything that they refer to: items, prices, models and pictures.
struct Content : HeroFixture {
    Files art{{"content", "build/art", "/nowhere"}};
    Pictures pictures{"build/art"};
    std::set<std::string, std::less<>> made, sprites;
    // Set by the test to tell which row is being checked; it begins each message.
    std::string row;

    Content() {
        // Kept in a variable because the parts are views into it.
        const std::string names = art.text("art/names.txt");
        for (const std::string_view name : Parts(names, '\n'))
            made.emplace(name);
        Atlases atlases(pictures, &art);
        // An atlas goes by its file name without the five letters of ".json".
        for (const std::string& file : art.list("art/pictures"))
            if (file.ends_with(".json"))
                for (const std::string& sprite : atlases.names(file.substr(0, file.size() - 5)))
                    sprites.insert(sprite);
        REQUIRE_MESSAGE(!sprites.empty(), "build the target art first");
    }
    void item(int id) { CHECK_MESSAGE(ItemManager::instance->has(id), row << ": no item " << id); }
    void price(int id) {
        // A row that is found must also cost something in at least one of the three currencies.
        const Row<PayConfigItem> price = PayManager::getConfig(id);
        CHECK_MESSAGE((price && (price->priceInCoin > 0 || price->priceInDiamond > 0 || price->priceInMoney > 0)), row << ": no price " << id);
    }
    void model(const std::string& name) { CHECK_MESSAGE(made.contains("models/" + name + ".glb"), row << ": no model " << name); }
    void sprite(const std::string& name) { CHECK_MESSAGE(sprites.contains(name), row << ": no picture " << name); }
};
