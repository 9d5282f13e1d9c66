#pragma once
#include "engine/scene/Component.h"
#include "engine/scene/Handlers.h"
class Button;

// A centred row of tabs, named "tab0", "tab1" and so on, of which one is selected. Each may have a page,
// which is shown only while its tab is selected, and a red dot, "tab0/dot".
//
//     <node name="tabs"> <Tabs titles="金币 钻石" pages="/window/coins /window/gems" changed="GiftUI.OnTab"/> </node>
class Tabs : public Component {
public:
    Handlers changed;  // called when the player selects another tab, not by select()

    int selected() const { return current; }
    void select(int index);
    Button& tab(int index) const;

    void created() override;
    static void describe(Description<Tabs>& d);

private:
    void OnTap(Button& tapped);
    std::vector<std::string> titles;
    std::vector<Ref<Node>> pages;
    Vec2 tabSize{170, 68};
    std::vector<Ref<Button>> buttons;
    int current = 0;
};
