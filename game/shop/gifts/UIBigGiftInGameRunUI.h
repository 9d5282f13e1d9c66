#pragma once
#include "engine/scene/Component.h"

// The gift on a run's display. It appears when the hero has caught the balloon, and says that winning the level opens it.
class UIBigGiftInGameRunUI : public Component {
public:
    void OnBigGiftBtnClick();

    void enabled() override { WarriorGiftBtn->setActive(false); }
    void frameStep(float) override;
    static void describe(Description<UIBigGiftInGameRunUI>& d);

private:
    Ref<Node> WarriorGiftBtn;
};
