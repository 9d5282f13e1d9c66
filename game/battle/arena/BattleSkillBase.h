#pragma once
#include "engine/scene/Component.h"

// A skill of a duel. It doesn't step itself: the duel calls Logic() in each frame, which does nothing unless it plays.
class BattleSkillBase : public Component {
public:
    virtual void Logic(float dt) = 0;
    virtual void Reset() = 0;  // ends it at once
    bool CheckSkillPlaying() const { return playSkill; }
    static void describe(Description<BattleSkillBase>& d);

protected:
    bool playSkill = false;
};
