#include "game/runner/figure/ModelControl.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Drawable.h"
#include "engine/scene/Description.h"
#include "engine/world/PushedBody.h"
#include "game/basics/AudioControl.h"
#include "game/basics/BattleScene.h"
#include "game/basics/RunLevel.h"
#include "game/heroes/rules/ChosenHero.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/RagdollController.h"
#include "game/runner/cameras/SkillCamera.h"
#include "game/runner/company/Chase.h"
#include "game/runner/fight/RunBoss.h"
#include "game/runner/figure/ModelControlData.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/skills/SkillManager.h"
#include "game/weapons/rules/WeaponEnchantInfo.h"
#include "game/weapons/rules/WeaponEnchantManager.h"

static constexpr float BLINK_TIME = 2, BLINK_PHASE = 0.15f;
static constexpr float BLEND = 0.06f;  // seconds from one pose into the next: soft, but no move looks late
static constexpr int BEST_TIER = 3;
static constexpr int WINGED_RIVAL = 6;  // from this level on
static constexpr float RAGDOLL_DAMPING = 4;

// --- Set-up ---

void ModelControl::created() {
    if (figureOf == 0 || !RoleModelManager::instance)
        return;
    const HeroId who = ChosenHero::beside(HeroId(figureOf));
    SetFigure(*RoleModelManager::instance->loadRoleModel(who, node(), RoleFigure::Run).prefab, who);
    VisibleClothes(true, false);
    Initalization(false);
}

void ModelControl::SetFigure(Node& figure, HeroId who, std::string_view description) {
    ResumeAnimation();  // a win leaves the figure frozen, and the next run uses the same one

    hero = who;
    ModelControlData::of(who, description).Deserialize(*this);
    ani = figure.component<ClipPlayer>();
    wingAni = nullptr;
}

void ModelControl::InitSound() {
    hitWallSound = HeroSound(hitWallSoundName);
    slideSound = HeroSound(slideSoundName);
    fallSound = HeroSound(fallSoundName);
    runSound = HeroSound(runSoundName);
    attackSound = HeroSound(attackSoundName);
    skillSound = HeroSound(skillSoundName);
    hitSound = HeroSound(hitSoundName);
    changeSound = HeroSound(changeSoundName);
    winSound = HeroSound(winSoundName);
    shiftSound = Sounds::current().find("run/shift");
}

void ModelControl::SetWeaponId(int tier, bool forceFullEnchant) {
    logDetail("SetWeaponId = {}", tier);
    weaponId = tier;
    VisibleClothes(Player::self ? !Player::self->skillManager->CheckSkillInvisible() : BattleScene::present(), forceFullEnchant);
}

void ModelControl::Initalization(bool isPlayer) {
    ResumeAnimation();
    showWing(isPlayer ? GameConfig::gameInterface->GetWingValue() > 0
                      : BattleScene::present() && BattleScene::current().rivalLevel() >= WINGED_RIVAL);
    for (const Ref<ClipPlayer>& player : {ani, wingAni})
        for (const std::string& name : jumpName)
            if (const Ref<ClipState> jump = player ? player->state(name) : Ref<ClipState>())
                jump->end = ClipEnd::Hold;
    renderers.clear();
    node().eachBelow<Drawable>([this](Drawable& seen) { renderers.push_back(&seen); });
    if (handEffect)
        handEffect->setActive(false);
}

const std::string& ModelControl::of(const std::vector<std::string>& byTier) const {
    static const std::string NONE;
    return byTier.empty() ? NONE : byTier[std::size_t(min(weaponId, int(byTier.size()) - 1))];
}
// An entry of the present tier, each row as often.
int ModelControl::variant(const std::vector<std::string>& names) const {
    const int rows = int(names.size()) / tiers();
    return rows > 0 ? weaponId + tiers() * Random::current().range(0, rows) : 0;
}
const std::string& ModelControl::drawn(const std::vector<std::string>& variants) const {
    const std::size_t at = std::size_t(variant(variants));
    return at < variants.size() ? variants[at] : of(variants);
}

// --- Clips ---

bool ModelControl::isPlaying() const { return ani && ani->isPlaying(); }
bool ModelControl::isPlaying(const std::string& name) const { return ani && ani->isPlaying(name); }
float ModelControl::length(const std::string& name) const { return ani && ani->has(name) ? ani->length(name) : 0; }
bool ModelControl::CheckWingAnimation(const std::string& name) const { return wingAni && wingAni->has(name); }

