#pragma once
#include "engine/scene/Component.h"
class ClipPlayer;

// The clips that one digit key plays.
struct TestWingMessage {
    int keyCode = 0;  // 0 to 9
    std::string roleAnimation, wingAnimation;
    static void describe(Description<TestWingMessage>& d);
};

// An animator's aid: digit keys play a clip of a hero together with one of his wings, to see whether they fit.
class TestWingAnimation : public Component {
public:
    void inputStep() override;
    static void describe(Description<TestWingAnimation>& d);

private:
    std::vector<TestWingMessage> messages;
    Ref<ClipPlayer> role, wing;
};
