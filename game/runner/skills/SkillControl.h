#pragma once
#include "engine/base/Vec.h"
#include <optional>
#include <string>
#include <vector>

class SkillFireArrow;
class SkillRecyle;
template <class T> class Description;

// What moves the objects of a skill. The numbers stand in the table.
enum class SkillType {
    None,      // their own components do all
    发射火箭,  // rockets: the manager puts them on their slots and flies them ahead
    冲击波,    // a shock wave: it stays where it was let go, and its blow travels (SkillRecyle)
};

// How a shock wave goes.
struct SkillRecycleObj {
    float moveTime = 0, distance = 0;  // its blow travels so far in so many seconds
    float delay = 0;                   // seconds for which the blow goes on where it has arrived
    float duration = 0;                // seconds until all of it is gone
    Vec3 cameraOffset;                 // aside, up and back, for as long
    bool operator==(const SkillRecycleObj&) const = default;
    static void describe(Description<SkillRecycleObj>& d);
};

// Where a rocket sets out.
struct FireArrowPosData {
    Vec2 offsetToEnd;       // from the middle of the road
    float disToPlayer = 0;  // ahead of the hero
    static void describe(Description<FireArrowPosData>& d);
};

// How rockets fly. Each of a play takes the next slot; after the last one comes the first again.
struct SkillFireArrowObject {
    std::vector<FireArrowPosData> enemyLevelData, obstructLevelData;  // slots on roads with enemies; with obstacles
    float distance = 0;                                               // from the hero, at which a rocket is gone
    float speed = 0;                                                  // units a second faster than he
    Vec3 enemyLevelCamera, obstructLevelCamera;                       // aside, up and back
    Vec3 lookPointLocalPosition;                                      // what the camera follows meanwhile
    int count = 0;                                                    // not used: whoever starts the skill gives count and interval
    float interval = 0;                                               // not used either
    static void describe(Description<SkillFireArrowObject>& d);
};

// One row of the skill table. Rows are numbered from 0: two of each hero in their order, then one of each pet.
struct SkillControl {
    int skillId = 0;
    bool isPetSkill = false;
    std::string skillName;  // of its object in the pool; empty: it changes the hero himself
    SkillType skillType = SkillType::None;
    SkillRecycleObj skillRecycle;
    SkillFireArrowObject skillFireArrow;

    void SetSkillRecycle(SkillRecyle& wave) const;
    void SetSkillFireArrow(SkillFireArrow& fire) const;
};

// The table as a text, content/data/SkillControlData.xml. Runs and battles share it.
struct SkillControlData {
    int skillId = 0;
    bool isPetSkill = false;
    std::string skillName;
    SkillType skillType = SkillType::None;
    std::optional<SkillRecycleObj> skillRecycle;         // only of a row with a shock wave's settings
    std::optional<SkillFireArrowObject> skillFireArrow;  // only of a row with slots for rockets

    void Deserialize(SkillControl& control) const;
    void Serialize(const SkillControl& control);

    static std::vector<SkillControl> load();  // the model store's text; the packaged one if that is damaged, which is logged
    static std::vector<SkillControl> read(std::string_view text, std::string& error);
    static void describe(Description<SkillControlData>& d);
};
