#include "game/abilities/ModelControlArray.h"
#include "engine/base/Logging.h"
#include "engine/data/Files.h"
#include "engine/data/Records.h"

static std::string fileOf(int heroIndex) { return textOf("{}{}_{}.xml", ModelControlArray::dir, ModelControlArray::fileName, heroIndex + 1); }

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
