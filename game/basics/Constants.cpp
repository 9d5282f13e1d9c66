#include "game/basics/Constants.h"
#include "engine/scene/Layers.h"

static bool setUpLayers() {
    constexpr const char* NAMES[] = {"Player", "PlayerBody", "Skill",  "Marker", "Track", "Chase",    "Enemy", "Bus",
                                     "Jump",   "PVEBoss",    "Ground", "UI2",    "Reach", "Backdrop", "Figure"};
    constexpr struct {
        const char* a;
        const char* b;
    } MEETINGS[] = {
        {"Player", "Marker"},    {"Player", "Track"}, {"Player", "Enemy"}, {"Player", "Ground"}, {"PlayerBody", "Track"},
        {"PlayerBody", "Enemy"}, {"Skill", "Track"},  {"Skill", "Enemy"},  {"Chase", "Track"},   {"Chase", "Ground"},
        {"Enemy", "Bus"},        {"Enemy", "Reach"},  {"Skill", "Figure"},
    };
    for (const char* a : NAMES)
        for (const char* b : NAMES)
            Layers::setMeeting(Layers::add(a), Layers::add(b), false);
    for (const auto& meeting : MEETINGS)
        Layers::setMeeting(Layers::add(meeting.a), Layers::add(meeting.b), true);
    return true;
}
static const bool layersAreSet = setUpLayers();
