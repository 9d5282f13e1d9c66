#pragma once
#include "engine/base/Logging.h"

// Keeps the log off the terminal, and records warnings and errors.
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
