#pragma once
#include "engine/base/Current.h"
#include "game/core/Callback.h"
#include <vector>

enum class TypePos { None, 主界面, 角色选择界面, 精灵选择界面, 武器选择界面, 关卡选择界面, 关卡死亡复活界面, 关卡死亡结算界面, 精英训练界面 };
constexpr const char* namesOf(TypePos) { return "none title heroes pets weapons map revival defeat training"; }
enum class TypePackage { None, 人物礼包, 宠物礼包, 勇士礼包, 机甲礼包, Wessa礼包, 双礼包, ios视频礼包 = 100 };

// One entry of the server's "ShowGiftsbox": pushType_pushPos_pushProbalility_pushCountMax.
struct PackagePushItem {
    int pushPos = -1;  // a TypePos
    int pushCountMax = 0;
    int pushProbalility = -1;  // percent
    int pushType = -1;         // a TypePackage
    int pushCount = 0;         // since the game was started
};

// Opens pack screens by chance, at the places that the server names. Most screens leave the call to a PackagePushHelper in their layout.
class PackagePushManage : public Current<PackagePushManage> {
public:
    static void Show(TypePos pos, const CallBack_Void& callback = {});  // may open several packs; the callback is kept, never called
    static bool ShowPackage(TypePackage type);                          // returns whether that counts as a push
    static void ShowRandomPackage();                                    // one that the player lacks, as long as there is one
    static std::string GetStringParam(std::string_view key, std::string_view defaultVal);
    static std::string s_stringPush() { return GetStringParam("ShowGiftsbox", ""); }

private:
    void readEntries(const std::string& text);
    std::vector<PackagePushItem> s_listItem;
    bool wasRead = false;
    CallBack_Void s_callback;
};
