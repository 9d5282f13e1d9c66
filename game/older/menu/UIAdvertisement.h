#pragma once
#include "game/ui/GameScreen.h"

class TextureWidget;
struct Image;

// An advert over the older main menu. The menu opens it only if it has been made before.
class UIAdvertisement : public GameScreen<UIAdvertisement> {
public:
    static constexpr const char* Name = "AdShow";
    void setRender(const Image& picture);
    void OnClose() override;
    static void describe(Description<UIAdvertisement>& d);

private:
    Ref<TextureWidget> adRender;
};
