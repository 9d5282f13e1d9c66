#pragma once
#include "game/shop/packs/UIPackageBase.h"

enum class PackageType { None, Package_SuperCheap, Package_Big, Package_Month };
constexpr const char* namesOf(PackageType) { return "none superCheap big month"; }

// A plain pack screen without goods of its own: whoever opens it calls init() and grants the goods in the callback.
class UICommonPackage : public GameScreen<UICommonPackage, UIPackageBase> {
public:
    static constexpr const char* Name = "UICommonPackage";
    PackageType packageType = PackageType::None;
    std::string Package_Type_Key;

    static void describe(Description<UICommonPackage>& d);
};
