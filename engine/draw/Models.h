#pragma once
#include "engine/base/Current.h"
#include <memory>
#include <string>
#include <vector>

class Node;
struct Clip;
struct ModelData;

// Caches models and clips by name: "heroes/hero100" is art/models/heroes/hero100.glb. A missing or damaged model is logged
// once and replaced by a plain box.
class Models : public Current<Models> {
public:
    struct Cache;
    explicit Models(float unitsPerMetre = 10, std::shared_ptr<Cache> shared = {});  // `shared`: that of another one with the same files
    ~Models();

    const ModelData& get(std::string_view name);  // lasts as long as this object; its meshes until releaseUnused()
    bool has(std::string_view name);              // whether there is such a file
    void preload(std::string_view name);          // onto the GPU, too, where there is one: its first frame then doesn't stall

    // The clips of the text content/clips/NAME.xml, else those in the model file of that name.
    const std::vector<Clip>& clips(std::string_view name);

    // Frees the meshes of every model that no Model below `root` names, hidden or not, and that nobody has asked for since
    // forgetRequests(). Joints and clips stay, and the next get() reads the meshes again.
    void releaseUnused(const Node& root);
    void forgetRequests();
    const std::shared_ptr<Cache>& share() const { return cache; }

private:
    struct Entry;
    Entry& entry(std::string_view name);
    ModelData read(std::string_view name) const;
    const float unitsPerMetre;
    const std::shared_ptr<Cache> cache;
};
