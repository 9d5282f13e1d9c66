#pragma once
#include "game/sounds/StoryVoices.h"
#include <map>
#include <string>
#include <vector>

// Holds each hero's story voices. It starts with the packaged ones; a download replaces a hero's row.
class HeroSoundsControls : public StoryVoices {
public:
    std::map<std::string, Ref<Node>> soundsObj;  // by model id

    void InitStorySounds(int hero, const std::vector<SoundClip>& clips);
    void SoundsLoadCallback(const std::string& modelId, Node& voices);  // the id ends with the hero's index
    void deleteLoader(const std::string& modelId) { soundsObj.erase(modelId); }

    void created() override;
    static void describe(Description<HeroSoundsControls>& d);
};
