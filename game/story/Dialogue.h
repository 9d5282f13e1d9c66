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
    void breakOff();       // the boxes leave now; `ended` isn't told
    bool telling() const { return stroyIndex > 0; }

    void created() override;
    static void describe(Description<Dialogue>& d);

private:
    void onAnimaEvent(NimAnimation& box, bool intro, bool finish);
    Ref<NimAnimation> npcAnima, roleAnima;
    Ref<Label> npcWords, roleWords;
    Ref<Sprite> npcIcon, roleIcon;
    int stroyIndex = -1;
};
