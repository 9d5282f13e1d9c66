#pragma once
#include "engine/base/Current.h"
#include <string>

// The saved game: named texts and numbers. Keys and texts may hold any bytes.
//
// All of it is in memory, so reading costs a look-up. What one frame changes becomes one transaction
// at its end: a program that is killed at any moment leaves all of a frame's changes or none. So pay
// and grant in the same frame, and keep nothing elsewhere that must agree with it. Rules never flush:
// what they set is written with their frame, and a write in its middle would cut the frame in two.
//
// The folder holds current/ with the database, copy.db, which is made from an intact database at each start
// and each orderly end, and damaged-1/ … with damaged and replaced databases, which are never written again. If another
// program moves, deletes or replaces the database during play, everything is written again.
class Preferences : public Current<Preferences> {
public:
    explicit Preferences(const std::string& folder);  // on disk; made when missing
    ~Preferences();                                   // commits

    // Not empty: the folder can't be used ("another copy of the game is running"). Everything works, but nothing is saved.
    const std::string& problem() const;
    bool startedTwice() const;  // The problem is another copy of the game that is only starting itself.
    bool restored() const;      // The save was damaged and has been replaced by its copy, or mended.
    bool failing() const;       // The last commit failed, as on a full disk. It is tried again in each frame.
    int rescues() const;        // how often everything was written again since the start

    bool has(std::string_view key) const;
    const std::string* find(std::string_view key) const;  // null when there is no such text; valid until the entry changes
    std::string getText(std::string_view key, std::string_view otherwise = {}) const;
    int getInt(std::string_view key, int otherwise = 0) const;  // an entry of another kind reads as `otherwise`
    float getFloat(std::string_view key, float otherwise = 0) const;
    void setText(std::string_view key, std::string_view value);
    void setInt(std::string_view key, int value);
    void setFloat(std::string_view key, float value);
    void remove(std::string_view key);

    void commitFrame();                       // the game calls it at the end of each frame; costs nothing without changes
    void secure();                            // between frames: the same, and onto the disk itself. When the game goes into the background or ends
    void finish();                            // At an orderly end: secures the save and renews its copy.
    int saves() const;                        // how many commits had something to write since the start
    int changes() const;                      // how often an entry got another value since the start, on the disk or not
    void dieAtSave(int number, bool before);  // for tests: the program kills itself at that commit
private:
    struct Inner;
    Inner* inner;
};
