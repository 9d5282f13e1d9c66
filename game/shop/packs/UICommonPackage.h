#pragma once
#include "game/shop/packs/UIPackageBase.h"

class RowList;

enum class PackageType { None, Package_SuperCheap, Package_Big, Package_Month };
constexpr const char* namesOf(PackageType) { return "none superCheap big month"; }

// A plain pack screen. It sells the contents that its layout lists, at the price of its `packageType`.
// A caller that has other goods calls init() after opening it and grants them in the callback.
class UICommonPackage : public GameScreen<UICommonPackage, UIPackageBase> {
public:
    static constexpr const char* Name = "UICommonPackage";
    PackageType packageType = PackageType::None;
    std::string Package_Type_Key;

    void enabled() override;
    static void describe(Description<UICommonPackage>& d);

private:
    void onAnswer(bool sold);

    std::string Items;  // "2_5000,1_30": item and count
    Ref<RowList> contents;
};
