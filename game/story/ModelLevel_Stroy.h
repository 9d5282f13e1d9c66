#pragma once
#include "game/ui/GameScreen.h"
class Dialogue;
class Tween;

// The story before the holiday boss's level. It ends in a white flash; at its brightest the event
// WhiteShineMax lets the run change the scene behind it. Then the screen closes itself.
class ModelLevel_Stroy : public GameScreen<ModelLevel_Stroy> {
public:
    static constexpr const char* Name = "ModelLevel_Stroy";

    void PlayStory();
    void CheckGameStory(int juqingIndex);
    void ShowShineWhite();
    void PlayOnMax();  // at both ends of the flash

    void setUp() override;
    void OnClose() override {}  // the back key does nothing here
    static void describe(Description<ModelLevel_Stroy>& d);

private:
    Ref<Dialogue> dialogue;
    Ref<Tween> tweenShine;
    bool fading = false;
};
