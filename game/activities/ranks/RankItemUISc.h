#pragma once
#include "engine/scene/Component.h"

class Label;
class Sprite;
struct TarnellUserInfo;

// One row of the rank list. The first three wear medals, and the player's own is highlighted.
class RankItemUISc : public Component {
public:
    void BindInfo(const TarnellUserInfo& info);
    static void describe(Description<RankItemUISc>& d);

private:
    Ref<Label> labRank, labName, labScore;
    Ref<Sprite> spRank, spFace;
    Ref<Node> spOwn;
};
