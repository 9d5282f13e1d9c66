#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"
class RunButton;
struct ItemCountChangeEvent;

// The button that calls the mech in a run. The mech is never used up; a player without it is offered one.
class MechButton : public Component {
public:
    float m_FTimeMech = 60;  // seconds of cooldown

    void Reset();
    void updateTime(float dt);
    void SetGuidMech(const CallBack_Void& tapped);  // a lesson with one free ride; the caller pauses the run until `tapped`
    void endLesson();                               // the free ride has begun, or is no longer offered
    void OnClickMechSkill();
    void UseMech();

    void created() override;
    static void describe(Description<MechButton>& d);

private:
    void OnEvent_Consume(ItemCountChangeEvent&) { showLock(); }
    void OnOffer(bool taken);

    void showLock();
    bool mayRide() const;
    Ref<RunButton> button;
    bool m_isGuidMech = false;
    CallBack_Void m_callbackMech;
};
