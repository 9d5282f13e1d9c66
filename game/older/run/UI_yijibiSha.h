#pragma once
#include "engine/scene/Component.h"
#include "engine/scene/Routine.h"
#include <vector>

// The banner of the one-hit kill: its children, four glyphs, fly in one after the other, stay and vanish.
class UI_yijibiSha : public Component {
public:
    static inline Ref<UI_yijibiSha> instance;
    Routine PlayYiJiBiSha();
    void reset();  // hides the glyphs; a sequence under way still shows those to come

    void created() override;
    void enabled() override { reset(); }
    void frameStep(float dt) override;
    static void describe(Description<UI_yijibiSha>& d);

private:
    std::vector<Vec3> homes;
    float YJBS_delayTime = 2, YJBS_ComeOutTime = 0.05f, YJBS_AppearTime = 0;
};
