#include "game/shop/gifts/LuckyComeAni.h"
#include "engine/scene/Description.h"
#include "game/shop/rules/SessionDiscount.h"
#include "game/sounds/UIMusicManager2.h"

static constexpr int DEPTH = 2000;

void LuckyComeAni::Show() {
    if (!isOpen())
        open(max(DEPTH, Depth::onTop()));
}
void LuckyComeAni::PlayLuckyComeMusic() {
    if (UIMusicManager2::instance)
        UIMusicManager2::instance->PlayEffect(UIMusicManager2::instance->luckyComeAudio);
}
void LuckyComeAni::NeedShowCheapBtn() {
    SessionDiscount::announce();
    close();
}

void LuckyComeAni::describe(Description<LuckyComeAni>& d) { MESSAGES(d, PlayLuckyComeMusic, NeedShowCheapBtn); }
