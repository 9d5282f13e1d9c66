#include "game/runner/figure/ModelControlArray.h"
#include "engine/base/Logging.h"
#include "engine/data/Files.h"
#include "engine/data/Records.h"
#include "engine/scene/Description.h"
#include "game/runner/figure/ModelControl.h"

static std::string fileOf(int heroIndex) { return textOf("{}{}_{}.xml", ModelControlArray::dir, ModelControlArray::fileName, heroIndex + 1); }

Ref<ModelControl> ModelControlArray::GetModelControl(int heroIndex) const { return allPlayer.at(std::size_t(heroIndex))->component<ModelControl>(); }
std::optional<ModelControlData> ModelControlArray::ImportModelXMLData(std::string_view text) {
    ModelControlData data;
    std::string error;
    if (data.read(text, error))
        return data;
    logError("model description: {}", error);
    return {};
}

std::optional<ModelControlData> ModelControlArray::ImportXMLData(int heroIndex) {
    std::string text;
    return Files::current().read(fileOf(heroIndex), text) ? ImportModelXMLData(text) : std::nullopt;
}

void ModelControlArray::ExportXMLData(const ModelControl& control, int heroIndex) {
    ModelControlData data;
    data.Serialize(control);
    Files::current().write(fileOf(heroIndex), writeXml(data));
}
void ModelControlArray::describe(Description<ModelControlArray>& d) { FIELDS(d, allPlayer); }
