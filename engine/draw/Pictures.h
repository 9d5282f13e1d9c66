#pragma once
#include "engine/draw/Picture.h"
#include <string>
#include <string_view>

// All pictures by name: "pictures/interface.png" below the art folder. One that is missing or damaged
// is told in the log once, and a stand-in is shown.
class Pictures {
public:
    explicit Pictures(std::string folder);
    ~Pictures();
    Pictures(const Pictures&) = delete;
    static Pictures& current();

    const Picture& get(std::string_view name);         // lasts as long as this object
    bool has(std::string_view name);                   // there is such a file
    const Picture& white();                            // one white pixel

    // From the bytes of a PNG file, for downloaded pictures; none when they are damaged.
    static Picture* decode(const void* bytes, std::size_t size, int use = Picture::Shrunk);

private:
    struct Entry;
    std::string folder;
    std::vector<Entry*> entries;
    Picture* one;
};
