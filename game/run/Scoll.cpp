#include "game/run/Scoll.h"
#include "engine/app/Input.h"
#include "engine/base/Settings.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Description.h"
#include "engine/scene/Layers.h"
#include "engine/widgets/Fingers.h"
#include "engine/world/World.h"
#include "game/basics/BattleScene.h"
#include "game/enemies/EnemyGroup.h"
#include "game/enemies/bosses/ReverseEnemy.h"
#include "game/run/StartManager.h"
#include "game/run/lessons/TutorialManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/fight/Swiped.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/pets/PetControl.h"
#include "game/runner/skills/SkillManager.h"
#include <cmath>
#include <utility>

// Canvas units
static constexpr float SWIPE = 15;  // in one frame; a touch that ends as near to its start is a tap
static constexpr float SLIDE = 1;
static constexpr float TRAIL_DEPTH = -100;
static constexpr float REACH = 1000;

Ref<Scoll> Scoll::self;

void Scoll::inputStep() {
    if (!Player::self)
        return readBattleTap();
    if (!StartManager::self || StartManager::self->startAnimation || Player::self->superSkillStatus > 0 || Player::self->CheckGamePause())
        return letGo();  // or the tap that pauses the run and the one that continues it would make a swipe
    if (!Player::self->isGameTouchClosed)
        readKeys();
    readTouch();
}

// --- Gestures ---

// Passes a swipe, tap or key on to the hero, and to the lesson that may be waiting for it.
void Scoll::steer(Gesture gesture) {
    static constexpr struct {
        Gesture gesture;
        TutorialType lesson;
        ChooseRoad road;
    } MOVES[] = {
        {Gesture::left, TutorialType::TYPE_PLAYER_LEFT, ChooseRoad::left},
        {Gesture::right, TutorialType::TYPE_PLAYER_RIGHT, ChooseRoad::right},
        {Gesture::up, TutorialType::TYPE_PLAYER_UP, ChooseRoad::none},
        {Gesture::down, TutorialType::TYPE_PLAYER_DOWN, ChooseRoad::none},
    };
    Player& hero = *Player::self;
    for (const auto& move : MOVES) {
        if (move.gesture != gesture)
            continue;
        if (hero.tutorialManager->IsTutorial(move.lesson))
            hero.tutorialManager->AddTutorialType(move.lesson);
        if (move.road != ChooseRoad::none)
            hero.SetChooseRoad(move.road);
    }
    hero.SetGestureId(gesture);
}

void Scoll::readKeys() {
    static constexpr struct {
        Key key, arrow;
        Gesture gesture;
    } KEYS[] = {
        {Key::A, Key::Left, Gesture::left},   {Key::W, Key::Up, Gesture::up},   {Key::S, Key::Down, Gesture::down},
        {Key::D, Key::Right, Gesture::right}, {Key::J, Key::J, Gesture::click}, {Key::I, Key::I, Gesture::change},
    };
    const Input& input = Input::current();
    for (const auto& key : KEYS)
        if ((input.wentDown(key.key) || input.wentDown(key.arrow))
            && (!Player::self->isEnemyRoadTouchMode || key.gesture == Gesture::down || key.gesture == Gesture::change))
            return steer(key.gesture);
    if (Player::self->isEnemyRoadTouchMode && (input.wentDown(Key::J) || input.wentDown(Key::Space)))
        Swiped::strikeNearest();  // stands in for the finger where there is only a keyboard
    if (Settings::current().flag("run_keys"))
        readDeveloperKeys();
}

void Scoll::readDeveloperKeys() {
    static constexpr struct {
        Key key;
        ItemType item;
        float seconds;
    } ITEMS[] = {
        {Key::Keypad0, ITEM_PROTECT, 10},    {Key::Keypad1, ITEM_DOUBLEATTACK, 10}, {Key::Keypad2, ITEM_MUSTKILL, -1},
        {Key::Keypad3, ITEM_DOUBLECOIN, 10}, {Key::Keypad4, ITEM_FIRECRACKER, 0},
    };
    const Input& input = Input::current();
    Player& hero = *Player::self;
    for (const auto& item : ITEMS)
        if (input.wentDown(item.key))
            ItemsFactory::factory->UseItem(item.item, item.seconds);
    for (int skill = 0; skill < 2; ++skill)
        if (input.wentDown(Key(int(Key::Digit1) + skill)))
            hero.skillManager->CharacterSkillEvent(2 * hero.CharacterIndex + skill, 3, 0.5f, 0, false, false);
    if (input.wentDown(Key::Digit3) && hero.petControl)
        hero.petControl->ReleaseSkill(false, true, 0, 0, 0);
}

// --- Fingers ---

static bool mayPressKey(const Touch& touch) { return Fingers::present() && Fingers::current().isTapping(touch); }
static bool isFree(const Touch& touch) { return !Fingers::present() || !Fingers::current().isBusy(touch); }  // not on a key of the display

