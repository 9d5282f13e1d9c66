#pragma once
#include "engine/scene/Component.h"

class ClipPlayer;
struct WinEffectEvent;

// The door at the end of a level. It appears ahead when the goal is reached. When the hero comes near it opens, he
// runs to it by himself while the camera circles him, and stops in it. Against the holiday boss it only stands there.
class ExitDoor : public Component {
public:
    Ref<ClipPlayer> door;  // its clip "open"
    Ref<Node> endWord;     // the board with the word on it
    void created() override;
    void enabled() override;
    void fixedStep(float dt) override;
    void OnWinEffect(WinEffectEvent& event);  // he strikes his pose: confetti
    static void describe(Description<ExitDoor>& d);

private:
    void welcome();
    void clearWay() const;
    float distance = 0;  // to the hero, from which he needs as long as the camera does
    bool isCameraRound = false;
};
