#pragma once
#include "engine/base/Vec.h"
#include "engine/scene/Component.h"

struct BTSkillEvent;

enum class PVESkillType { 人物技能, 宠物技能 };

struct PVESkillStart {
    Vec3 at;  // below the manager
    static void describe(Description<PVESkillStart>& d);
};

// How the effect of one skill flies.
struct PVESkillModel {
    float time = 0, speed = 0;            // seconds; units a second
    std::vector<PVESkillStart> position;  // one clone for each
    static void describe(Description<PVESkillModel>& d);
};

// Shows the player's skills in a battle: clones of a skill's effect fly at the boss for a while. They are only
// for the eye; the damage is the battle manager's.
class PVESkillsManager : public Component {
public:
    static inline Ref<PVESkillsManager> instance;

    void PlayPVESkillEffect(PVESkillType type, int index, int roleSkillIndex);      // `index` is the hero's or the pet's item
    void GenerateEffect(const PVESkillModel& info, int index, int roleSkillIndex);  // by hero index
    void GenerateEffect(const PVESkillModel& info, int index);                      // by pet index
    void Generate(const Node& prefab, const PVESkillModel& info);

    void created() override;
    void frameStep(float dt) override;
    static void describe(Description<PVESkillsManager>& d);

private:
    struct PVESkillMoveInfos {
        float limetTime, speed;  // seconds left
        std::vector<Ref<Node>> obj;
    };

    void OnClickUseSkillListener(BTSkillEvent& event);
    bool generatePooled(const std::string& name, const PVESkillModel& info);

    std::vector<PVESkillModel> RoleSkill1, RoleSkill2, PetSkills;  // by hero or pet index
    Ref<Node> pet34Prefab;                                         // hidden; for a pet whose skill has no effect of its own
    std::vector<PVESkillMoveInfos> EffectList;
};
