#include "game/modules/BundleAtlases.h"
#include "engine/data/Archive.h"
#include "engine/draw/Image.h"
#include "engine/draw/Picture.h"
#include "engine/widgets/Atlases.h"
#include <stdexcept>

static constexpr std::string_view TABLE = ".json", DOWNLOADED = "downloaded/";

BundleAtlases::BundleAtlases() = default;
BundleAtlases::~BundleAtlases() = default;

std::vector<std::string> BundleAtlases::namesIn(const Archive& bundle) {
    std::vector<std::string> names;
    for (const std::string& file : bundle.names())
        if (file.starts_with(FOLDER) && file.ends_with(TABLE))
            names.push_back(file.substr(FOLDER.size(), file.size() - FOLDER.size() - TABLE.size()));
    return names;
}

std::string BundleAtlases::load(const Archive& bundle, const std::string& name) {
    const std::string file = std::string(FOLDER) + name, known = std::string(DOWNLOADED) + name;
    if (!bundle.has(file + std::string(TABLE)))
        return "";
    if (!Atlases::current().add(known, bundle.file(file + std::string(TABLE)), &picture(file + ".png")))
        throw std::runtime_error("the atlas " + name + " is damaged");
    return known;
}

BundleAtlases::Decoded BundleAtlases::decodeAll(const Archive& bundle) {
    Decoded images;
    for (const std::string& file : bundle.names())
        if (file.ends_with(".png")) {
            const std::string_view png = bundle.file(file);
            if (Image image = Image::fromPng(png.data(), png.size()); !image.empty())
                images[file] = std::move(image);
        }
    return images;
}
const Picture& BundleAtlases::picture(const std::string& file) {
    const auto found = images.find(file);
    if (found == images.end())
        throw std::runtime_error("a picture is missing or damaged");
    Image image = std::move(images.extract(found).mapped());
    return *textures.emplace_back(std::make_unique<Picture>(image.width, image.height, Picture::RGBA, std::move(image.pixels)));
}

std::string_view BundleAtlases::packagedName(std::string_view atlas) { return atlas.substr(atlas.starts_with(DOWNLOADED) ? DOWNLOADED.size() : 0); }
