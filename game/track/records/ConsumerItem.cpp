#include "game/track/records/ConsumerItem.h"
#include "game/core/PlayerUtils.h"

static std::string keyOf(const std::string& id) { return id + "_amount"; }

void ConsumerItem::SetAmount(int amount) const { ScrambledPreferences::Save(keyOf(id), amount); }
int ConsumerItem::GetAmountById(const std::string& id) { return ScrambledPreferences::GetInt(keyOf(id)); }
void ConsumerItem::AddAmountById(const std::string& id, int amount) { ScrambledPreferences::Save(keyOf(id), GetAmountById(id) + amount); }
