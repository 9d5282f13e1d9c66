#include "game/pets/PetTopInfo.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "game/pets/PetButtonsArea.h"
#include "game/pets/PetLogoInfo.h"
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetUpgradeController.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/PriceWords.h"

static constexpr const char* QUICK_WORDS = "精灵一键进化";
static constexpr int WHALE = 37, WHALE_GROWN_ABOVE = 5, FOAL = 38;  // pets with pictures of their own

static bool hasModelLogo(const Pet& pet) { return pet.m_PetId == ItemID::Pet1 || pet.m_PetId == ItemID::Pet2; }
static std::string pictureOf(const EvolveInfo* stage) { return stage ? stage->spriteName : ""; }

void PetTopInfo::RefreshLogos(const Pet& pet, int level, PetUpgradeStep step) {
    node().setActive(step != PetUpgradeStep::HAS_NORMAL_END && step != PetUpgradeStep::END);
    if (step == PetUpgradeStep::None)
        showWanted(pet);
    else if (node().active())
        showOwned(pet, level);
}

void PetTopInfo::showOwned(const Pet& pet, int level) {
    petFragments->setActive(false);
    btnFragment->setActive(false);
    btnQuick->setActive(true);
    setCaptions(textOf("当前 {}阶", pet.EvolveLevel()), textOf("预览 {}阶", pet.EvolveLevel() + 1));

    if (hasModelLogo(pet) || pet.m_PetId == FOAL || (pet.m_PetId == WHALE && level <= WHALE_GROWN_ABOVE))
        mCurLogo->showSprite(pictureOf(pet.stageAt(level)));
    else
        mCurLogo->showSkeleton(pet.id(), pet.EvolveLevel());

    if (hasModelLogo(pet))
        mNextLogo->RefreshModelsInNext(pet.id(), pet.EvolveLevel() + 1);
    else if (pet.m_PetId == FOAL)
        mNextLogo->showSprite(pictureOf(pet.stageAhead(level)));
    else
        mNextLogo->showSkeleton(pet.id(), pet.EvolveLevel() + 1);
}

void PetTopInfo::showWanted(const Pet& pet) {
    const Row<PayConfigItem> price = PayManager::getConfig(pet.unlockPayConfigId);
    const bool fragments = price && price->buyInFragmentId > 0;
    const std::string picture = pictureOf(pet.stageAt(pet.m_Level()));
    petFragments->setActive(fragments);
    btnFragment->setActive(fragments && pet.m_PetId <= LAST_PET_WITH_EGGS);
    btnQuick->setActive(!fragments);

    if (fragments) {
        mCurLogo->showNothing();
        showFragments(pet, *price);
    } else {
        hasModelLogo(pet) ? mCurLogo->showSprite(picture) : mCurLogo->showSkeleton(pet.id(), pet.EvolveLevel());
        setCaptions(pet.m_Name(), "尚未获得");
    }

    if (hasModelLogo(pet) || pet.m_PetId == WHALE || pet.m_PetId == FOAL)
        mNextLogo->showSprite(picture);
    else
        mNextLogo->showSkeleton(pet.id(), pet.EvolveLevel());
}

void PetTopInfo::showFragments(const Pet& pet, const PayConfigItem& price) {
    const Item& fragment = ItemManager::instance->GetItem(price.buyInFragmentId);
    spFragment->setPicture(fragment.spriteName);
    labFragmentNums->setText(textOf("{}/{}", fragment.Count(), price.priceInFragment));
    setCaptions(fragment.name, PetUpgradeController::comesForFragments(pet.id()) ? "可免费召唤" : "集齐可获得");
}

void PetTopInfo::setCaptions(const std::string& left, const std::string& right) {
    mCurLogo->node().child("labCaption")->component<Label>()->setText(left);
    mNextLogo->node().child("labCaption")->component<Label>()->setText(right);
}

void PetTopInfo::resetQuickText() {
    labQuickUpgrade->setText(QUICK_WORDS);
    labPayAnnotate->node().setActive(false);
}
// The same key only unlocks a pet whom the player hasn't got.
void PetTopInfo::showQuickPrice(const Pet& pet) {
    resetQuickText();
    const bool owned = PetManager::IsPetUnlock(pet.id());
    const EvolveInfo* const stage = pet.stageAhead(pet.m_Level());
    const Row<PayConfigItem> price = PayManager::getConfig(!owned ? pet.unlockPayConfigId : stage ? stage->quickEvolvePayConfigId : 0);
    if (!price)
        return;
    if (!owned && petFragments->active())
        showFragments(pet, *price);
    std::string cost = currencyWords(price);
    const bool free = cost.empty() && price->priceInMoney <= 0;
    if (cost.empty() && !free && TarnellSDK::UseValidateUI())
        cost = textOf("{:g}元", price->priceInMoney);
    else if (cost.empty())
        PetManager::mInf->TryShowPaymentNote(*labPayAnnotate, price->priceInMoney);
    if (!owned)
        labQuickUpgrade->setText(free ? "免 费" : cost + PetButtonsArea::unlockWord("召唤"));
    else if (!cost.empty())
        labQuickUpgrade->setText(textOf("{}购买\n{}", cost, QUICK_WORDS));
}

void PetTopInfo::describe(Description<PetTopInfo>& d) {
    CHILDREN(d, mCurLogo, mNextLogo, rlQuick, btnQuick, btnFragment, petFragments, labQuickUpgrade, labPayAnnotate, labFragmentNums, spFragment);
}
