#pragma once
#include "engine/base/Current.h"
#include "engine/scene/Node.h"

// The place that is shown: one scene at a time, a template of content/world. Loading goes on over
// several frames, and until the pictures that are being prepared are there, while the old scene stays in play;
// then the new one takes its place within one frame.
// What must outlive that hangs below `kept`, or below the interface's root.
class Scenes : public Current<Scenes> {
public:
    Scenes(Node& root, Node& kept) : root(&root), keptRoot(&kept) {}

    bool atOnce = false;  // all models in one frame: then the number of frames doesn't depend on the machine

    void load(std::string_view name);  // "world/run"; again while one is loading: the later one counts
    bool loading() const { return !wanted.empty(); }
    // 0 … 1, and exactly 1 only when all objects of the new scene exist.
    float progress() const { return done; }
    const std::string& name() const { return world; }  // "world/run"
    Ref<Node> scene() const { return shown; }
    Node& kept() const { return *keptRoot; }

    void step();  // the game calls it each frame
private:
    void findModels();
    Ref<Node> root, keptRoot, shown;
    std::string world, wanted;
    std::vector<std::string> models;  // still to be loaded for the wanted scene
    std::size_t modelCount = 0;
    bool found = false;
    float done = 1;
};
