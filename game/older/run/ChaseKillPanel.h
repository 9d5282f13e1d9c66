#pragma once
#include "engine/scene/Component.h"
#include "engine/scene/Routine.h"

// During a chase: the distance that is left, and a button that ends the chase for diamonds.
class ChaseKillPanel : public Component {
public:
    void PlayChaseAfterIn();
    void ChaseAfter();           // slides out, as the hero has caught up
    void PlayClickChaseAfter();  // slides out, as its button was used
    bool isOffered() const { return isOut; }
    void reset_ChaseAfter();
    void checkChaseAfter_process(int curDistance, int MaxDistance);

    void created() override;

    static void describe(Description<ChaseKillPanel>& d);

private:
    Routine slideHome(float time);  // both slide home and are hidden

    Ref<Node> ChaseAfter_kill, ChaseAfter_title, Distance_Num, dian_jindu;
    Vec3 kill_p, title_p;  // their homes
    bool isOut = false;
};
