#include "game/activities/rules/ChannelActivityConfig.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/PlayerUtils.h"

static std::string slotKey(int slot, const char* field) { return textOf("LuckyWheelConfig_{}_{}", slot, field); }
static std::string bonusKey(int pack) { return textOf("LuckyWheelConfig_ChargeIdAddTimes_{}_Times", pack); }
static std::string offerKey(int row) { return textOf("LuckyWheelChargeData_{}", row); }

void ChannelActivityConfig::describe(Description<ChannelActivityConfig>& d) { FIELDS(d, sequenceId, ActivityType, ImgUrl, isOpen, moreUrl); }

void LuckyWheelConfig::describe(Description<LuckyWheelConfig>& d) { FIELDS(d, sequenceId, isInGame, ImgUrl, name); }
int LuckyWheelConfig::ItemId() const { return PlayerUtils::GetInt(slotKey(sequenceId, "ItemId")); }
int LuckyWheelConfig::Nums() const { return PlayerUtils::GetInt(slotKey(sequenceId, "Nums")); }
void LuckyWheelConfig::setPrize(int itemId, int nums) const {
    PlayerUtils::Save(slotKey(sequenceId, "ItemId"), itemId);
    PlayerUtils::Save(slotKey(sequenceId, "Nums"), nums);
}

int ChargeIdAddTimesConfig::Times() const { return PlayerUtils::GetInt(bonusKey(chargeId)); }
void ChargeIdAddTimesConfig::setTimes(int times) const { PlayerUtils::Save(bonusKey(chargeId), times); }

std::string ChargeMissionConfig::chargeData() const { return PlayerUtils::GetString(offerKey(id)); }
void ChargeMissionConfig::setChargeData(const std::string& data) const { PlayerUtils::Save(offerKey(id), data); }
