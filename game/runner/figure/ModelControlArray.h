#pragma once
#include "engine/scene/Component.h"
#include "game/runner/figure/ModelControlData.h"
#include <optional>

// Reads and writes the descriptions of hero models. The files are for whoever authors one: they lie in the
// data folder, and the game itself reads only what the model store hands it.
class ModelControlArray : public Component {
public:
    static constexpr const char *dir = "files/authoring/", *fileName = "RoleModelControlData";

    std::vector<Ref<Node>> allPlayer;  // the figures that an author wants to describe, by hero index

    Ref<ModelControl> GetModelControl(int heroIndex) const;
    static std::optional<ModelControlData> ImportModelXMLData(std::string_view text);  // empty, and logged, if it is no description
    static std::optional<ModelControlData> ImportXMLData(int heroIndex);               // empty if there is no such file
    static void ExportXMLData(const ModelControl& control, int heroIndex);
    static void describe(Description<ModelControlArray>& d);
};
