#pragma once
#include "engine/scene/Component.h"
class Json;
class Label;
class ProgressBar;
class Sprite;

// The advert that the local service shows in place of a network's. It covers the screen, can't be left
// and closes by itself.
class AdvertPage : public Component {
public:
    static constexpr const char* Name = "AdvertPage";
    static constexpr float SECONDS = 3;
    static void Show(const Json& film);            // "title", "text", "picture"
    void interfaceStep(float dt) override;
    static void describe(Description<AdvertPage>& d);
private:
    Ref<Label> labTitle, labText, labLeft;
    Ref<Sprite> picture;
    Ref<ProgressBar> bar;
    float left = SECONDS;
};
