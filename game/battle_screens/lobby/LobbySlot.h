#pragma once
#include "engine/scene/Component.h"
#include <string_view>
class Label;
class Sprite;
struct PVEItem;

// The place of the assisting hero or pet in the battle lobby (screens/battle/parts/help_slot).
class LobbySlot : public Component {
public:
    void show(const PVEItem& item, std::string_view note);
    void showEmpty(std::string_view caption);

    static void describe(Description<LobbySlot>& d);

private:
    Ref<Sprite> background, icon;
    Ref<Node> empty;
    Ref<Label> labName, labNote;
};
