#pragma once
#include "engine/app/Input.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/Screen.h"
#include "engine/widgets/Atlases.h"
#include "engine/widgets/Canvas.h"
#include "engine/widgets/Fingers.h"
#include "engine/widgets/Font.h"
#include "game/facade/NimUIInterface.h"
#include "game/ui/UIManager.h"
#include "tests/game/GameFixture.h"

// The game with its interface, without a window. Screens are opened, touched and closed as by a player.
//
//     TEST_CASE_FIXTURE(PanelFixture, "…") { ShopUI::Show(); tap("btnBuy"); CHECK(owned(ItemID::Coin) == 0); }
//
// Pictures are missing, so a button without a size is 64 units wide, and letters are drawn as boxes.
struct PanelFixture : GameFixture {
    Screen screen;
    Pictures pictures{"/nowhere"};
    Atlases atlases{pictures};
    Font font{"/nowhere/none.ttf"};
    Input input;
    Canvas canvas{newNode("UIRoot"), screen};
    Fingers fingers{input, canvas, screen};
    UIManager& panels;

    PanelFixture();
    ~PanelFixture();
    Node& newNode(const char* name);
    void layout(const std::string& name, const std::string& xml) { scene.templates.load("screens/" + name, xml); }
    void frames(int count = 1);  // of 1/60 s
    void seconds(double time) { frames(int(time * 60 + 0.5)); }
    void tap(const std::string& name);  // what is hidden or covered can't be tapped: the test fails
    void drag(Vec2 from, Vec2 to);      // a finger across the canvas; then lists and figures come to rest
    void back();                        // the back key
    std::string top() { return panels.GetTopPanel() ? panels.GetTopPanel()->name : ""; }
    std::string shown() const;                        // the panels that can be seen, the nearest last: "Game_LevelPanel NoticeUI"
    std::string text(const std::string& name) const;  // of the shown label or button
    std::string tips() const;                         // the tips that can be read now, each ended by ";"
};
