#pragma once
#include <memory>
#include <string>
#include <vector>
class Archive;
class Picture;

// Decodes the atlases and pictures of bundles and owns their textures, which sprites may use as long as this object
// lives. Damaged ones throw std::runtime_error.
class BundleAtlases {
public:
    BundleAtlases();
    ~BundleAtlases();
    static std::vector<std::string> namesIn(const Archive& bundle);
    // Registers the atlas with the engine, beside the packaged one of the same name, and returns its name there. Empty if
    // the bundle lacks it.
    std::string load(const Archive& bundle, const std::string& name);
    const Picture& decode(std::string_view png);
    static std::string_view packagedName(std::string_view atlas);  // the reverse of load()

private:
    std::vector<std::unique_ptr<Picture>> textures;
};
