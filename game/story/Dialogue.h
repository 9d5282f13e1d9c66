#pragma once
#include "game/ui/Listeners.h"
class Label;
class NimAnimation;
class Sprite;

// Tells a story in two boxes, each with its voice: first somebody speaks, then the current hero answers.
// Its layout is "parts/dialogue". Hidden in the midst of a story, it goes on when it is shown again.
class Dialogue : public Component {
public:
    Listeners<> ended;  // the hero's box has gone

    bool tell(int story);  // false: there is no such story, and nothing happens
    void breakOff();       // the boxes leave now; `ended` isn't called
    bool telling() const { return stroyIndex > 0; }

    // The plainer way: slides two boxes in and out in turn as they are, with the hero's voice of that story.
    void PlayRoleDialog(Node& first, Node& second, int story);
    void resetStory();  // stops that and puts the boxes away

    void created() override;
    static void describe(Description<Dialogue>& d);

private:
    void onAnimaEvent(NimAnimation& box, bool intro, bool finish);
    Routine slideBoxes(Ref<Node> first, Ref<Node> second, int story);
    static void putAway(Node& box, Vec3 place);
    float StayTime = 2;  // seconds that a box of PlayRoleDialog() stays
    Ref<NimAnimation> npcAnima, roleAnima;
    Ref<Label> npcWords, roleWords;
    Ref<Sprite> npcIcon, roleIcon;
    int stroyIndex = -1;
};
