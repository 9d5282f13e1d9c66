#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"
class RunKey;
struct ItemCountChangeEvent;

// The key that calls the mech in a run. The mech is never used up. Who doesn't have it is offered it.
class MechKey : public Component {
public:
    float m_FTimeMech = 60;  // seconds until it can be called again

    void Reset();
    void updateTime(float dt);
    void SetGuidMech(const CallBack_Void& tapped);  // teaches it, with one ride for nothing. The caller holds the run until then
    void endLesson();                               // the free ride is over, or lost
    void OnClickMechSkill();
    void UseMech();

    void created() override;
    static void describe(Description<MechKey>& d);

private:
    void OnEvent_Consume(ItemCountChangeEvent&) { showLock(); }
    void OnOffer(bool taken);

    void showLock();
    bool mayRide() const;
    Ref<RunKey> key;
    bool m_isGuidMech = false;
    CallBack_Void m_callbackMech;
};
