#pragma once
#include "engine/base/Current.h"
#include "engine/scene/Node.h"

// Holds the current scene, which is a template of content/world. A new scene loads over several frames and waits for
// textures that are being prepared, while the old one stays in play; then it replaces the old one within one frame. Nodes
// that must outlive a scene belong below `kept` or below the interface's root.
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

    // For a scene that goes on loading by itself: true once this frame has spent its time on that. With `atOnce` it answers
    // `otherwise`, which must not depend on the machine.
    bool frameIsFull(bool otherwise) const;

    // For the moment when a new scene has prepared all it needs: frees the meshes, textures, glyphs and sounds of earlier ones.
    // Whatever turns out to be needed after all is loaded again.
    void releaseUnused();

    void step();  // the game calls it each frame
private:
    Ref<Node> root, keptRoot, shown;
    std::string world, wanted;
    std::vector<std::string> models;  // still to be loaded for the wanted scene
    std::size_t modelCount = 0;
    bool found = false;
    float done = 1;
    double frameBegan = 0;  // seconds of the steady clock
};