void Scoll::readTouch() {
    const std::vector<Touch>& touches = Input::current().touches();
    const bool strikes = Player::self->isEnemyRoadTouchMode;
    if (touches.empty())
        return letGo();
    if (touches.size() > 1)
        return;
    const Touch& touch = touches.front();
    if (touch.phase == Touch::Began || touch.id != finger)  // from one finger to another is no swipe
        letGo();
    finger = touch.id;
    if (strikes)
        FingerSlideLogic(touch.at);
    if (!Player::self->isGameTouchClosed)
        GameTouchLogic(touch);
    if (!strikes)
        return;
    IGameInterface& screens = IGameInterface::current();
    if (touch.phase == Touch::Began || touch.phase == Touch::Ended)
        screens.SetEffectionActive(false);
    if (touch.phase == Touch::Began)
        screens.SetEffectionActive(true);
    const Vec2 point = Screen::current().toCanvas(touch.at);
    screens.SetEffectionPosition({point.x, point.y, TRAIL_DEPTH});
}

void Scoll::letGo() {
    if (slides)
        GameConfig::gameInterface->SetEffectionActive(false);
    isFirstPressed = slides = false;
    isFingerExit = true;
}

// At most one gesture a touch.
void Scoll::GameTouchLogic(const Touch& touch) {
    const bool strikes = Player::self->isEnemyRoadTouchMode;
    const Vec2 point = Screen::current().toCanvas(touch.at);
    if (touch.phase == Touch::Began) {
        startPoint = lastPoint = point;
        isFirstPressed = true;
        return;
    }
    if (!isFirstPressed)
        return;
    const Vec2 by = point - lastPoint;
    lastPoint = point;
    const float way = std::hypot(by.x, by.y);
    const bool upright = std::abs(by.y) >= angleValue * way;
    if (!mayPressKey(touch) && way > 0 && std::abs(upright ? by.y : by.x) >= SWIPE) {
        isFirstPressed = false;
        if (!strikes)
            steer(upright ? (by.y > 0 ? Gesture::up : Gesture::down) : by.x > 0 ? Gesture::right : Gesture::left);
    } else if (touch.phase == Touch::Ended) {
        isFirstPressed = false;
        const Vec2 whole = point - startPoint;
        if (!strikes && !touch.lost && isFree(touch) && std::hypot(whole.x, whole.y) <= SWIPE)
            steer(Gesture::click);
    }
}

static RayHit cast(Ref<Camera> camera, Vec2 pixel, const char* layer) {
    RayHit hit;
    if (!camera)
        return hit;
    const View::Ray ray = camera->through(pixel);
    return World::current().ray(ray.from, ray.way, REACH, 1u << Layers::named(layer), hit) ? hit : RayHit();
}

RayHit Scoll::GetJumpEnemy(Vec2 pixel) { return cast(smoothfollow::self ? smoothfollow::self->startCamera : Camera::main(), pixel, "Jump"); }
RayHit Scoll::GetPVEBoss(Vec2 pixel) { return cast(BattleScene::current().camera(), pixel, "PVEBoss"); }

bool Scoll::CheckJumpEnemy(Vec2 pixel, Point& hitPoint) {
    const RayHit hit = GetJumpEnemy(pixel);
    if (!hit.volume)
        return false;
    hitPoint = hit.point;
    const Ref<EnemyGroup> group = GameConfig::GetRoadInScene<EnemyGroup>(hit.volume->node());
    return !group || !std::exchange(group->isPressed, true);
}

void Scoll::OnEnemyHurt(Node& collider, Point hitPoint, bool isLeft) {
    if (const Ref<Swiped> struck = collider.componentAbove<Swiped>())
        struck->OnSwipe(isLeft, hitPoint);
}

void Scoll::OnReverseEnemyHurt(Node& collider, Point hitPoint, bool isLeft) {
    isFingerExit = false;
    Player::self->modelControl->HitSound();
    collider.componentAbove<ReverseEnemy>()->OnHurt(hitPoint, isLeft);
}

void Scoll::readBattleTap() {
    const std::vector<Touch>& touches = Input::current().touches();
    if (!BattleScene::present() || touches.empty() || touches.front().phase != Touch::Ended || touches.front().lost)
        return;
    if (const RayHit hit = GetPVEBoss(touches.front().at); hit.volume)
        BattleScene::current().SkillFingerHitBoss(hit.point);
}

void Scoll::FingerSlideLogic(Vec2 pixel) {
    const Vec2 point = Screen::current().toCanvas(pixel);
    const RayHit hit = GetJumpEnemy(pixel);
    const Ref<Node> enemy = hit.volume ? &hit.volume->node() : nullptr;
    const Vec2 by = point - lastSlide;
    if (slides && enemy && std::hypot(by.x, by.y) > SLIDE && (isFingerExit || by.x * direction.x + by.y * direction.y < 0)) {
        isFingerExit = false;
        direction = by;
        preJumpEnemy = enemy;
        OnEnemyHurt(*enemy, hit.point, by.x < 0);
    }
    if (slides && !(enemy && enemy == preJumpEnemy))
        isFingerExit = true;
    lastSlide = point;
    slides = true;
}

void Scoll::describe(Description<Scoll>& d) { FIELDS(d, angleValue); }
