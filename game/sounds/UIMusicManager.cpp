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
    victory = node().add<AudioSource>();
    loadVoices(int(ItemManager::instance->getItemsByTag("role").size()), int(ItemManager::instance->getItemsByTag("pet").size()));
    if (Fingers::present())
        Fingers::current().clicked.add(this, &UIMusicManager::OnButton);
}
static SoundClip load(const std::string& path) { return Sounds::present() ? Sounds::current().find("Sound/" + path) : SoundClip(); }

// Three weapons a hero; those without a sound of their own share one. The first five heroes' were numbered by hand.
static std::string weaponSound(int entry) {
    static constexpr const char* BY_HAND[] = {"hero1_1", "hero1_2", "hero2_1", "all", "hero3_1", "all", "hero4_1", "all", "hero5_1", "hero5_2"};
    if (entry < int(std::size(BY_HAND)))
        return BY_HAND[entry];
    return entry < 15 || entry % 3 == 2 ? "all" : textOf("hero{}_{}", entry / 3 + 1, entry % 3 + 1);
}
void UIMusicManager::loadVoices(int heroes, int pets) {
    for (int hero = 1; hero <= heroes; ++hero) {
        roleEnter.push_back(load(textOf("roleSound/hero_{}", hero)));
        roleAttack.push_back(load("attack"));
        roleUpgrade.push_back(load(textOf("roleUpgrade/up_hero{}", hero)));
        for (const int skill : {1, 2})
            skills.push_back(load(textOf("roleSkill/skill_hero{}_{}", hero, skill)));
    }
    for (int pet = 1; pet <= pets; ++pet) {
        petSelect.push_back(load(textOf("pet/pet_{}", pet)));
        petSkill.push_back(load(textOf("petSkill/pet_{}_skill", pet)));
    }
    for (int entry = 0; entry < 3 * heroes; ++entry)
        weapons.push_back(load("weapon/weapon_" + weaponSound(entry)));
}

void UIMusicManager::Stop() {
    audio->stop();
    victory->stop();
}
void UIMusicManager::PlayEffect(SoundClip clip, bool play) {
    if (!play)
        return Stop();
    audio->stop();
    if (clip && NimUIInterface::soundOn())
        audio->play(clip);
}
void UIMusicManager::playEntry(const std::vector<SoundClip>& list, int entry, bool play) {
    if (!play)
        Stop();
    else if (entry >= 0 && entry < int(list.size()))
        PlayEffect(list[std::size_t(entry)], true);
}
// Heroes, pets and their skills

static int placeOf(int id, int first) { return id < first ? id : id - first; }

void UIMusicManager::PlayRoleEnter(int roleId, bool play) { playEntry(roleEnter, roleId - ItemID::Role1, play); }
void UIMusicManager::PlayRoleAttack(int roleId, bool play) { playEntry(roleAttack, roleId - ItemID::Role1, play); }
void UIMusicManager::PlayRoleUpgrade(int roleId, bool play) { playEntry(roleUpgrade, roleId - ItemID::Role1, play); }
void UIMusicManager::PlayPetSelect(int petId, bool play) { playEntry(petSelect, placeOf(petId, ItemID::Pet1), play); }
void UIMusicManager::PlayPetSkill(int petSkillId, bool play) { playEntry(petSkill, placeOf(petSkillId, int(skills.size())), play); }
void UIMusicManager::PlaySkill(int skillId, bool play) { playEntry(skills, skillId, play); }
void UIMusicManager::PlayWeapon(int weaponId, bool play) { playEntry(weapons, placeOf(weaponId, FIRST_WEAPON), play); }

// --- Notes and voices ---

void UIMusicManager::PlayTeach(int stepId, bool play) { playEntry(petTeach, stepId, play); }
void UIMusicManager::PlayStory(int storyId, bool npc, bool play) { playEntry(storys, 2 * storyId - (npc ? 2 : 1), play); }
void UIMusicManager::PlayLevelResult(bool isSuccess, bool play) {
    Stop();
    if (play && isSuccess && !results.empty() && NimUIInterface::soundOn())
        victory->play(results.front());
    else if (play && !isSuccess)
        playEntry(results, 1, play);
}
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
    if (type >= EActivityVoiceType::_BEG && type <= EActivityVoiceType::_END)
        playEntry(vecVoiceChristmasActivity, int(type), play);
}

void UIMusicManager::describe(Description<UIMusicManager>& d) {
    FIELDS(d, storys, results, petTeach, vecVoiceChristmasActivity, packageAudio, buttonClip, enterGameClip, qteClick, tenChou, danChou, openNewLevel,
           petUpgraded, petUpgradedTip, petGetTip, petDowload, roleLevelUp, weaponLevelUp, weaponCollect, enterWeaponPage, rolePage, roleGift,
           voiceLuckyComeEnter, voiceGrowlineEnter, voicePrizeCupGotten, voiceDownloadRole, voiceBaoXiangOpenBeg, voiceBaoXiangOpenEnd,
           voiceExpIncreasing, voiceSprineBoss);
    MESSAGES(d, OnButton);
}
