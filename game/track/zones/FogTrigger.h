#pragma once
#include "engine/scene/Component.h"

// Where fog begins or ends. The camera's zone says how thick it is (smoothfollow). On the layer "Marker".
class FogTrigger : public Component {
public:
    enum class FogType { ENTER, EXIT };
    FogType fogType = FogType::ENTER;
    void volumeEntered(Volume& other) override;
    static void describe(Description<FogTrigger>& d);
};
constexpr const char* namesOf(FogTrigger::FogType) { return "enter exit"; }
