#include "game/heroes/RoleGiftUI.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/GameDataManager.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/rules/PetManager.h"
#include "game/sdk/ServerData.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/MoneyOffer.h"
#include "game/sounds/UIMusicManager.h"
#include "game/ui/UIManager.h"

static constexpr int DEPTH = 1500;
static constexpr float BUTTON_X = 154, BUTTON_Y = -347;

void RoleGiftUI::Show(const std::string& fromName, const CallBack_Void& onBack) {
    RoleGiftUI& screen = *open(max(DEPTH, Depth::onTop(0)));
    screen.fromPanelName = fromName;
    screen.onBackEvt = onBack;
    UIMusicManager::instance->PlayRoleGift();
}

static void showPrice(Node& button, int priceId) {
    button.child("labPrice")->component<Label>()->setText(textOf("{:g}元", MoneyOffer::yuan(priceId)));
}

void RoleGiftUI::enabled() { prefersHeroes = Random::current().chance(0.5f); }
void RoleGiftUI::refresh() {
    const bool plainEdition = GameDataManager::getCurrentChannel() == GameChannel::纯净包;
    const bool lacksHeroes = !RoleConfig::hasOwnedAllRole(), lacksPets = !PetManager::hasOwnedAllPet();
    const bool fingers = ServerData::GetBoolParam("ShowBrasslanSomeFingers", !plainEdition);
    const bool atHeroes = lacksHeroes && (!lacksPets || prefersHeroes);
    specialPrice->setActive(plainEdition);
    showOffer(*heroPack, MoneyOffer::AllHeroes, lacksHeroes, !lacksPets, fingers && atHeroes);
    showOffer(*petPack, MoneyOffer::AllPets, lacksPets, !lacksHeroes, fingers && !atHeroes);
    mechPack->setActive(!ItemManager::instance->owns(Goods::MECH));
    showPrice(*mechPack, MoneyOffer::Mech);
}

void RoleGiftUI::showOffer(Node& button, int priceId, bool shown, bool alone, bool pointed) {
    button.setActive(shown);
    button.setLocalPosition({alone ? 0 : &button == heroPack.get() ? -BUTTON_X : BUTTON_X, BUTTON_Y, 0});
    button.child("finger")->setActive(pointed);
    showPrice(button, priceId);
}

void RoleGiftUI::Buy() {
    if (!RoleConfig::hasOwnedAllRole() && MoneyOffer::sell(MoneyOffer::AllHeroes, PayPos::大礼包界面, Goods::ownAllHeroes))
        OnClose();
}

void RoleGiftUI::BuyPets() {
    if (!PetManager::hasOwnedAllPet() && MoneyOffer::sell(MoneyOffer::AllPets, PayPos::大礼包界面, Goods::ownAllPets))
        OnClose();
}

void RoleGiftUI::BuyMech() { MoneyOffer::sell(MoneyOffer::Mech, PayPos::大礼包界面, Goods::ownMech); }

void RoleGiftUI::OnClose() {
    close();
    if (!fromPanelName.empty())
        UIManager::instance->ShowPanel(fromPanelName);
    onBackEvt();
}

void RoleGiftUI::describe(Description<RoleGiftUI>& d) {
    CHILDREN(d, specialPrice, heroPack, petPack, mechPack);
    MESSAGES(d, Buy, BuyPets, BuyMech);
}
