#include "game/shop/gifts/PackagePushManage.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "game/facade/DataController.h"
#include "game/heroes/PetDoubleGiftUI.h"
#include "game/heroes/RoleDoubleGiftUI.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/rules/PetManager.h"
#include "game/sdk/ServerData.h"
#include "game/shop/gifts/IosVideoGiftUI.h"
#include "game/shop/gifts/UIBigGifts.h"
#include "game/shop/packs/UIPackageMech.h"
#include "game/shop/packs/UIPackageMonth.h"
#include "game/shop/packs/UIPackagePet.h"
#include "game/shop/packs/UIPackageRole.h"

std::string PackagePushManage::GetStringParam(std::string_view key, std::string_view defaultVal) {
    return ServerData::GetStringParam(key, defaultVal);
}

void PackagePushManage::readEntries(const std::string& text) {
    wasRead = true;
    for (const std::string_view entry : Parts(text, ',')) {
        const std::vector<std::string_view> fields = Parts(entry, '_').list();
        if (fields.size() >= 4)
            s_listItem.push_back({.pushPos = intOf(fields[1], -1),
                                  .pushCountMax = intOf(fields[3]),
                                  .pushProbalility = intOf(fields[2], -1),
                                  .pushType = intOf(fields[0], -1)});
        else if (!entry.empty())
            logWarning("data wrong! ShowGiftsbox: \"{}\" should have four fields", entry);
    }
}

void PackagePushManage::Show(TypePos pos, const CallBack_Void& callback) {
    const std::string text = s_stringPush();
    if (text.empty())
        return;
    PackagePushManage& pushes = current();
    if (!pushes.wasRead)
        pushes.readEntries(text);
    pushes.s_callback = callback;
    for (PackagePushItem& push : pushes.s_listItem)
        if (push.pushPos == int(pos) && push.pushCount < push.pushCountMax && Random::current().happens(push.pushProbalility))
            push.pushCount += ShowPackage(TypePackage(push.pushType));
}

static bool showIf(bool wanted, void (*show)()) {
    if (wanted)
        show();
    return wanted;
}
static void showWarriorGift() { UIBigGifts::Show(BigGiftsType::Warrior, BigGiftsShowPostion::SelectModelUI); }
static bool lacksMech() { return UIPackageMech::s_item().Count() < 1; }

bool PackagePushManage::ShowPackage(TypePackage type) {
    switch (type) {
    case TypePackage::人物礼包: return showIf(!RoleConfig::hasOwnedAllRole(), UIPackageRole::Show);
    case TypePackage::宠物礼包: return showIf(!PetManager::hasOwnedAllPet(), UIPackagePet::Show);
    case TypePackage::勇士礼包: return showIf(true, showWarriorGift);
    case TypePackage::机甲礼包: return showIf(lacksMech(), UIPackageMech::Show);
    case TypePackage::Wessa礼包: return showIf(UIPackageMonth::s_getPackageCount() <= 0, UIPackageMonth::Show);
    case TypePackage::双礼包:
        return showIf(!RoleConfig::hasOwnedAllRole(), RoleDoubleGiftUI::Show) || showIf(!PetManager::hasOwnedAllPet(), PetDoubleGiftUI::Show);
    case TypePackage::ios视频礼包:
        if (DataController::IsIos())
            IosVideoGiftUI::Show(IosVideoType::视频礼包);
        return false;
    default: return false;
    }
}

void PackagePushManage::ShowRandomPackage() {
    std::vector<void (*)()> candidates;
    if (!RoleConfig::hasOwnedAllRole())
        candidates.push_back(UIPackageRole::Show);
    if (!PetManager::hasOwnedAllPet())
        candidates.push_back(UIPackagePet::Show);
    if (lacksMech())
        candidates.push_back(UIPackageMech::Show);
    if (!DataController::IsIos() && !UIBigGifts::s_isGetPackage())
        candidates.push_back(showWarriorGift);
    if (candidates.empty())
        candidates = {UIPackageRole::Show, UIPackagePet::Show, UIPackageMech::Show};
    Random::current().pick(candidates)();
}
