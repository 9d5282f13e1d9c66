#include "game/boot/drive/SampleCommands.h"
#include "engine/app/Driver.h"
#include "game/activities/rules/ActivityButtonsManager.h"
#include "game/activities/rules/UIChannelActivityManager.h"
#include "game/boot/GameTranslate.h"
#include "game/core/ConfigUpdateManager.h"
#include "game/core/PayConfigManager.h"
#include "game/growth/rules/GrowLineDataManager.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/rules/ConfigParser.h"
#include "game/modules/NimModuleControler.h"
#include "game/pets/rules/PetRewardManager.h"
#include "game/sdk/channels/LocalizeManager.h"
#include "game/ui/UIManager.h"
#include "game/weapons/rules/WeaponEnchantManager.h"

static constexpr struct {
    const char* name;
    void (*write)();
} SAMPLES[] = {
    {"heroes", GameTranslate::initRoleLevelConfig},
    {"weapons", GameTranslate::initWeaponConfig},
    {"skills", GameTranslate::initSkillConfig},
    {"enchantments", WeaponEnchantManager::CreateEnchantConfigFile},
    {"training", GrowLineDataManager::CreateGrowLineConfigXml},
    {"eggs", PetRewardManager::CreateDefaultEggRewardPack},
    {"prices", PayConfigManager::CreateDefaultPayConfig},
    {"shop", GameTranslate::initShopConfig},
    {"props", GameTranslate::initPropConfig},
    {"exchange", GameTranslate::initExchangeConfig},
    {"notices", GameTranslate::initNoticeConfig},
    {"gifts", [] { ConfigParser().CreateSampleGiftConfig(); }},
    {"specials", ModelLevel_Gamelevel::CreateXML},
    {"activities", [] { UIChannelActivityManager::instance->CreateChannelActivityDefaultXml(); }},
    {"wheel", UIChannelActivityManager::CreateLuckyWheelConfigXml},
    {"keys", [] { ActivityButtonsManager::instance->CreateChannelButtonXml(); }},
    {"texts", LocalizeManager::CreateDefault},
    {"panels", UIManager::CreateDefaultCfg},
    {"modules", NimModuleControler::CreateDefault},
    {"updates", ConfigUpdateManager::CreateDefaultConfig},
};

void addSampleCommands(Driver& driver) {
    driver.add(
        "sample NAME",
        "writes sample tables for authors below files/XML in the data folder, where the game deletes those that don't fit its own; a wrong name "
        "lists them all",
        [](const Driver::Arguments& given) {
            std::string names;
            for (const auto& [name, write] : SAMPLES) {
                if (given.text(0) == name) {
                    write();
                    return Driver::ok();
                }
                names += std::string(" ") + name;
            }
            return Json::object().with("error", "the samples are:" + names);
        });
}
