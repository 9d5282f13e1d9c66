#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include <cstdlib>

static bool readEvents(void* field, std::string_view text) {
    auto& events = *static_cast<ClipEvents*>(field);
    while (!text.empty()) {
        const std::string entry(text.substr(0, text.find(';')));
        text.remove_prefix(min(entry.size() + 1, text.size()));
        char* rest;
        const float time = std::strtof(entry.c_str(), &rest);
        const std::string_view left = rest;
        const std::size_t first = left.find_first_not_of(' '), last = left.find_last_not_of(' ');
        if (rest == entry.c_str() || first == left.npos || first == 0)
            return false;
        events.list.push_back({time, std::string(left.substr(first, last + 1 - first))});
    }
    return true;
}
static const Kind EVENTS{Kind::Value, "\"1.2 Operation; 2 Another\"", readEvents};
const Kind& kindOf(const ClipEvents*) { return EVENTS; }

ClipPlayer::~ClipPlayer() { for (ClipState* state : states) delete state; }
void ClipPlayer::enabled() {}
void ClipPlayer::disabled() {}
void ClipPlayer::animationStep(float) {}

void ClipSetting::describe(Description<ClipSetting>& d) {
    d.field("name", &ClipSetting::name).field("of", &ClipSetting::of).field("speed", &ClipSetting::speed);
    d.field("end", &ClipSetting::end).field("event", &ClipSetting::event);
}
void ClipPlayer::describe(Description<ClipPlayer>& d) {
    d.field("clips", &ClipPlayer::clips).field("pick", &ClipPlayer::pick).field("clip", &ClipPlayer::settings);
    d.field("play", &ClipPlayer::defaultClip).field("autoPlay", &ClipPlayer::autoPlay).field("event", &ClipPlayer::event);
}
