#include "game/track/RoadTexture.h"
#include "engine/draw/Model.h"
#include "engine/scene/Description.h"

void RoadTexture::created() {
    int index = 0;
    node().eachBelow<Model>([&](Model& model) {
        for (const TextureData& swap : textureData)
            if (swap.index == index && !swap.texture.empty())
                model.picture = swap.texture;
        ++index;
    });
}

void TextureData::describe(Description<TextureData>& d) { FIELDS(d, index, texture); }
void RoadTexture::describe(Description<RoadTexture>& d) { d.field("swap", &RoadTexture::textureData); }
