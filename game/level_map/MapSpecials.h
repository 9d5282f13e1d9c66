#pragma once
#include "engine/scene/Component.h"
class MapChapter;
class SpecialLevel;
struct ModelLevel_SpecialData;

// Puts the special levels beside the trail as the player reaches them. The very first one is shown to
// him: the map goes dark around a copy of it, until he has tapped that.
class MapSpecials : public Component {
public:
    void hide();                                          // all of them, and the guide
    bool RefershSpecialLevel(const MapChapter& chapter);  // true: the guide began

    void enabled() override;
    void lateStep(float) override;
    static void describe(Description<MapSpecials>& d);

private:
    Ref<SpecialLevel> make(const ModelLevel_SpecialData& data);
    void beginGuide(const ModelLevel_SpecialData& data, SpecialLevel& original);

    Ref<Node> specialLevelContainer, specialGuid, specailGuidShader;
    struct Made {
        int levelId;
        Ref<SpecialLevel> special;  // null once it has vanished
    };
    std::vector<Made> specialLevelDatas;
    Ref<SpecialLevel> guided, guide;  // the one on the map, and its copy before the shade
};
