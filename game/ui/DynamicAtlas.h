#pragma once
#include "engine/scene/Component.h"
#include <string>

// An atlas from the web. Once both of its files have come, its sprites take the place of packaged ones of the same
// name for as long as the program runs. Until then, and after a failure, the packaged ones are shown.
class DynamicAtlas : public Component {
public:
    // Starts downloading `url`.json and `url`.png, the table and the page as the art programs write them.
    static Ref<DynamicAtlas> Create(std::string url, std::string atlasName, Node& owner);
    bool done() const { return ended; }
    static void describe(Description<DynamicAtlas>& d);

private:
    Routine load(std::string url, std::string atlasName);
    bool ended = false;
};
