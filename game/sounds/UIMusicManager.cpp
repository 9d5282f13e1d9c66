#include "game/sounds/UIMusicManager.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/sound/AudioSource.h"
#include "engine/widgets/Fingers.h"
#include "game/core/ItemManager.h"
#include "game/facade/NimUIInterface.h"

static constexpr int FIRST_WEAPON = 1100;

Ref<UIMusicManager> UIMusicManager::instance;

void UIMusicManager::created() {
    instance = this;
    audio = node().add<AudioSource>();
    heroes = int(ItemManager::instance->getItemsByTag("role").size());
    pets = int(ItemManager::instance->getItemsByTag("pet").size());
    if (Fingers::present())
        Fingers::current().clicked.add(this, &UIMusicManager::OnButton);
}
void UIMusicManager::Stop() { audio->stop(); }
void UIMusicManager::PlayEffect(SoundClip clip, bool play) {
    audio->stop();
    if (play && clip && NimUIInterface::soundOn())
        audio->play(clip);
}
void UIMusicManager::playEntry(const std::vector<SoundClip>& list, int entry, bool play) {
    if (!play)
        Stop();
    else if (entry >= 0 && entry < int(list.size()))
        PlayEffect(list[std::size_t(entry)], true);
}
void UIMusicManager::playVoice(const char* name, int number, int of, bool play) {
    if (!play)
        Stop();
    else if (number >= 1 && number <= of)
        PlayEffect(Sounds::present() ? Sounds::current().find(textOf(name, number)) : SoundClip(), true);
}

// Heroes, pets and their skills

void UIMusicManager::PlayRoleEnter(HeroId hero, bool play) { playVoice("Sound/roleSound/hero_{}", modelOf(hero).value, heroes, play); }
void UIMusicManager::PlayRoleAttack(HeroId hero, bool play) { playVoice("Sound/attack", modelOf(hero).value, heroes, play); }
void UIMusicManager::PlayRoleUpgrade(HeroId hero, bool play) { playVoice("Sound/roleUpgrade/up_hero{}", modelOf(hero).value, heroes, play); }
void UIMusicManager::PlayPetSelect(PetId pet, bool play) { playVoice("Sound/pet/pet_{}", indexOf(pet).value + 1, pets, play); }
void UIMusicManager::PlayPetSkill(int petSkillId, bool play) {
    const int first = 2 * heroes;
    playVoice("Sound/petSkill/pet_{}_skill", (petSkillId < first ? petSkillId : petSkillId - first) + 1, pets, play);
}
void UIMusicManager::PlaySkill(int skillId, bool play) {
    playVoice(skillId % 2 ? "Sound/roleSkill/skill_hero{}_2" : "Sound/roleSkill/skill_hero{}_1", skillId < 0 ? 0 : skillId / 2 + 1, heroes, play);
}

// Three weapons a hero; those without a sound of their own share one. The first five heroes' were
// numbered by hand.
void UIMusicManager::PlayWeapon(int weaponId, bool play) {
    static constexpr const char* BY_HAND[] = {"hero1_1", "hero1_2", "hero2_1", "all", "hero3_1", "all", "hero4_1", "all", "hero5_1", "hero5_2"};
    const int entry = weaponId < FIRST_WEAPON ? weaponId : weaponId - FIRST_WEAPON;
    if (entry >= 0 && entry < int(std::size(BY_HAND)))
        playVoice(("Sound/weapon/weapon_" + std::string(BY_HAND[entry])).c_str(), 1, 1, play);
    else if (entry < 15 || entry % 3 == 2)
        playVoice("Sound/weapon/weapon_all", entry + 1, 3 * heroes, play);
    else
        playVoice(entry % 3 ? "Sound/weapon/weapon_hero{}_2" : "Sound/weapon/weapon_hero{}_1", entry / 3 + 1, heroes, play);
}

// Notes and voices

void UIMusicManager::PlayTeach(int stepId, bool play) { playEntry(petTeach, stepId, play); }
void UIMusicManager::PlayStory(int storyId, bool npc, bool play) { playEntry(storys, 2 * storyId - (npc ? 2 : 1), play); }
void UIMusicManager::PlayLevelResult(bool isSuccess, bool play) { playEntry(results, isSuccess ? 0 : 1, play); }
void UIMusicManager::PlayPackage(int i) { playEntry(packageAudio, i, true); }
void UIMusicManager::PlayNoteMusic(int noteType, bool play) {
    PlayEffect(noteType == 0 ? weaponCollect : noteType == 1 ? weaponLevelUp : roleLevelUp, play);
}
void UIMusicManager::PlaySprineBossVoice(int index, bool play) {
    const SoundClip voices[] = {voiceBaoXiangOpenBeg, voiceBaoXiangOpenEnd, voiceExpIncreasing, voiceSprineBoss};
    if (index >= 1 && index <= 4)
        PlayEffect(voices[index - 1], play);
}
void UIMusicManager::PlayActivityLevelVoice(EActivityVoiceType type, bool play) {
    if (type < EActivityVoiceType::_BEG || type > EActivityVoiceType::_END)
        return;
    const std::size_t entry = std::size_t(type) - 1;  // the first kind is silence, and has no entry
    PlayEffect(entry < vecVoiceChristmasActivity.size() ? vecVoiceChristmasActivity[entry] : SoundClip(), play);
}

void UIMusicManager::describe(Description<UIMusicManager>& d) {
    FIELDS(d, storys, results, petTeach, vecVoiceChristmasActivity, packageAudio, buttonClip, enterGameClip, qteClick, tenChou, danChou, openNewLevel,
           petUpgraded, petUpgradedTip, petGetTip, petDowload, roleLevelUp, weaponLevelUp, weaponCollect, enterWeaponPage, rolePage, roleGift,
           voiceLuckyComeEnter, voiceGrowlineEnter, voicePrizeCupGotten, voiceDownloadRole, voiceBaoXiangOpenBeg, voiceBaoXiangOpenEnd,
           voiceExpIncreasing, voiceSprineBoss);
    MESSAGES(d, OnButton);
}
