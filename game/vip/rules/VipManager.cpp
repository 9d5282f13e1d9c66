#include "game/vip/rules/VipManager.h"
#include "game/core/PayLogInfo.h"

struct VipManager::Inner {
    VIPInf nobody;
};
VipManager::VipManager() : inner(new Inner) {}
VipManager::~VipManager() { delete inner; }
void VipManager::Initialize() {}
int VipManager::getVipLevel() const { return 0; }
bool VipManager::hasNextLevel() const { return false; }
int VipManager::getVIPLevelNumber() const { return 0; }
std::string VipManager::getVIPNameByLevel(int) const { return {}; }
VIPPanelShowMessage VipManager::getVIPShowMessage(int) const { return {}; }
int VipManager::getVipRemainTime() const { return 0; }
bool VipManager::levelUp() { return true; }
void VipManager::VipLevelUpToLevel(int) {}
void VipManager::BuyVIP(const PayLogInfo&, const CallBack_Void_BII&) {}
bool VipManager::isTodayCanGetDailyReward() const { return false; }
std::vector<ItemStack> VipManager::getVipDailyReward() { return {}; }
int VipManager::getVIPFreeResurrectMaxTime() const { return 0; }
int VipManager::getLeftFreeResurrectNum() const { return 0; }
void VipManager::useFreeResurrectChance() {}
void VipManager::modifyVIPFreeRestart() {}
int VipManager::getVIPFreeLotteryTime() const { return 0; }
bool VipManager::haveFreeLottery() const { return false; }
void VipManager::useFreeLottery() {}
std::string VipManager::getBuffCoinAdd() const { return {}; }
std::string VipManager::getBuffScoreAdd() const { return {}; }
std::string VipManager::getBuffPropTimeAdd() const { return {}; }
