#pragma once
#include <string>
#include <vector>
template <class T> class Description;

// "ModulesConfig" of the configuration bundle: the addresses of the module bundles.
struct GameModuleConfigItem {
    std::string configUrl;
    static void describe(Description<GameModuleConfigItem>& d);
};
struct GameModuleConfig {
    std::vector<GameModuleConfigItem> items;
    static void describe(Description<GameModuleConfig>& d);
};

// A row of "modules" in a module bundle: code that the bundle wants to run. The game never runs it.
struct ModuleInitConfig {
    std::string fileName = "1", moduleInitType = "1", moduleInitMethod = "1";
    static void describe(Description<ModuleInitConfig>& d);
};

// A row of "buttons" in a module bundle: what to change about one button. Only 1 switches a flag on.
struct GameUIPageButtonConfig {
    std::string buttonPath;                          // from the root of the interface: SCREEN/…/BUTTON
    std::string newFuncMonoName, newFuncMethodName;  // an offered handler class, and the method that a click calls
    std::string buttonImagePath;                     // of the sprite, from the button; empty: the button's own
    std::string buttonImgAtlas, buttonImagePic;      // its new picture
    int isHideBtn = 0, isHideBtnForce = 0, isShowBtn = 0;
    std::string param;  // the argument of that method, unless empty
    static void describe(Description<GameUIPageButtonConfig>& d);
};
