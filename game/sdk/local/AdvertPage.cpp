#include "game/sdk/local/AdvertPage.h"
#include "engine/base/Text.h"
#include "engine/data/Json.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/Sprite.h"
#include "game/ui/UIManager.h"
#include <cmath>

void AdvertPage::describe(Description<AdvertPage>& d) {
    d.child("film/title/text", &AdvertPage::labTitle);
    d.child("film/text", &AdvertPage::labText);
    d.child("film/picture", &AdvertPage::picture);
    d.child("top/left/text", &AdvertPage::labLeft);
    d.child("bottom/bar", &AdvertPage::bar);
}
void AdvertPage::Show(const Json& film) {
    const Ref<AdvertPage> page = UIManager::instance ? open(Depth::onTop()) : nullptr;
    if (!page)
        return;
    page->labTitle->setText(film["title"].text());
    page->labText->setText(film["text"].text());
    page->picture->setPicture(film["picture"].text());
}
void AdvertPage::interfaceStep(float dt) {
    left -= dt;
    if (left <= 0)
        return close();
    labLeft->setText(textOf("广告 {} 秒", int(std::ceil(left))));
    bar->setValue(1 - left / SECONDS);
}