void ModelControl::PlayAnimation(const std::string& name) {
    if (!ani || name.empty())
        return;
    curAniState = ani->state(name);
    if (ani->isPlaying(name))
        return;
    ani->fadeTo(name, BLEND);
    if (CheckWingAnimation(name))
        wingAni->fadeTo(name, BLEND);
}
void ModelControl::PlayAndQueue(const std::string& name, const std::string& next) {
    PlayAnimation(name);
    for (const Ref<ClipPlayer>& player : {ani, wingAni})
        if (player && player->has(next))
            player->queue(next, BLEND);
}
void ModelControl::restart(const std::string& name) {
    if (ani && !name.empty())
        ani->restart(name);
    if (CheckWingAnimation(name))
        wingAni->restart(name);
}
float ModelControl::GetAniamtionTimeAndPlay(const std::string& name) {
    restart(name);
    return length(name);
}
void ModelControl::crossFade(const std::string& name) {
    if (ani && !name.empty())
        ani->fadeTo(name);
    if (CheckWingAnimation(name))
        wingAni->fadeTo(name);
}
void ModelControl::StopPlay() {
    for (const Ref<ClipPlayer>& player : {ani, wingAni})
        if (player)
            player->stop();
}

void ModelControl::playRun() {
    PlayAnimation(of(runName));
    runSound.play();
}
bool ModelControl::CheckJumpState() const {
    for (std::size_t i = std::size_t(weaponId); i < jumpName.size(); i += std::size_t(tiers()))
        if (isPlaying(jumpName[i]))
            return true;
    return false;
}

void ModelControl::playJump() {
    if (!CheckJumpState() && !jumpName.empty()) {
        jumpId = variant(jumpName);
        PlayAnimation(jumpName.at(std::size_t(jumpId)));
    }
    runSound.stop();
}
void ModelControl::PlayJumpGround() {
    if (std::size_t(jumpId) < jumpGroundName.size())
        PlayAnimation(jumpGroundName[std::size_t(jumpId)]);
}
void ModelControl::playSlide() {
    slideId = variant(slipeName);
    if (!slipeName.empty())
        PlayAnimation(slipeName.at(std::size_t(slideId)));
    runSound.stop();
    slideSound.play();
}
float ModelControl::slideLength() const { return std::size_t(slideId) < slipeName.size() ? length(slipeName[std::size_t(slideId)]) : 0; }

void ModelControl::PlayAttack() {
    const Ref<RunLevel> level = RunLevel::self;
    PlayAnimation(level && (level->IsDefendLevelAll() || level->IsSpringBossLevel()) ? standAttackName : of(attackName));
}
void ModelControl::PlayBattleAttack() {
    PlayAnimation(standAttackName);
    if (CheckWingAnimation(of(selectedName)))
        wingAni->restart(of(selectedName));
}
void ModelControl::PlayAttackSelected(float speed) {
    restart(selectName);
    SetPlayQteSpeed(selectName, speed);
}

float ModelControl::GetKeyFlyGroundTime() const { return flyTotalFrame > 0 ? length(flyGroundName) * float(flyKeyFrame) / float(flyTotalFrame) : 0; }

bool ModelControl::HasJumpShift() const {
    const bool changed = ItemsFactory::factory && ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED);
    return !of(turnLeftName).empty() && !of(turnRightName).empty() && !changed
           && !(Player::self && Player::self->wingControl->CheckWingType(WING_RUSH));
}
float ModelControl::PlayShift(bool isLeft, bool play) {
    const std::string& name = of(isLeft ? turnLeftName : turnRightName);
    if (play) {
        restart(name);
        ShiftSound();
    }
    return length(name);
}

// In the close-up the first hero takes the pose of his first weapon even before he has it.
const std::string& ModelControl::closeUpPose() const {
    const bool beginner = weaponId == 0 && Player::self && Player::self->CharacterIndex == 0 && selectedName.size() > 1;
    return beginner ? selectedName[1] : of(selectedName);
}
float ModelControl::GetSkillCameraSelectedTime() const { return length(closeUpPose()); }
void ModelControl::PlaySkillCameraSelected() { PlayAnimation(closeUpPose()); }

void ModelControl::SetChastAnimationName() {
    weaponId = BEST_TIER;
    if (const Ref<Chase> chase = Player::self ? Player::self->chase : Ref<Chase>()) {
        chase->WriteName("jump", of(jumpName));
        chase->WriteName("run", of(runName));
        chase->WriteName("slide", of(slipeName));
    }
    VisibleClothes(true, false);
}

// --- Pause and slow motion ---

