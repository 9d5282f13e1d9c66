#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"
#include "game/core/Ids.h"
class AudioSource;

enum class EActivityVoiceType {
    _BEG = 0,
    TreeEff_None = 0,
    EnterActivityUI,
    TreeDiscover,
    TreeGrowUp,
    TreeBeWatered,
    TreePowerMax,
    TreeEff_UseBucket,
    TreeEff_UseMagnifier,
    TreeEff_UseSpade,
    TreeEff_PowerIncrease,
    TreeEff_GoldDrop,
    _END
};

// Clicks, notes and voices of the interface. It has one voice: each sound cuts the one before it, and
// `play` = false only ends that. The music of a won level alone goes on beneath the others.
// Nothing sounds while the player has switched sound off. A sound that is missing is silence.
//
//     UIMusicManager::instance->PlayRoleEnter(hero);
//
// Every Button clicks by itself; PlayButton is for what else answers a tap.
class UIMusicManager : public Component {
public:
    static Ref<UIMusicManager> instance;

    void PlayButton(bool play = true) { PlayEffect(buttonClip, play); }
    void PlayClickQTE(bool play = true) { PlayEffect(qteClick, play); }
    void PlayStartTenChou(bool play = true) { PlayEffect(tenChou, play); }
    void PlayStartDanChou(bool play = true) { PlayEffect(danChou, play); }
    void PlayOpenNewLevel(bool play = true) { PlayEffect(openNewLevel, play); }
    void PlayPetUpgraded(bool play = true) { PlayEffect(petUpgraded, play); }
    void PlayPetUpgradedTip(bool play = true) { PlayEffect(petUpgradedTip, play); }
    void PlayPetGetTip(bool play = true) { PlayEffect(petGetTip, play); }
    void PlayPetDowload(bool play = true) { PlayEffect(petDowload, play); }
    void PlayDownloadRole(bool play = true) { PlayEffect(voiceDownloadRole, play); }
    void PlayGrowlineEnter(bool play = true) { PlayEffect(voiceGrowlineEnter, play); }
    void PlayPrizeCupGotten(bool play = true) { PlayEffect(voicePrizeCupGotten, play); }
    void PlayLuckyComeEnter(bool play = true) { PlayEffect(voiceLuckyComeEnter, play); }
    void PlayEnterGame(bool play = true) { PlayEffect(enterGameClip, play); }
    void PlayNoteRoleUpgrade(bool play = true) { PlayEffect(roleLevelUp, play); }
    void PlayNoteWeaponUpgrade(bool play = true) { PlayEffect(weaponLevelUp, play); }
    void PlayNoteCollectWeapon(bool play = true) { PlayEffect(weaponCollect, play); }
    void PlayEnterWeaponPage(bool play = true) { PlayEffect(enterWeaponPage, play); }
    void PlayRolePage(bool play = true) { PlayEffect(rolePage, play); }
    void PlayRoleGift(bool play = true) { PlayEffect(roleGift, play); }

    void PlayTeach(int stepId, bool play = true);
    void PlayPetSelect(int petId, bool play = true);  // the item, or its place from 0
    void PlayPetSelect(PetId pet, bool play = true) { PlayPetSelect(pet.value, play); }
    void PlayPetSkill(int petSkillId, bool play = true);  // numbered after the heroes' skills, or from 0
    void PlayRoleEnter(int roleId, bool play = true);
    void PlayRoleEnter(HeroId hero, bool play = true) { PlayRoleEnter(hero.value, play); }
    void PlayRoleAttack(int roleId, bool play = true);
    void PlayRoleAttack(HeroId hero, bool play = true) { PlayRoleAttack(hero.value, play); }
    void PlayRoleUpgrade(int roleId, bool play = true);
    void PlayRoleUpgrade(HeroId hero, bool play = true) { PlayRoleUpgrade(hero.value, play); }
    void PlayWeapon(int weaponId, bool play = true);  // the item, 1100 …, or its place from 0
    void PlayWeapon(WeaponId weapon, bool play = true) { PlayWeapon(weapon.value, play); }
    void PlaySkill(int skillId, bool play = true);
    void PlayStory(int storyId, bool npc, bool play = true);  // stories count from 1
    void PlayLevelResult(bool isSuccess, bool play = true);
    void PlayNoteMusic(int noteType, bool play = true);     // 0 a weapon was found, 1 one got better, else a hero did
    void PlaySprineBossVoice(int index, bool play = true);  // 1 chest opens, 2 chest open, 3 experience rises, 4 the boss speaks
    void PlayActivityLevelVoice(EActivityVoiceType type, bool play = true);
    void PlayPackage(int i);
    void Stop();

    void created() override;
    static void describe(Description<UIMusicManager>& d);

private:
    void OnButton() { PlayButton(); }
    void PlayEffect(SoundClip clip, bool play);
    void playEntry(const std::vector<SoundClip>& list, int entry, bool play);
    void loadVoices(int heroes, int pets);
    Ref<AudioSource> audio, victory;
    std::vector<SoundClip> roleEnter, roleAttack, roleUpgrade, skills, petSelect, petSkill, weapons;
    std::vector<SoundClip> storys, results, petTeach, vecVoiceChristmasActivity, packageAudio;
    SoundClip buttonClip, enterGameClip, qteClick, tenChou, danChou, openNewLevel, petUpgraded, petUpgradedTip, petGetTip, petDowload, roleLevelUp,
        weaponLevelUp, weaponCollect, enterWeaponPage, rolePage, roleGift, voiceLuckyComeEnter, voiceGrowlineEnter, voicePrizeCupGotten,
        voiceDownloadRole, voiceBaoXiangOpenBeg, voiceBaoXiangOpenEnd, voiceExpIncreasing, voiceSprineBoss;
};
