/*
 * Plays a pet model's clips and shows the part of the model that belongs to its stage. AutoFit
 * comes first, as it finds the clip player, the clip names and the stage nodes. BindPet then picks
 * clips by their place in the list and plays the select clip with the stand clip queued behind it.
 * interfaceStep counts down two timers that start the select clip or the weapon clip again.
 */
#include "game/pets/rules/PetAnimaCtrl.h"
#include "engine/base/Random.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/core/ItemID.h"
#include <algorithm>

static constexpr float IDLE_CYCLE = 8, STAND_FADE = 0.3f;  // seconds
static constexpr int LEAST_PAUSE = 4, ABOVE_PAUSE = 8;
static constexpr int PET_WITH_PAIRS = 37;  // its model has select, stand and level-up twice: young, then grown
static constexpr const char* STILL_CLIP = "ui_stand";

// "level2" and "Level2" give 2; any other name gives −1.
static int stageOf(const std::string& name) {
    constexpr std::string_view PREFIX = "level";
    const auto same = [](char letter, char lower) { return letter == lower || letter == lower - 'a' + 'A'; };
    if (name.size() <= PREFIX.size() || !std::equal(name.begin(), name.begin() + PREFIX.size(), PREFIX.begin(), same))
        return -1;
    // Only one digit is read; the length test above makes sure that it is there.
    const char digit = name[PREFIX.size()];
    return digit >= '0' && digit <= '9' ? digit - '0' : -1;
}

void PetAnimaCtrl::AutoFit(int level) {
    const Ref<Node> model = node().child("Pet");
    anima = model->component<ClipPlayer>();
    names = anima->names();
    for (Node& child : model->children())
        if (const int stage = stageOf(child.name); stage >= 0 && !std::ranges::count(levelInfos, stage, &StageNode::level))
            levelInfos.push_back({stage, &child});
    Refresh(level);
}
void PetAnimaCtrl::Refresh(int level) {
    for (const StageNode& stage : levelInfos)
        stage.node->setActive(stage.level == level);
}

void PetAnimaCtrl::BindPet(PetId petId, int level) {
    if (level > 0)
        Refresh(level);
    const auto take = [&](std::string& clip, std::size_t place) {
        // A place past the end leaves the clip name as it was.
        if (place < names.size())
            clip = names[place];
    };
    // Serves as an offset of 0 or 1: for pet 37 the places are 0, 2, 4 and 6 at level 1, and 1, 3,
    // 5 and 6 at level 2.
    const std::size_t grown = level >= 2;
    const bool pairs = petId.value == PET_WITH_PAIRS && names.size() >= 7;
    take(selectAnimaName, pairs ? grown : 0);
    take(standAnimaName, pairs ? 2 + grown : 1);
    take(levelAnimaName, pairs ? 4 + grown : 2);
    take(evolveAnimaName, pairs ? 6 : 3);
    if (grown && (petId.value == ItemID::Pet1 || petId.value == ItemID::Pet2))
        take(selectAnimaName, 4);
    PlayPetAnima();
}

void PetAnimaCtrl::PlayAnima(const std::string& name) {
    if (anima && anima->has(name))
        anima->restart(name);
}
void PetAnimaCtrl::playThenStand(const std::string& name) {
    PlayAnima(name);
    if (anima && anima->has(standAnimaName))
        anima->queue(standAnimaName, STAND_FADE);
}
void PetAnimaCtrl::PlayPetAnima() {
    playThenStand(selectAnimaName);
    untilIdle = IDLE_CYCLE;
}
void PetAnimaCtrl::playOnce(const std::string& name, float& timer) {
    if (name.empty())
        return;
    playThenStand(name);
    // Cleared before the timer is set, so that untilIdle itself could be passed as the timer.
    untilIdle = 0;
    timer = float(Random::current().range(LEAST_PAUSE, ABOVE_PAUSE));
}
void PetAnimaCtrl::Stop() {
    // With a timer still running, a later step would replace the still clip.
    untilIdle = untilRepeat = 0;
    PlayAnima(STILL_CLIP);
}
void PetAnimaCtrl::changeAuto(bool isAuto) { anima->autoPlay = isAuto; }

// A timer at 0 is off; a running one gives true once, in the step that brings it to 0.
static bool runsOut(float& timer, float dt) { return timer > 0 && (timer = max(timer - dt, 0.0f)) == 0; }

void PetAnimaCtrl::interfaceStep(float dt) {
    if (runsOut(untilIdle, dt))
        PlayPetAnima();
    if (runsOut(untilRepeat, dt))
        PlayWeaponSelectRepeat();
}

void PetAnimaCtrl::describe(Description<PetAnimaCtrl>& d) {
    FIELDS(d, weaponSelectAnima);
    MESSAGES(d, autoPlayAnima, PlayAnima, PlayWeaponSelectRepeat);
}