void ModelControl::PlayNianBossQte(const std::string& name) { restart(name); }
void ModelControl::pose(const std::string& name) {
    restart(name);
    SetPlayQteSpeed(name, 0);
}

void ModelControl::SetPlayQteSpeed(const std::string& name, float speed) {
    for (const Ref<ClipPlayer>& player : {ani, wingAni})
        if (const Ref<ClipState> clip = player ? player->state(name) : Ref<ClipState>())
            clip->speed = speed;
}

void ModelControl::setSpeeds(float speed) {
    for (const Ref<ClipPlayer>& player : {ani, wingAni})
        if (player)
            player->setSpeed(speed);
}

// The close-up of a skill stands and goes on with him.
static void pauseCloseUp(bool pause) {
    const Ref<SkillCamera> closeUp = Player::self->skillCameraObj ? Player::self->skillCameraObj->component<SkillCamera>() : Ref<SkillCamera>();
    if (!closeUp)
        return;
    if (closeUp->ani)
        closeUp->ani->setSpeed(pause ? 0 : 1);
    closeUp->SetGamePause(pause);
}

void ModelControl::PauseAnimation() {
    if (isPauseAnimation)
        return;
    isPauseAnimation = true;
    setSpeeds(0);
    if (!Player::self)
        return;
    pauseCloseUp(true);
    AudioControl::self->StopSound();
}
void ModelControl::ResumeAnimation() {
    if (!isPauseAnimation)
        return;
    isPauseAnimation = false;
    setSpeeds(1);
    if (!Player::self)
        return;
    if (Player::self->boss)
        Player::self->boss->ResumeHeroAction();
    pauseCloseUp(false);
}

// --- Looks ---

static void show(const Ref<Node>& part, bool shown) {
    if (part && part->active() != shown)
        part->setActive(shown);
}
static void show(const std::vector<Ref<Node>>& parts, bool shown) {
    for (const Ref<Node>& part : parts)
        show(part, shown);
}

void ModelControl::VisibleClothes(bool isVisible, bool forceFullEnchant) {
    show(heroVisible, isVisible);
    show(heroInvisible, !isVisible);
    for (std::size_t i = 0; i < weaponInvisible.size(); ++i)
        show(weaponInvisible[i], !isVisible && weaponId == int(i) + 1);
    for (std::size_t i = 0; i < weapon.size(); ++i)
        show(weapon[i], isVisible && weaponId == int(i) + 1);
    if (!isVisible)
        HideWeaponEnchantEffect();
    const bool enchanted = isVisible && ShowWeaponEnchantEffect(weaponId - 1, forceFullEnchant);
    for (std::size_t i = 0; i < weaponEffect.size(); ++i)
        show(weaponEffect[i], isVisible && weaponId == int(i) + 1 && !enchanted);
    if (wingVisible && wingInvisible) {
        show(wingVisible, isVisible);
        show(wingInvisible, !isVisible);
    }
    show(wingParticles, isVisible);
}

// Lights the stages that the player has. True: at least one, so that the plain weapon's shine isn't needed.
bool ModelControl::ShowWeaponEnchantEffect(int weaponIndex, bool forceFullEnchant) {
    if (forceFullEnchant) {
        HideWeaponEnchantEffect();
        for (const std::vector<Ref<Node>>& stage : enchantEffect.back())
            setEnchantEffectState(stage, true);
        return true;
    }
    if (std::size_t(weaponIndex) >= enchantEffect.size())  // he has none
        return false;
    const Row<WeaponEnchantConfig> config = WeaponEnchantManager::instance->getConfig(RoleConfig::getRoleWeaponIdByIndex(hero, weaponIndex));
    if (!config)
        return false;
    HideWeaponEnchantEffect();
    const std::vector<int> stages = WeaponEnchantInfo::stagesOf(*config);
    const auto& effects = enchantEffect[std::size_t(weaponIndex)];
    bool any = false;
    for (std::size_t i = 0; i < min(stages.size(), effects.size()); ++i)
        if (GameConfig::gameInterface->GetItemCount(stages[i]) > 0) {
            setEnchantEffectState(effects[i], true);
            any = true;
        }
    return any;
}
void ModelControl::HideWeaponEnchantEffect() {
    for (const auto& ofWeapon : enchantEffect)
        for (const std::vector<Ref<Node>>& stage : ofWeapon)
            setEnchantEffectState(stage, false);
}

void ModelControl::setEnchantEffectState(const std::vector<Ref<Node>>& stage, bool shown) { show(stage, shown); }

