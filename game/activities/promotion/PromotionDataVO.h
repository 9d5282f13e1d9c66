#pragma once
#include "engine/draw/Image.h"
#include "engine/scene/Routine.h"
#include "game/core/Callback.h"
#include <memory>

struct GameShowData;

enum class PromotionPos { NONE, PK选人界面, 选人界面, 关卡界面 };
constexpr const char* namesOf(PromotionPos) { return "none battle heroes map"; }
enum class PromotionType { ICON, BANNER };
constexpr const char* namesOf(PromotionType) { return "icon banner"; }

// A promoted game with its pictures. Buttons, the manager and the detail screen share it.
struct PromotionDataVO {
    int id = 0;
    std::string title, description, download_link;
    std::string icon, img, banner;                 // addresses
    Image iconTexture, imgTexture, bannerTexture;  // empty until they have come
    bool isDone = false;                           // all three downloads have ended, well or not
    Callback<int> clickEvent;

    static std::shared_ptr<PromotionDataVO> of(const GameShowData& game);
    std::string ToString() const;
    // Fetches the icon, the banner and the large picture, each in at most three attempts, and calls back after each that came.
    static Routine download(std::shared_ptr<PromotionDataVO> entry, CallBack_Void arrived);
};
using Promotion = std::shared_ptr<PromotionDataVO>;
