#pragma once
#include "game/ui/animations/NimAnimation.h"

// Starts several animations as one and tells how far they are. It ends when all its members have, but
// only while somebody listens to onGroupEvent: (group, entering, members in their intro, in their outro, shown, hidden).
class NimAnimaGroup : public NimAnimation {
public:
    std::vector<Ref<NimAnimation>> animations;  // animations="title list buttons"
    bool startBaseOnGroup = false;              // the members don't start by themselves
    Listeners<NimAnimation&, bool, int, int, int, int> onGroupEvent;

    void startIntro(bool force = false) override;
    void startOutro() override;
    void stop() override;
    void reset() override;
    void Destroy();  // lets its members go

    void created() override;
    AnimaType getAnimaType() const override { return AnimaType::POSITION; }
    static void describe(Description<NimAnimaGroup>& d);

protected:
    void onUpdate(float) override {}

private:
    void onMember(NimAnimation& member, bool intro, bool finish);
    bool intentToShow = false;
};
