#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"
#include "game/facade/UIconfig.h"
#include <map>
#include <string>
#include <vector>

// Holds each hero's story voices. It starts with the packaged ones; a download replaces a hero's row.
class HeroSoundsControls : public Component {
public:
    static inline Ref<HeroSoundsControls> self;
    static constexpr int VOICES = 8;
    SoundClip StorySounds[UIconfig::RoleMax][VOICES];
    std::map<std::string, Ref<Node>> soundsObj;  // by model id

    void InitStorySounds(int hero, const std::vector<SoundClip>& clips);
    void SoundsLoadCallback(const std::string& modelId, Node& voices);  // the id ends with the hero's index
    static void tellStory(int step);                                    // a voice of the selected hero explains the run
    void deleteLoader(const std::string& modelId) { soundsObj.erase(modelId); }

    void created() override;
    static void describe(Description<HeroSoundsControls>& d);
};
