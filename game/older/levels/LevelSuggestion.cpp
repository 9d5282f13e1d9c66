#include "game/older/levels/LevelSuggestion.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/level_map/rules/GameStringConfig.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/older/Older.h"

static constexpr float HERO_LIFT = 28;

void LevelSuggestion::created() { GameEventDispatcher::addListener(this, &LevelSuggestion::OnItemUpdateChange); }
const Receive_Data_structure& LevelSuggestion::choose(About about) {
    Datas = ModelLevel_Interface::GetCurLevelShowIndex(about);
    draw();
    return *Datas;
}
void LevelSuggestion::draw() {
    const int left = Older::TOP_LEVEL - ItemManager::instance->level(Datas->itemId);
    needUpdateLevel->node().parent()->setActive(left > 0);
    needUpdateLevel->setText(textOf("{}", left));
    AnotherBtn->setText(Datas->cur_BtnText);
    AnotherBtn->setEnabled(true);
    description->setText(Datas->Cur_describe);
    percent->setText(Datas->cur_percentDesc);
    SpriteObj->setPicture(Datas->Cur_SpriteName);
    SpriteObj->node().setLocalPosition({0, Datas->type == Hero || Datas->type == Anything ? HERO_LIFT : 0, 0});
    for (Node& model : ModelObj->children())
        model.destroy();
    if (!Datas->Cur_modelPath.empty())
        Templates::current().copy(Datas->Cur_modelPath, *ModelObj);
}
void LevelSuggestion::offerUnlock(bool unlocked) {
    const GameStringConfig& texts = *GameStringConfig::self;
    clear();
    needUpdateLevel->node().parent()->setActive(false);
    SpriteObj->setPicture("icon_lock");
    description->setText(unlocked ? "" : texts.LevelShow_OverAccount_string_UnLock);
    percent->setText("");
    AnotherBtn->setText(unlocked ? texts.LevelShow_OverAccount_btn_Lock : texts.LevelShow_OverAccount_btn_UnLock);
    AnotherBtn->setEnabled(!unlocked);
}
void LevelSuggestion::OnItemUpdateChange(ItemUpgradeEvent& event) {
    if (!Datas)
        return;
    switch (Datas->type) {
    case Anything: Datas->itemId = GameDataManager::getCurrentRoleId(); return draw();
    case FirstWeapon: return void(choose(Weapon));
    case Hero:
        if (event.itemId == Datas->itemId)
            ItemManager::instance->level(event.itemId) < Older::TOP_LEVEL ? draw() : void(choose(Anything));
        return;
    case Weapon:
        if (!ItemManager::instance->isA(event.itemId, "weapon"))
            return;
        Datas->itemId = event.itemId;
        return ModelLevel_Interface::getInterface()->isRoleWeaponMax(event.itemId) ? void(choose(Hero)) : draw();
    }
}

void LevelSuggestion::describe(Description<LevelSuggestion>& d) {
    CHILDREN(d, AnotherBtn, description, percent, needUpdateLevel, SpriteObj, ModelObj);
}
