#pragma once
#include "engine/scene/Component.h"

struct TextureData {
    int index = 0;        // among the models at and below the node, in the template's order
    std::string texture;  // "pictures/rune"; empty changes nothing

    static void describe(Description<TextureData>& d);
};

// Gives the models of a road piece other textures when the piece is created.
class RoadTexture : public Component {
public:
    std::vector<TextureData> textureData;

    void created() override;
    static void describe(Description<RoadTexture>& d);
};
