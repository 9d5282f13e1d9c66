#include "game/runner/pets/PetControl.h"
#include "engine/base/Random.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/basics/RunLevel.h"
#include "game/basics/RunRoad.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/pets/rules/PetManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/skills/SkillManager.h"

static constexpr int ABOVE_ALL_LEVELS = 999;

static void showAura(bool shown) { ObjectPool::self->petAura().setActive(shown); }

int PetControl::petIndex() { return max(ObjectPool::self->petId, 0); }
void PetControl::noteFound() { GameDataManager::setVal(G_DataType::Tmp_Data3, petIndex() + 1); }

void PetControl::ChangeLevel(int level) {
    const int stages = int(changePath.size());
    for (int stage = 1; stage <= stages; ++stage)
        if (const Ref<Node> part = changePath[std::size_t(stage - 1)]) {
            part->setActive(stage == min(level, stages));
            if (stage == level && runName == "run2")
                takeGrownClips();
        }
}

// A model that numbers its clips has a third set for its later stages.
void PetControl::takeGrownClips() {
    runName = "run3";
    jumpName = "jump3";
    leftName = "left3";
    rightName = "right3";
    attackName = "attack3";
    selectedName = "select3";
    standName = "stand3";
    if (!randomRunName.empty())
        randomRunName.front() = "random3";
    if (!slideName.empty())
        slideName.front() = "slide3";
}

void PetControl::PauseAnimation() { ani->setSpeed(0); }
void PetControl::ResumeAnimation() { ani->setSpeed(1); }
void PetControl::PlayStand() { ani->play(standName); }

void PetControl::PlayAttack() {
    if (!attackName.empty())
        ani->restart(attackName);
}

void PetControl::PlayRandom() {
    if (ani->isPlaying(runName))
        playMove(drawn(randomRunName));
}

void PetControl::Initalization() {
    ResumeAnimation();
    ani->restart(runName);
    waitFor(randomTime);
    lesson = Lesson::None;
    isTutorial = false;
    if (Player::self)
        Player::self->skillManager->stopWaiting();
}
// A hidden pet never strikes its blow, and the world would wait for ever.
void PetControl::disabled() {
    if (Player::self && Player::self->petControl.get() == this)
        Player::self->skillManager->stopWaiting();
}

void PetControl::fixedStep(float dt) {
    const Ref<Player> hero = Player::self;
    if (!hero)
        return;
    const bool paused = hero->CheckGamePauseWithoutPlayerDead();
    paused ? PauseAnimation() : ResumeAnimation();
    if (paused || hero->isShowWinCamera)
        return;
    if (lesson == Lesson::OnRoad)
        awaitHero(dt);
    else if (lesson == Lesson::None) {
        frolic(dt);
        strike();
    } else if (waited(dt)) {
        lesson = Lesson::None;
        hero->skillManager->Reset();
        announce();
    }
    if (!ani->isPlaying())
        PlayRun();
}

void PetControl::waitFor(const SideFloatValue& seconds) { waitLeft = Random::current().range(seconds.min, seconds.max); }
bool PetControl::waited(float dt) { return (waitLeft -= dt) <= 0; }

// --- Its moves ---

const std::string& PetControl::drawn(const std::vector<std::string>& names) {
    static const std::string NONE;
    return names.empty() ? NONE : Random::current().pick(names);
}
bool PetControl::attacks() const { return ani->isPlaying(attackName); }

void PetControl::PlayRun() {
    if (!attacks())
        ani->play(runName);
}
void PetControl::playMove(const std::string& name) {
    if (lesson != Lesson::OnRoad && !name.empty() && !attacks())
        ani->restart(name);
}
void PetControl::frolic(float dt) {
    if (!waited(dt))
        return;
    PlayRandom();
    waitFor(randomTime);
}
void PetControl::PlayBattleAttack() {
    ani->restart(attackName);
    ani->queue(ani->has(standName) ? standName : selectedName);
}

// --- Its skill ---

bool PetControl::ReleaseSkill(bool ignoreSkillCamera, bool autoRelease, int count, float interval, float duration) {
    Player& hero = *Player::self;
    const int id = hero.skillManager->GetFirstPetIndex() + petIndex();
    if (!node().shown() || !hero.skillManager->CanPlaySkill(id, ignoreSkillCamera))
        return false;
    skill = {id, count, interval, duration};
    if (const auto best = PetManager::getSkillLevelConfig(idOf(PetIndex(petIndex())), ABOVE_ALL_LEVELS, true); best && autoRelease)
        skill.duration = best->duration;
    hero.skillManager->waitPlaySkill = true;
    hero.laneLocks.hold(LaneLock::PetSkill);
    PlayAttack();
    GameConfig::gameInterface->PlaySkillSound(id);
    showAura(false);
    if (!isTutorial)
        strike();  // Waiting for its next step, the world would stand still for a moment.
    return true;
}

// A blow that something has cut short counts as struck.
void PetControl::strike() {
    Player& hero = *Player::self;
    if (!attacks())
        showAura(true);
    if (!hero.skillManager->waitPlaySkill)
        return;
    if (isTutorial && attacks() && ani->current()->time() < keyFrame.of(ani->length(attackName)))
        return;
    isTutorial = false;
    hero.skillManager->stopWaiting();
    hero.wingControl->EndRush();
    hero.skillManager->CharacterSkillEvent(skill.id, skill.count, skill.interval, skill.duration, false, true);
}

// --- Its lesson ---

void PetControl::InitRunTutorial() {
    if (lesson == Lesson::OnRoad)
        return;
    Initalization();
    lesson = Lesson::OnRoad;
    showAura(false);
    node().setWorldTurn(Turn::towards(-Player::self->GetForwardDirection()));
    node().setLocalScale(node().localScale() * petRunTutorial.multiple);
    ResetRunTutorial();
    RunLevel::self->isPetTutorial = false;
}
void PetControl::ResetRunTutorial() {
    ani->restart(selectedName);
    ani->queue(standName);
    waitFor(petRunTutorial.range);
}

void PetControl::awaitHero(float dt) {
    const Player& hero = *Player::self;
    const float ahead = GameConfig::GetEnemyDistance(hero.node().worldPosition(), node().worldPosition());
    if (ahead <= 0)
        join();
    else if (ahead <= petRunTutorial.runDistance) {
        PlayRun();
        RunRoad::advance(node(), petRunTutorial.runSpeed * dt);
    } else if (waited(dt))
        ResetRunTutorial();
}

void PetControl::join() {
    Player& hero = *Player::self;
    lesson = Lesson::Joined;
    waitLeft = petRunTutorial.delay;
    hero.wingControl->EndRush();
    node().setParent(*hero.petPoint);
    node().setLocalPosition({});
    node().setLocalTurn({});
    node().setLocalScale(1);
    PlayRun();
    showAura(true);
    ObjectPool::self->petId = petIndex();  // it is his from now on, also after a ride in the mech
}

void PetControl::announce() {
    noteFound();
    isTutorial = true;
    GameEventDispatcher::dispatcherEvent(PickUpEvent(PickUpEvent::TYPE_PET, petIndex()));
}

void PetRunTutorial::describe(Description<PetRunTutorial>& d) { FIELDS(d, runDistance, runSpeed, delay, multiple, range); }
void PetControl::describe(Description<PetControl>& d) {
    FIELDS(d, ani, changePath, keyFrame, randomTime, petRunTutorial, runName, randomRunName, slideName, jumpName, leftName, rightName, attackName,
           selectedName, standName);
    MESSAGES(d, AutoFit);
}
