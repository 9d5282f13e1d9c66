#include "game/boot/bridges/OlderGameInterface.h"
#include "engine/draw/Camera.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/facade/UnsettledRun.h"
#include "game/older/Older.h"
#include "game/older/run/UIGameRun.h"
#include "game/run_screens/display/FingerTrail.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/ui/UIManager.h"

static Ref<FingerTrail> trail() {
    const Ref<Node> effect = Older::ui().operateEffectionObj();
    return effect ? effect->component<FingerTrail>() : nullptr;
}

// An older run pays into the older wallet only, see OlderMenus::bankRun().
void OlderGameInterface::ShowGameRunPanel() {
    UnsettledRun::settle();
    UIManager::instance->closeOthers(UIGameRun::Name);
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
// The run names a point of the world, and the effects layer draws on the canvas.
void OlderGameInterface::ShowLostLifeUI(Point at, int lost) {
    const Ref<Camera> camera = Camera::main();
    if (!camera || camera->toPixel(at).z <= 0)
        return;
    const Vec2 place = camera->toCanvas(at);
    GameInterface::ShowLostLifeUI({place.x, place.y, 0}, lost);
}
// It has no warning that the last wave of a defence would wait for.
void OlderGameInterface::changeDefenseModelValue(float) {
    if (Player::self && Player::self->attribute->WaveDefendProgress == GameDataManager::getVali(G_DataType::Task_Total) - 1)
        GameEventDispatcher::dispatcherEvent(LastDefenseEvent());
}
void OlderGameInterface::OnPlayerDie() { GameDataManager::setVal(G_DataType::Game_Result, 0); }
