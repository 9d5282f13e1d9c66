#include "game/older/menu/UIAdvertisement.h"
#include "engine/scene/Description.h"
#include "engine/widgets/TextureWidget.h"
#include "game/older/menu/UIMainMenu.h"

void UIAdvertisement::setRender(const Image& picture) { adRender->setPicture(picture); }
void UIAdvertisement::OnClose() {
    close();
    UIMainMenu::Show();
}

void UIAdvertisement::describe(Description<UIAdvertisement>& d) { CHILDREN(d, adRender); }
