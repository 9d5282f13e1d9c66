#include "game/shop/gifts/LuckyComeAni.h"
#include "engine/scene/Description.h"
#include "game/core/StrayTaps.h"
#include "game/shop/rules/SessionDiscount.h"
#include "game/sounds/UIMusicManager2.h"
#include "game/ui/UIManager.h"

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
    // The discount now stands in place of a price on that page, and he may have tapped all through the animation.
    if (const Ref<Node> page = UIManager::instance->GetTopPanel())
        StrayTaps::ignoreOn(*page);
}

void LuckyComeAni::describe(Description<LuckyComeAni>& d) { MESSAGES(d, PlayLuckyComeMusic, NeedShowCheapBtn); }
