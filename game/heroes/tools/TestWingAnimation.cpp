#include "game/heroes/tools/TestWingAnimation.h"
#include "engine/app/Input.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"

void TestWingAnimation::inputStep() {
    for (const TestWingMessage& message : messages)
        if (Input::current().wentDown(Key(int(Key::Digit0) + clamp(message.keyCode, 0, 9)))) {
            role->restart(message.roleAnimation);
            wing->restart(message.wingAnimation);
        }
}

void TestWingMessage::describe(Description<TestWingMessage>& d) { FIELDS(d, keyCode, roleAnimation, wingAnimation); }
void TestWingAnimation::describe(Description<TestWingAnimation>& d) { FIELDS(d, role, wing).field("message", &TestWingAnimation::messages); }
