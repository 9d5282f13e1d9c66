#pragma once
#include "engine/scene/Component.h"
#include <vector>
class PropButtInfo;
struct ItemCountChangeEvent;

// The keys of the props that a run offers. The last one is that of the great blow: it kills at once, or against
// the holiday boss throws a firecracker. Where there is something to fight, a key for the double attack joins them.
class PropButtInfoContent : public Component {
public:
    void bind(bool fights);                     // to what this run offers
    Ref<PropButtInfo> keyOf(int propId) const;  // null when the run has none for it
    void Reset();
    void RefreshProps();
    void updateTime(float time);
    void ResetShield();  // it was used up before its time
    void teachOneHitKill();

    void ShowBreath();  // the hero was hurt: for a while a prop that would help asks to be used
    void CancelBreath();
    void breathPropFire(bool remind);

    void created() override;
    static void describe(Description<PropButtInfoContent>& d);

private:
    void OnEvent_Consume(ItemCountChangeEvent&) { RefreshProps(); }
    std::vector<Ref<PropButtInfo>> props;
    Ref<PropButtInfo> attack;
};
