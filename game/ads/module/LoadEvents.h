#pragma once
#include "engine/scene/Component.h"
#include "game/ads/module/AdType.h"
#include "game/core/Callback.h"

// What the platform reports about a unit.
struct EventData {
    std::string channel, unit;  // the network, and the unit's id there
    AdType type = AdType::AD, poolType = AdType::AD;
    int code = 0;
    std::string message;
    static EventData parse(const std::string& payload);  // a damaged payload names no unit
};

// Receives the platform's advert messages on the node "__dynamic_event__" and raises them as events. Listeners are
// called in the order in which they were added. A position is that of the unit's last show.
class LoadEvents : public Component {
public:
    std::vector<::Callback<bool, const EventData&>> LoadResultEvent;
    std::vector<::Callback<int, const EventData&>> ShowEvent, CloseEvent;
    std::vector<::Callback<bool, int, const EventData&>> PlayResultEvent;

    void onLoadSuccess(const std::string& payload) { raise(LoadResultEvent, true, EventData::parse(payload)); }
    void onLoadFail(const std::string& payload) { raise(LoadResultEvent, false, EventData::parse(payload)); }
    void onStartShow(const std::string& payload);
    void onClose(const std::string& payload);
    void onPlaySuccess(const std::string& payload) { played(true, payload); }
    void onPlayFail(const std::string& payload) { played(false, payload); }
    static void describe(Description<LoadEvents>& d);

private:
    template <class Event, class... Values> static void raise(Event listeners, const Values&... values) {
        for (const auto& listener : listeners)
            listener(values...);
    }
    void played(bool success, const std::string& payload);
};
