#include "game/runner/RunEffects.h"
#include "engine/draw/Model.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/PlayerMoves.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/skills/SkillManager.h"
#include <cmath>
#include <numbers>

static constexpr float WINDY = 165, STORMY = 260;  // units a second: the first wind is seen, and the strongest
static constexpr float LIGHT_WIND = 0.4f;          // its alpha
static constexpr float STUMBLE_TIME = 0.55f;
static constexpr float STUMBLE_LEAN = 42, STUMBLE_SWAY = 20;  // degrees
static constexpr float HALF_TURN = std::numbers::pi_v<float>;

static void emit(const Ref<Node>& effect, bool on) {
    effect->eachBelow<Particles>([on](Particles& particles) { particles.emit(on); });
}

// A hero who is hurt pitches forward and catches himself.
void RunEffects::stumble(float dt) {
    if (stumbling <= 0)
        return;
    stumbling = hero().m_playerState == PlayerState::dead ? 0 : max(stumbling - dt / STUMBLE_TIME, 0.0f);
    const float lean = std::sin(HALF_TURN * stumbling * stumbling), sway = std::sin(3 * HALF_TURN * stumbling) * stumbling;
    hero().m_playerContainer->setLocalTurn(Turn::about({1, 0, 0}, STUMBLE_LEAN * lean) * Turn::about({0, 0, 1}, STUMBLE_SWAY * sway));
}

void RunEffects::blow(float speed) {
    if (const bool windy = speed > WINDY; windy != wind->active())
        wind->setActive(windy);
    const float alpha = mix(LIGHT_WIND, 1, clamp((speed - WINDY) / (STORMY - WINDY), 0.0f, 1.0f));
    wind->eachBelow<Model>([alpha](Model& lines) { lines.alpha = alpha; });
}

void RunEffects::frameStep(float dt) {
    const Player& h = hero();
    const bool runs = !h.CheckGamePause() && h.curSpeed > 0;
    const bool onRoad = runs && h.isOnGround() && !h.isFlyAir && !h.wingControl->CheckWingType(WING_RUSH);
    const bool slides = onRoad && h.downLastTime > 0;
    emit(dust, onRoad && !slides);
    emit(slide, slides);
    blow(runs ? h.curSpeed / Stage::FIXED_STEP : 0);
    veil->setActive(h.skillManager->CheckSkillInvisible());
    if (h.moves->jumps != lastJumps)  // also from a standstill, and in the step in which he lands
        playEffect(leap);
    else if (runs && wasInAir && !h.doingJump)
        playEffect(land);
    lastJumps = h.moves->jumps;
    wasInAir = h.doingJump;
    const int hp = h.attribute->CurHp();
    const bool inMech = h.m_mechContainer->active();
    const bool blinks = h.modelControl && h.modelControl->ShowHurtEffect();
    const bool dead = h.m_playerState == PlayerState::dead;
    if (dead && !wasDead)
        playEffect(death);
    wasDead = dead;
    if (hp < lastHp) {
        dead ? GameConfig::PlayParticle(hurt) : playEffect(hurt);
        stumbling = 1;
    } else if ((blinks && !wasBlinking) || (wasInMech && !inMech))
        playEffect(back);
    wasBlinking = blinks;
    wasInMech = inMech;
    stumble(dt);
    lastHp = hp;
}

void RunEffects::describe(Description<RunEffects>& d) { FIELDS(d, dust, slide, wind, veil, leap, land, hurt, death, back); }
