/*
 * Parses the platform's JSON messages and passes them on to the listeners of the matching event. A
 * message tells the unit but not the position, which InternalHelper recorded when it showed the
 * unit. That is why show() must have stored it before the platform reports anything.
 */
#include "game/ads/module/LoadEvents.h"
#include "engine/data/Json.h"
#include "engine/scene/Description.h"
#include "game/ads/module/AdModule.h"

EventData EventData::parse(const std::string& payload) {
    Json told;
    Json::read(payload, told);
    EventData event{.code = told["code"].integer(), .message = told["msg"].text()};
    // Without this object, channel and unit stay empty and both kinds keep their default, AD.
    if (const Json& unit = told["revert"]; unit.kind == Json::Object) {
        event.channel = unit["channel"].text();
        event.unit = unit["unit"].text();
        // The fallback, −1, is AdType::Null, for which kindName() gives "Null".
        event.type = AdType(unit["unitType"].integer(-1));
        event.poolType = AdType(unit["pool"].integer(-1));
    }
    return event;
}

static int positionOf(const EventData& event) { return ads().decision.getPos(event.channel, event.unit); }

void LoadEvents::onStartShow(const std::string& payload) {
    const EventData event = EventData::parse(payload);
    raise(ShowEvent, positionOf(event), event);
}
void LoadEvents::onClose(const std::string& payload) {
    const EventData event = EventData::parse(payload);
    raise(CloseEvent, positionOf(event), event);
}
void LoadEvents::played(bool success, const std::string& payload) {
    const EventData event = EventData::parse(payload);
    raise(PlayResultEvent, success, positionOf(event), event);
    ads().decision.onPlayResult(success, event);  // last: the caller asks at once whether the day has another video for him
}

void LoadEvents::describe(Description<LoadEvents>& d) { MESSAGES(d, onLoadSuccess, onLoadFail, onStartShow, onClose, onPlaySuccess, onPlayFail); }
