#include "game/facade/NimUIInterface.h"

static UI_Game_Interface* registered = nullptr;  // reset by its destructor, so that it can't outlive its game

UI_Game_Interface::~UI_Game_Interface() {
    if (registered == this)
        registered = nullptr;
}

UI_Game_Interface* NimUIInterface::getInterface() { return registered; }
void NimUIInterface::RegisterGameInterface(UI_Game_Interface& game) { registered = &game; }

NimUIInterface::Gate::operator bool() const { return registered; }
UI_Game_Interface* NimUIInterface::Gate::operator->() const {
    static UI_Game_Interface nobody;  // has no state
    return registered ? registered : &nobody;
}