void ModelControl::PlayParticles(Ref<Node> object, bool loop) {
    StopParticles();
    particles = ParticleManager::GetParticleSystems(object);
    ParticleManager::Play(particles, loop);
}

void ModelControl::StopParticles() {
    ParticleManager::Stop(particles);
    particles.clear();
}

void ModelControl::ShowWing(bool forceShow) {
    const bool shown = forceShow || GameConfig::gameInterface->GetWingValue() > 0;
    if (wing && shown != bool(wingAni))
        showWing(shown);
}
void ModelControl::showWing(bool shown) {
    show(wing, shown);
    wingAni = wing && shown ? wing->component<ClipPlayer>() : Ref<ClipPlayer>();
}

// --- Hurt and death ---

void ModelControl::showFigure(bool seen) {
    for (const Ref<Drawable>& part : renderers)
        if (part && part->on() != seen)
            part->switchOn(seen);
}
void ModelControl::SetPlayerHurt() {
    ResetPlayerHurt();
    if (Player::self ? Player::self->springBoss && Player::self->springBoss->CheckDead() : !BattleScene::present())
        return;
    showHurtEffect = true;
    hurtTime = 0;
}
bool ModelControl::IsObjectVisible() const { return int(hurtTime / BLINK_PHASE) % 2 == 1; }

void ModelControl::HurtLogic(float dt) {
    if (!showHurtEffect)
        return;
    showFigure(IsObjectVisible());
    hurtTime += dt;
    if (hurtTime >= BLINK_TIME)
        ResetPlayerHurt();
}
void ModelControl::ResetPlayerHurt() {
    if (showHurtEffect)
        showFigure(true);
    showHurtEffect = false;
}

// The part of `other` that is in the same place there as `part` in `figure`.
static Ref<Node> counterpart(const Node& part, const Node& figure, const Node& other) {
    std::string path = part.name;
    for (Ref<Node> above = part.parent(); above && above.get() != &figure; above = above->parent())
        path = above->name + "/" + path;
    return other.child(path);
}

Ref<ClipState> ModelControl::EnableRagdoll(bool) {
    const Ref<Node> above = node().parent();
    if (!ani || !above)
        return {};
    const Node& figure = ani->node();
    node().setActive(false);
    ragdoll = RoleModelManager::instance->loadRoleModel(hero, *above, RoleFigure::Death).prefab;
    ragdoll->setLocalPosition(node().localPosition());
    ragdoll->setLocalTurn(node().localTurn());
    for (std::size_t i = 0; i < weapon.size(); ++i) {
        std::vector<Ref<Node>> parts = i < weaponEffect.size() ? weaponEffect[i] : std::vector<Ref<Node>>();
        parts.push_back(weapon[i]);
        for (const Ref<Node>& part : parts)
            if (part)
                show(counterpart(*part, figure, *ragdoll), weaponId == int(i) + 1);
    }
    const Ref<PushedBody> body = ragdoll->add<PushedBody>();
    body->gravity = body->radius = 0;  // the hero's node, which carries it, falls by itself
    body->damping = RAGDOLL_DAMPING;
    ragdoll->add<RagdollController>()->rig = body;
    const Ref<ClipPlayer> fall = ragdoll->component<ClipPlayer>();
    return fall ? fall->restart(of(deadName)) : nullptr;
}
void ModelControl::DisableRagdoll() {
    node().setActive(true);
    if (ragdoll)
        ragdoll->destroy();
}

// --- Sounds ---

void ModelControl::AttackSound() { attackSound.restart(); }
void ModelControl::HitSound() { hitSound.restart(); }
void ModelControl::SkillSound() { skillSound.restart(); }
void ModelControl::ChangeSound() { changeSound.restart(); }
void ModelControl::WinSound() { winSound.restart(); }
void ModelControl::HitWallSound() { hitWallSound.play(); }
void ModelControl::FallSound() { fallSound.play(); }
void ModelControl::StopSkillSound() { skillSound.stop(); }
void ModelControl::StopChangeSound() { changeSound.stop(); }
void ModelControl::ShiftSound() {
    const Ref<Player> hero = Player::self;
    if (AudioControl::self && !(hero && (hero->doingJump || hero->doingAttack || hero->downLastTime > 0)))
        AudioControl::self->PlaySound(shiftSound);
}

void ModelControl::describe(Description<ModelControl>& d) {
    FIELDS(d, figureOf);
    d.field("tier", &ModelControl::weaponId);
    d.message("ShowWeaponEnchantEffect", &ModelControl::OnWeaponEnchanted);
}
