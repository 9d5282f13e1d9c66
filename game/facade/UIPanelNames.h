#pragma once

// The layouts of the older screens.
struct UIPanelNames {
    static constexpr const char* FirstPanel = "FirstLoadingPanel";
    static constexpr const char* MainPanel = "MainMenuPanel";
    static constexpr const char* UpdateHeroPanel = "UpdatePropertyPanel";
    static constexpr const char* UpdateRolePanel = "RoleupdatePanel";
    static constexpr const char* ItemClickToPanel = "ItemClickToPanel";
    static constexpr const char* SkillClickToPanel = "SkillClickToPanel";
    static constexpr const char* SkillUpdateClickToPanel = "SkillUpdatePanel";
    static constexpr const char* LoadGameScenePanel = "LoadingGameResourcePanel";
    static constexpr const char* GameRunPanel = "GameRunPanel";
    static constexpr const char* GamePausePanel = "GamePausePanel";
    static constexpr const char* GameAccountPanel = "GameAccountPanel";
    static constexpr const char* GameDieOverPanel = "GameDieOverPanel";
    static constexpr const char* GameRunUpdateItemPanel = "GameRunUpdateItemPanel";
    static constexpr const char* GameRunUpdateSkillPanel = "GameRunUpdateSkillPanel";
    static constexpr const char* GameRunUpdateRolePanel = "GameRunUpdateRolePanel";
    static constexpr const char* HelpPanel = "MainHelpPanel";
    static constexpr const char* AboutPanel = "MainAboutPanel";
    static constexpr const char* GameRunShopPanel = "GameRunShopPanel";
    static constexpr const char* GameRunToolsShopPanel = "GameRunToolsShopPanel";
    static constexpr const char* TipsShowPanel = "TipsShowPanel";
    static constexpr const char* IOSVIDEOGIFTUI = "IosVideoGiftUI";
    static constexpr const char* WessaUSERPANEL = "WessaUserPanel";
};
