#include "engine/draw/Models.h"
#include "engine/base/Logging.h"
#include "engine/data/Files.h"
#include "engine/draw/ClipText.h"
#include "engine/draw/GltfReader.h"
#include "engine/draw/Mesh.h"
#include <SDL_video.h>

struct Models::Entry {
    std::string name;
    ModelData data;
};
struct Models::Text {
    std::string name;
    std::vector<Clip> clips;
    bool exists;
};

static std::string fileOf(std::string_view model) { return "art/models/" + std::string(model) + ".glb"; }

Models::Models(float unitsPerMetre) : unitsPerMetre(unitsPerMetre) {}
Models::~Models() {
    for (Entry* entry : entries)
        delete entry;
    for (Text* text : texts)
        delete text;
}

const ModelData& Models::get(std::string_view name) {
    for (const Entry* entry : entries)
        if (entry->name == name)
            return entry->data;
    Entry* entry = new Entry{std::string(name), {}};
    entries.push_back(entry);
    const std::string file = fileOf(name);
    try {
        std::string bytes;
        if (!Files::current().read(file, bytes))
            throw std::runtime_error("it is missing");
        entry->data = readGltf(bytes, unitsPerMetre);
    } catch (const std::exception& error) {
        logError("model {} can't be used: {}", file, error.what());
        entry->data = ModelData::standIn(unitsPerMetre);
    }
    return entry->data;
}
bool Models::has(std::string_view name) { return Files::current().exists(fileOf(name)); }
void Models::preload(std::string_view name) {
    for (const ModelData::Part& part : get(name).parts)
        if (SDL_GL_GetCurrentContext())
            part.mesh->bind();
}

const std::vector<Clip>& Models::clips(std::string_view name) {
    for (const Text* text : texts)
        if (text->name == name)
            return text->exists ? text->clips : get(name).clips;
    const std::string file = "content/clips/" + std::string(name) + ".xml";
    Text* text = new Text{std::string(name), {}, Files::current().exists(file)};
    texts.push_back(text);
    if (text->exists)
        text->clips = readClipText(Files::current().text(file), file);
    return clips(name);
}
