#pragma once
#include "engine/scene/Component.h"
#include "game/modules/ModuleTables.h"
#include <map>
class Button;

// Applies the button records of modules to the screens. Every pass applies each record whose button exists.
class ButtonRewiring {
public:
    using AddHandler = Component& (*)(Node& button);
    std::map<std::string, GameUIPageButtonConfig> configs;  // by path
    std::map<std::string, AddHandler> types;                // the handler classes that the game offers
    // The paths of the records that wait for a handler class or an atlas, by the name of the handler class.
    std::map<std::string, std::vector<std::string>> waitForTypes;

    void apply(Node& root);
    void wait(const GameUIPageButtonConfig& config);

private:
    void rewire(const GameUIPageButtonConfig& config, Button& button);
    void repaint(const GameUIPageButtonConfig& config, Button& button);
};

// Calls the method that a record names, but only on the offered handler: a record can reach no other component.
class RewiredClick : public Component {
public:
    Ref<Component> handler;
    std::string method, param;
    void OnClick();
    static void describe(Description<RewiredClick>& d);
};
