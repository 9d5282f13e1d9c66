#pragma once
#include "engine/base/Logging.h"

// Keeps the log off the screen and remembers what was worth a warning.
struct Hearing : LogListener {
    Logging logging;
    std::vector<std::string> lines;
    Hearing() {
        logging.listeners.push_back(this);
        logging.least = LogLevel::Nothing;
    }
    void logged(LogLevel level, const std::string& text) override {
        if (level >= LogLevel::Warning)
            lines.push_back(text);
    }
};
