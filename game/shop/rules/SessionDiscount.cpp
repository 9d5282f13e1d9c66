#include "game/shop/rules/SessionDiscount.h"
#include "game/core/PlayerUtils.h"

static constexpr const char *IN_FORCE = "NeedShowCheapBtn", *RUN_OUT = "HadShownCheapBtn", *ANNOUNCED = "HadShownLuckyComeAni";

void SessionDiscount::reset() {
    for (const char* key : {RUN_OUT, IN_FORCE, ANNOUNCED})
        PlayerUtils::Save(key, 0);
}
bool SessionDiscount::isAnnounced() { return PlayerUtils::GetInt(ANNOUNCED) != 0; }
void SessionDiscount::announce() {
    putInForce();
    PlayerUtils::Save(ANNOUNCED, 1);
}
void SessionDiscount::putInForce() { PlayerUtils::Save(IN_FORCE, 1); }
bool SessionDiscount::isInForce() { return PlayerUtils::GetInt(IN_FORCE) != 0; }
void SessionDiscount::take() { PlayerUtils::Save(IN_FORCE, 0); }
bool SessionDiscount::hasRunOut() { return PlayerUtils::GetInt(RUN_OUT) != 0; }
void SessionDiscount::runOut() {
    PlayerUtils::Save(RUN_OUT, 1);
    PlayerUtils::Save(IN_FORCE, 0);
}
