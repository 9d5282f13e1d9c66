#pragma once
#include "game/ui/animations/NimAnimation.h"

// Starts several animations together and reports their states. The group ends when all members have, but only while
// onGroupEvent has a listener. That gets (group, entering, members in their intro, members in their outro, shown ones,
// hidden ones).
class NimAnimaGroup : public NimAnimation {
public:
    std::vector<Ref<NimAnimation>> animations;  // animations="title list buttons"
    bool startBaseOnGroup = false;              // only the group starts its members
    Listeners<NimAnimation&, bool, int, int, int, int> onGroupEvent;

    void startIntro(bool force = false) override;
    void startOutro() override;
    void stop() override;
    void reset() override;
    void Destroy();  // stops listening to its members

    void created() override;
    AnimaType getAnimaType() const override { return AnimaType::POSITION; }
    static void describe(Description<NimAnimaGroup>& d);

protected:
    void onUpdate(float) override {}

private:
    void onMember(NimAnimation& member, bool intro, bool finish);
    bool intentToShow = false;
};
