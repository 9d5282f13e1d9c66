#pragma once
#include "game/runner/PlayerPart.h"
#include <optional>

// How the follow camera sees what the hero does: a skill, a flight, a giant, a boss that he fights. These views lie
// above that of the place he is in (smoothfollow::SetTarget). Each belongs to whoever asks for it and lasts until he
// gives it back, in whatever order they end; of those that stand, the latest holds.
class PlayerView : public PlayerPart {
public:
    void lead(const Component& by, Vec3 offsets);       // the camera goes aside, up and back
    void leadBelow(const Component& by, Vec3 offsets);  // under all others: a boss in sight mustn't cost a giant his view
    void lookAt(const Component& by, Vec3 point);       // in his own axes, in place of his usual head point
    void giveBack(const Component& by);
    void Reset();  // all of them
    const Vec3* offsets() const;
    void placeHead();  // where the views, or else `initHeadPos`, want it
    static void describe(Description<PlayerView>& d);

private:
    void apply();
    struct View {
        const Component* by;  // only compared
        std::optional<Vec3> offsets, head;
    };
    View& of(const Component& by);
    std::vector<View> views;  // the latest is the last
};
