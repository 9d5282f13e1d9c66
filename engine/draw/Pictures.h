#pragma once
#include "engine/base/Current.h"
#include "engine/draw/Picture.h"
#include <string>
#include <string_view>

class PictureReader;

// Caches textures by name: "pictures/interface" below the art folder, with or without ".png". A missing or damaged one is
// logged once and replaced by a placeholder.
//
// While they take more memory than `budget`, those that have gone longest without being drawn or prepared are released.
// References stay valid, and a released texture is read again when it is next needed.
class Pictures : public Current<Pictures> {
public:
    explicit Pictures(std::string folder);
    ~Pictures();

    bool atOnce = true;             // getSoon() is get(): what is seen doesn't depend on the machine
    std::size_t budget = 53 << 20;  // bytes; what is in use stays even beyond it

    const Picture& get(std::string_view name);   // lasts as long as this object
    const Picture* find(std::string_view name);  // null when it is missing; nothing is logged
    // For the interface: loads asynchronously. What is painted with it appears a moment later, and no frame stalls.
    const Picture& getSoon(std::string_view name);
    // For whoever is about to draw with a texture: true if it is still being loaded by getSoon(), and must be left out.
    bool isLate(const Picture& picture);
    bool anyWasLate() const { return late; }  // since the last step()
    // Loads it on a worker thread, so that it costs next to nothing when it is needed. A caller that needs it earlier blocks.
    void prepare(std::string_view name);
    // A page opens that fills the window. Until its textures have been read it would be black, or lack some things, so the window
    // keeps what it shows while pageWaits(). That ends with the first frame that has all those of the page's first one, and in any
    // case soon. What comes up later, such as a figure that walks in, isn't worth keeping the player waiting.
    void openPage() {
        patience = LONGEST_WAIT;
        opening = true;
    }
    bool pageWaits() const { return incomplete && patience > 0; }
    void step();             // each frame: what was read goes to the GPU, part by part
    bool preparing() const;  // something is not on the GPU yet
    // For a change of scene: every texture that is neither drawn nor prepared in the next moments is released.
    void tidy();
    void pass(double seconds, bool drawn = true);       // each frame, after it was drawn
    std::size_t memory() const;                         // bytes of all that are loaded
    void trimSoon() { needsTrim = true; }               // call it after deleting a large texture, to return its memory to the system
    const Picture& white() const { return one; }        // one white pixel
    const Picture& spot() const { return round; }       // white, round, soft at the edge
    const Picture& missing() const { return standIn; }  // what is shown for one that doesn't exist

private:
    struct Entry;
    Entry& entry(std::string_view name);
    Entry* known(std::string_view name);
    std::vector<Entry*>::iterator placeOf(std::string_view name);
    std::string fileOf(std::string_view name) const;
    void releaseIdle(std::size_t downTo);
    void trimHeap(double seconds, bool drawn);
    std::string folder;
    std::vector<Entry*> entries;  // by name
    Picture one, round, standIn;
    PictureReader* const reader;
    const Picture* sending = nullptr;
    static constexpr double LONGEST_WAIT = 1;           // seconds: a busy machine without a graphics card may need most of it
    double sinceTidy = 0, untilTrim = 0, patience = 0;  // seconds
    std::size_t lastMemory = 0;
    bool opening = false, incomplete = false;  // the page: until its first frame was drawn; in this frame
    bool late = false, tidying = false, tidied = false, needsTrim = false;
};
