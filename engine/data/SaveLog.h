#pragma once
#include <string>

// The write-ahead log beside the database, which after a kill holds all that was saved since the game was last in the
// background. SQLite reads it up to the first damaged page and drops the rest. But each page in it has a checksum of its own,
// and most pages are soon written again, so that the damaged one no longer matters.
struct SaveLog {
    // True if it was damaged. SQLite can then read as many saves from it as don't need a damaged page.
    static bool mend(std::string& bytes);
};
