#pragma once
#include "game/track/traps/Trap01Trigger.h"

// The bar of Trap01Trigger, made of two stones that clap together (Trap08Movement).
class Trap08Trigger : public Trap01Trigger {
public:
    static void describe(Description<Trap08Trigger>& d);
};
