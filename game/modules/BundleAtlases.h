#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>
class Archive;
class Picture;
struct Image;

// Decodes the atlases and pictures of bundles and owns their textures, which sprites may use as long as this object
// lives. Damaged ones throw std::runtime_error.
//
// Decoding takes long, so a bundle's pictures are decoded on another thread before it is opened:
//
//     BundleAtlases::Decoded images;
//     Background work([&] { images = BundleAtlases::decodeAll(bundle); });
//     AWAIT(until([&] { return work.done(); }));
//     atlases.images = std::move(images);
class BundleAtlases {
public:
    static constexpr std::string_view FOLDER = "atlases/";  // in a bundle
    BundleAtlases();
    ~BundleAtlases();
    static std::vector<std::string> namesIn(const Archive& bundle);
    // Registers the atlas with the engine, beside the packaged one of the same name, and returns its name there. Empty if
    // the bundle lacks it.
    std::string load(const Archive& bundle, const std::string& name);
    const Picture& picture(const std::string& file);  // one of `images`, which it takes

    using Decoded = std::map<std::string, Image>;  // by their files in the bundle; damaged ones are missing
    static Decoded decodeAll(const Archive& bundle);
    Decoded images;                                                // of the bundle that is being opened
    static std::string_view packagedName(std::string_view atlas);  // the reverse of load()

private:
    std::vector<std::unique_ptr<Picture>> textures;
};
