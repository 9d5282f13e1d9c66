#pragma once
#include "engine/app/Game.h"

// The program's options. Parsing checks every value, so that a mistake never starts a game that differs from the one meant.
struct CommandLine {
    GameOptions game;  // Of its folders, only `data` is set.
    bool drive = false, offscreen = false, help = false, version = false;

    CommandLine(int count, char** words);  // Throws std::invalid_argument with a sentence for the user.
    static std::string helpText();
};
