#pragma once
#include "game/ui/GameScreen.h"
class Json;
class Label;
class ProgressBar;
class Sprite;

// The advert that the local service shows in place of a network's. It covers the screen, can't be skipped,
// and closes by itself.
class AdvertPage : public GameScreen<AdvertPage> {
public:
    static constexpr const char* Name = "AdvertPage";
    static constexpr float SECONDS = 3;
    static void Show(const Json& film);  // "title", "text", "picture"
    void interfaceStep(float dt) override;
    void OnClose() override {}  // the back key does nothing here
    static void describe(Description<AdvertPage>& d);

private:
    Ref<Label> labTitle, labText, labLeft;
    Ref<Sprite> picture;
    Ref<ProgressBar> bar;
    float left = SECONDS;
};
