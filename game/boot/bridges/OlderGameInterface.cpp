#include "game/boot/bridges/OlderGameInterface.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/facade/UnsettledRun.h"
#include "game/older/Older.h"
#include "game/older/run/UIGameRun.h"
#include "game/run/Player.h"
#include "game/run_screens/display/FingerTrail.h"

static Ref<FingerTrail> trail() {
    const Ref<Node> effect = Older::ui().operateEffectionObj();
    return effect ? effect->component<FingerTrail>() : nullptr;
}

// An older run pays into the older wallet only, so there is nothing to bank should the program end.
void OlderGameInterface::ShowGameRunPanel() {
    UnsettledRun::settle();
    UIGameRun::Show();
}
void OlderGameInterface::ShowUIGameRun(bool shown) {
    if (UIGameRun::isOpen())
        UIGameRun::instance->node().setActive(shown);
}
void OlderGameInterface::SetTipsShowIndex(int index) { Older::ui().setTipsShowIndex(index); }
int OlderGameInterface::GetTipsShowIndex() { return Older::ui().getTipsShowIndex(); }
void OlderGameInterface::SetEffectionActive(bool active) {
    if (!active)
        GameInterface::SetEffectionActive(false);
    else if (Player::self && trail())
        Player::self->CreateScollEffect(*trail());
}
void OlderGameInterface::SetEffectionPosition(Vec3 ofCanvas) {
    if (trail())
        trail()->moveTo({ofCanvas.x, ofCanvas.y});
}
void OlderGameInterface::OnPlayerDie() { GameDataManager::setVal(G_DataType::Game_Result, 0); }
