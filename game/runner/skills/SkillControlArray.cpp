#include "game/runner/skills/SkillControlArray.h"
#include "engine/base/Logging.h"
#include "engine/data/Files.h"
#include "engine/data/Records.h"
#include "game/runner/ObjectPool.h"

static std::string file() { return textOf("{}{}", SkillControlArray::dir, SkillControlArray::fileName); }

void SkillControlArray::Initialize() {
    if (!skillControl.empty())
        return;
    for (const bool ofPet : {false, true})
        for (const std::string& name : ofPet ? ObjectPool::self->petSkillName : ObjectPool::self->skillName) {
            SkillControl& row = skillControl.emplace_back();
            row.skillId = int(skillControl.size()) - 1;
            row.isPetSkill = ofPet;
            row.skillName = name;
        }
}

void SkillControlArray::ImportXMLData() {
    std::string text, error;
    if (!Files::current().read(file(), text))
        return;
    if (std::vector<SkillControl> rows = SkillControlData::read(text, error); !rows.empty())
        skillControl = std::move(rows);
    else
        logError("{}: {}", file(), error);
}

void SkillControlArray::ExportXMLData() const {
    std::vector<SkillControlData> rows(skillControl.size());
    for (std::size_t i = 0; i < rows.size(); ++i)
        rows[i].Serialize(skillControl[i]);
    Files::current().write(file(), writeXml(rows));
}
