#pragma once
#include "game/runner/skills/SkillControl.h"

// The skill table for whoever authors one. Its file lies in the data folder; the game itself never reads it.
struct SkillControlArray {
    static constexpr const char *dir = "files/authoring/", *fileName = "SkillControlData.xml";
    std::vector<SkillControl> skillControl;

    void Initialize();     // an empty table gets a plain row for each skill name of the run's pool
    void ImportXMLData();  // a missing or damaged file changes nothing
    void ExportXMLData() const;
};
