#include "game/activities/promotion/PromotionDataVO.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "game/activities/rules/ImageCache.h"
#include "game/ads/publishing/GameShowData.h"

static constexpr int ERROR_COUNT = 3;
static constexpr int PLACEHOLDER_WIDTH = 32;  // pixels; what is no wider is a server's "not found" picture

Promotion PromotionDataVO::of(const GameShowData& game) {
    return std::make_shared<PromotionDataVO>(PromotionDataVO{.id = game.id,
                                                             .title = game.title,
                                                             .description = game.description,
                                                             .download_link = game.downloadUrl,
                                                             .icon = game.icon,
                                                             .img = game.img,
                                                             .banner = game.banner,
                                                             .clickEvent = game.clickEvt});
}
std::string PromotionDataVO::ToString() const { return textOf("link:{} id:{}", download_link, id); }

static Routine downloadOne(std::string url, Image* into, const char* kind, CallBack_Void arrived) {
    for (int attempt = 0; attempt < ERROR_COUNT; ++attempt) {
        Image picture;
        std::string error;
        AWAIT(ImageCache::download(url, &picture, &error));
        if (picture.width > PLACEHOLDER_WIDTH) {
            logDetail("获取到{}", kind);
            *into = std::move(picture);
            arrived();
            co_return;
        }
        logDetail(" error {}{}", error, kind);
    }
}

Routine PromotionDataVO::download(Promotion entry, CallBack_Void arrived) {
    AWAIT(downloadOne(entry->icon, &entry->iconTexture, "贴图：", arrived));
    AWAIT(downloadOne(entry->banner, &entry->bannerTexture, "banner", arrived));
    AWAIT(downloadOne(entry->img, &entry->imgTexture, "img", arrived));
    entry->isDone = true;
}
