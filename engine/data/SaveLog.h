#pragma once
#include <string>

// The write-ahead log beside the database, which after a kill holds all that was saved since the game was last in the
// background. SQLite reads it up to the first damaged page and drops the rest. But each page in it has a checksum of its own,
// and most pages are soon written again, so that the damaged one no longer matters.
class SaveLog {
public:
    enum Found {
        Whole,     // or missing
        Mended,    // It was damaged. SQLite now reads as many saves as don't need a damaged page.
        Unusable,  // It couldn't be read or written, and is as it was; errno says why.
    };
    static Found mend(const std::string& file);
};
