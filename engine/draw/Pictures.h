#pragma once
#include "engine/base/Current.h"
#include "engine/draw/Picture.h"
#include <string>
#include <string_view>

class PictureReader;

// All pictures by name: "pictures/interface" below the art folder, with or without ".png". One that is
// missing or damaged is told in the log once, and a stand-in is shown.
class Pictures : public Current<Pictures> {
public:
    explicit Pictures(std::string folder);
    ~Pictures();

    bool atOnce = true;  // getSoon() is get(): what is seen doesn't depend on the machine

    const Picture& get(std::string_view name);   // lasts as long as this object
    const Picture* find(std::string_view name);  // none when it is missing: nothing is told
    // For the interface: it doesn't wait for the pixels. What is painted with it appears a moment later, and no frame stalls.
    const Picture& getSoon(std::string_view name);
    // Reads it beside the game, so that it costs next to nothing when it is needed. Who needs it earlier waits.
    void prepare(std::string_view name);
    void step();             // each frame: what was read goes to the card, part by part
    bool preparing() const;  // something is not on the card yet
    // For a change of place: all that is neither drawn nor prepared in the next moments gives its
    // memory back. References stay good; who draws such a picture waits while it is read again.
    void tidy();
    void pass(double seconds);                          // each frame, drawn or not
    const Picture& white() const { return one; }        // one white pixel
    const Picture& spot() const { return round; }       // white, round, soft at the edge
    const Picture& missing() const { return standIn; }  // what is shown for one that doesn't exist

private:
    struct Entry;
    Entry& entry(std::string_view name);
    Entry* known(std::string_view name);
    std::vector<Entry*>::iterator placeOf(std::string_view name);
    std::string fileOf(std::string_view name) const;
    void releaseUnwanted();
    std::string folder;
    std::vector<Entry*> entries;  // by name
    Picture one, round, standIn;
    PictureReader* const reader;
    const Picture* sending = nullptr;
    double untilTidy = 0, untilTrim = 0;  // seconds
    std::size_t pixelsWhenTrimmed = 0;    // on the card
};
