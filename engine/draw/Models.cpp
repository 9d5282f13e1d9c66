/*
 * Reads models and clip texts when they are first asked for and keeps them in maps that several
 * Models objects can share. A failed read puts its box into the map as well, so the failure isn't
 * repeated at each request. Meshes are freed by marks: forgetRequests() clears them, get() sets
 * them, releaseUnused() adds those of the living models and frees the rest.
 */
#include "engine/draw/Models.h"
#include "engine/base/Allocations.h"
#include "engine/base/Logging.h"
#include "engine/data/Files.h"
#include "engine/draw/ClipText.h"
#include "engine/draw/GltfReader.h"
#include "engine/draw/Mesh.h"
#include "engine/draw/Model.h"
#include <SDL_video.h>
#include <map>
#include <optional>

struct Models::Entry {
    ModelData data;
    bool wanted = false;
};
// The nodes of a map don't move, so references handed out earlier outlast later insertions.
struct Models::Cache {
    std::map<std::string, Entry, std::less<>> models;
    std::map<std::string, std::optional<std::vector<Clip>>, std::less<>> texts;  // empty where there is no such file
};

static std::string fileOf(std::string_view model) { return "art/models/" + std::string(model) + ".glb"; }

Models::Models(float unitsPerMetre, std::shared_ptr<Cache> shared)
    : unitsPerMetre(unitsPerMetre), cache(shared ? std::move(shared) : std::make_shared<Cache>()) {}
Models::~Models() = default;

ModelData Models::read(std::string_view name) const {
    Allocations::noteUnsteady();
    const std::string file = fileOf(name);
    try {
        std::string bytes;
        if (!Files::current().read(file, bytes))
            throw std::runtime_error("it is missing");
        return readGltf(bytes, unitsPerMetre);
    } catch (const std::exception& error) {
        logError("model {} can't be used: {}", file, error.what());
        return ModelData::standIn(unitsPerMetre);
    }
}
Models::Entry& Models::entry(std::string_view name) {
    const auto known = cache->models.find(name);
    return known != cache->models.end() ? known->second : cache->models.emplace(name, Entry{read(name)}).first->second;
}

const ModelData& Models::get(std::string_view name) {
    Entry& found = entry(name);
    found.wanted = true;
    if (found.data.released())
        found.data.takeMeshes(read(name));
    return found.data;
}
bool Models::has(std::string_view name) { return Files::current().exists(fileOf(name)); }
// get() has brought released meshes back, so none of the pointers is null here.
void Models::preload(std::string_view name) {
    for (const ModelData::Part& part : get(name).parts)
        if (SDL_GL_GetCurrentContext())
            part.mesh->bind();
}

const std::vector<Clip>& Models::clips(std::string_view name) {
    auto text = cache->texts.find(name);
    if (text == cache->texts.end()) {
        // The empty entry goes in first: a name without a text is looked up among the files only
        // once.
        text = cache->texts.emplace(name, std::nullopt).first;
        if (const std::string file = "content/clips/" + std::string(name) + ".xml"; Files::current().exists(file))
            text->second = readClipText(Files::current().text(file), file);
    }
    // Through entry(), not get(): asking for clips neither marks the model as wanted nor reads its
    // meshes again.
    return text->second ? *text->second : entry(name).data.clips;
}

void Models::forgetRequests() {
    for (auto& [name, model] : cache->models)
        model.wanted = false;
}
void Models::releaseUnused(const Node& root) {
    root.eachBelow<Model>([this](const Model& living) {
        // Looks up without inserting, as a model that isn't cached has no meshes to keep.
        if (const auto known = cache->models.find(living.model); known != cache->models.end())
            known->second.wanted = true;
    });
    for (auto& [name, model] : cache->models)
        if (!model.wanted)
            model.data.releaseMeshes();
}
