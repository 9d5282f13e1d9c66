#pragma once
#include "game/boot/bridges/Interface_connector.h"
#include "game/facade/UICurrencyType.h"
#include "game/facade/UISkillType.h"

// What the older screens ask of the run beyond what the present ones do: its kills, and their own skills and tools.
class OlderConnector : public Interface_connector {
public:
    int KillEnemysCount() override;
    bool SkillEvent(UISkillType type, int times) override;
    bool CheckUseItem(UICurrencyType tool) override;
    void UseTool(UICurrencyType tool, float seconds) override;
};
