#pragma once
#include "engine/scene/Component.h"
#include <vector>
class PropButtInfo;
struct ItemCountChangeEvent;

// The buttons of the props that a run offers. The third one is the one-hit kill, or against the holiday boss the
// firecracker. In runs with fights a fourth one adds the double attack.
class PropButtInfoContent : public Component {
public:
    void bind(bool fights);                        // to what this run offers
    Ref<PropButtInfo> buttonOf(int propId) const;  // null when the run has none for it
    void Reset();
    void RefreshProps();
    void updateTime(float time);
    void ResetShield();  // it was used up early
    void teachOneHitKill();

    void ShowBreath();  // the hero was hurt: one of the buttons that could help him breathes for a while
    void CancelBreath();
    void breathPropFire(bool remind);

    void created() override;
    static void describe(Description<PropButtInfoContent>& d);

private:
    void OnEvent_Consume(ItemCountChangeEvent&) { RefreshProps(); }
    std::vector<Ref<PropButtInfo>> props;
};
