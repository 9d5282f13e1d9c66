#pragma once
#include "game/run_screens/rules/BufferManager.h"
#include "game/run_screens/rules/PropManager.h"

// What a run offers and adds, made after GameCore.
struct RunRules {
    BufferManager bonuses;
    PropManager props;
};
