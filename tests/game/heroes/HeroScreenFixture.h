#pragma once
#include "engine/widgets/Label.h"
#include "game/core/GameDataManager.h"
#include "game/heroes/RolePropertyPanel.h"
#include "game/sdk/GameServices.h"
#include "game/sdk/ServerData.h"
#include "game/ui/kit/PipRow.h"
#include "tests/game/boot/MenuFixture.h"
#include "tests/game/heroes/Bundles.h"
#include <doctest/doctest.h>

// The menus of a player who has the first hero and pays no money. With `installed` all heroes are on the device.
struct HeroScreenFixture : MenuFixture {
    static constexpr int KNIGHT = 100, NINJA = 101, WITCH = 102;
    GameServices services;

    explicit HeroScreenFixture(bool installed = true) {
        settings.set("payments=refuse");
        if (installed)
            Bundles::installAll(folder.path);
        frames();
        own(KNIGHT, 1);
        data.InitUserData(HeroId(KNIGHT));
    }
    int level(int itemId) { return ItemManager::instance->level(itemId); }
    int coins() { return owned(ItemID::Coin); }
    bool told(const char* words) { return tips().find(words) != std::string::npos; }
    // All that can be read below the shown node of that name: texts, and the lit pips of its rows.
    std::string column(const std::string& name) {
        const Node* top = nullptr;
        for (const Canvas::Shown& shown : canvas.arrange())
            for (const Node* node = &shown.widget->node(); node && !top; node = node->parent().get())
                top = node->name == name ? node : nullptr;
        REQUIRE_MESSAGE(top, "nothing is called ", name);
        std::string words;
        top->eachBelow<Label>([&](Label& label) { words += label.text() + " "; }, false);
        top->eachBelow<PipRow>([&](PipRow& pips) { words += std::to_string(pips.value()) + " "; }, false);
        return words;
    }
    // These wait until the screen has come to rest.
    void press(const std::string& name) {
        tap(name);
        seconds(0.7);
    }
    void goBack() {
        back();
        seconds(0.7);
    }
    void showHero(int hero, const CallBack_Void& onClose = {}) {
        data.CurSelectRoleIdInUI = hero;
        RolePropertyPanel::Show(SELECT_INDEX::NORMAL, "", onClose, true);
        seconds(0.7);
    }
};
