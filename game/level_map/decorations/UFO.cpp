/*
 * Shows an egg once the saucer has arrived and answers taps on both. enabled() hides the egg for
 * each new flight and TrueIn() brings it out; the length of the whole schedule comes from the list
 * of visits.
 */
#include "game/level_map/decorations/UFO.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Shake.h"
#include "game/events/rules/WantedPet.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/pets/eggs/OpenEggUI.h"
#include "game/sdk/LogSender.h"

static constexpr Vec3 JOLT{0, 0, 16};
static constexpr float JOLT_TIME = 0.6f;  // seconds

void UFO::enabled() {
    shouldHiddenUFO = false;
    other->setActive(false);
}
void UFO::TrueIn() {
    ResetCollider();
    other->setActive(true);
}
void UFO::ResetCollider() {
    Button& egg = *other->componentBelow<Button>();
    egg.switchOn(false);
    egg.switchOn(true);
    // The map's instance must exist by now.
    ModelLevel_Gamelevel::self->ResetLittleLevelCollider();
}

int UFO::GetTotalTime() const {
    float minutes = 0;
    for (const UFOShowMessage& visit : messages)
        minutes += visit.continueTime + visit.distanceTime;
    // Minutes become whole seconds only after the sum, so fractions add up first: 1.5 and 0.25
    // minutes give 105.
    return int(minutes * 60);
}

OpenEggParam UFO::eggOnOffer() { return WantedPet::eggFor(WantedPet::choose()); }

void UFO::OnClickDropEgg() { OpenEggUI::Show(eggOnOffer()); }
void UFO::OnClickChannelActivity() {
    Shake::turn(*saucer, JOLT, JOLT_TIME);
    LogSender::SendPageLog(false, "关卡选择界面", "摇摇乐按钮");
}

void UFOShowMessage::describe(Description<UFOShowMessage>& d) { FIELDS(d, continueTime, distanceTime); }
void UFO::describe(Description<UFO>& d) {
    d.field("message", &UFO::messages);
    CHILDREN(d, other);
    d.child("btnSaucer", &UFO::saucer);
    MESSAGES(d, OnClickDropEgg, OnClickChannelActivity);
}
