#include "game/boot/drive/ServiceCommands.h"
#include "engine/app/Driver.h"
#include "engine/base/Text.h"
#include "engine/scene/Stage.h"
#include "game/ads/OrrinSDKAssist.h"
#include "game/core/ItemID.h"
#include "game/modules/NimModuleDownRef.h"
#include "game/sdk/RankManager.h"
#include "game/sdk/TarnellSDK.h"

void addServiceCommands(Driver& driver) {
    using Given = const Driver::Arguments&;
    driver.add("service METHOD [ARGUMENT]", "calls a method of the publisher's service", [](Given given) {
        const Json answer = given.count() > 1 ? TarnellSDK::GetSDKJavaClass().call(given.text(0), {given.rest(1)})
                                              : TarnellSDK::GetSDKJavaClass().call(given.text(0));
        return Json::object().with("answer", answer);
    });
    driver.add("ranks ROWS", "answers the open rank list anew, with that many made-up players", [](Given given) {
        Json rows = Json::list();
        for (int rank = 1, count = int(given.number(0)); rank <= count; ++rank)
            rows.add(
                Json::object().with("uid", rank).with("nickname", textOf("第{}位跑者", rank)).with("score", 100 * (count - rank)).with("rank", rank));
        const Json own = Json::object().with("score", 0).with("rank", rows.size() + 1);
        RankManager::instance->onGotRankInfo(
            Json::object().with("status", 1).with("data", Json::object().with("myrank", own).with("rank", rows)).write());
        return Driver::ok();
    });
    driver.add("bundles", "how many bundles of the menus are being downloaded", [](Given) {
        int loading = 0;
        Stage::current().root().eachBelow<NimModuleDownRef>([&](NimModuleDownRef&) { ++loading; });
        return Json::object().with("loading", loading);
    });
    driver.add("code CODE", "redeems a gift code", [](Given given) {
        TarnellSDK::getCDKeyData(given.rest(0));
        return Driver::ok();
    });
    driver.add("advert POSITION", "plays a rewarded advert", [](Given given) {
        const int position = int(given.number(0));
        const bool offered = OrrinSDKAssist::isADVideoOpen(IosVideoType(position));
        OrrinSDKAssist::AndroidPlayVideo(position, ItemID::Diamond, VIDEO_DIAMONDS, {});
        return Driver::ok(offered);
    });
}
