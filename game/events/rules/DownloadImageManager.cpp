#include "game/events/rules/DownloadImageManager.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/data/Json.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "game/activities/rules/ImageCache.h"

static constexpr int SLOTS = 4;

void DownloadImageManager::ParseJsonData(const std::string& text) {
    logDetail("ParseJsonData : {}", text);
    if (text.empty())
        return logError("参数 Param 是空的！");
    Json message;
    std::string error;
    if (!Json::read(text, message, &error))
        return logInfo("报错了！{}", error);
    const Json& data = message["data"];
    if (data.kind != Json::Object)
        return data ? logInfo("data null") : void();

    StopDownloadBossActImage();
    StartDownloadBossActImage();
    strTextTitle = data["title"].text();
    strTextDescr = data["reward"].text();
    hasSpringSingleTextureInfo = !data["icon"].text().empty();
    vecRewardIconPath.push_back(data["icon"].text());
    for (const std::string_view address : Parts(data["images"].text(), ','))
        vecRewardIconPath.emplace_back(address);
    std::erase(vecRewardIconPath, "");
    run(download());
}

Routine DownloadImageManager::download() {
    for (std::size_t i = 0; i < vecRewardIconPath.size(); ++i) {
        Image picture;
        AWAIT(ImageCache::fetch(vecRewardIconPath[i], &picture));
        vecSpringBossTexture.push_back(std::move(picture));
    }
}

void DownloadImageManager::StartDownloadBossActImage() {
    hasSpringSingleTextureInfo = false;
    vecSpringBossTexture.clear();
    vecRewardIconPath.clear();
}

std::string DownloadImageManager::GetSpringBossTitle() const { return strTextTitle.empty() ? "年兽侵袭" : strTextTitle; }
std::string DownloadImageManager::GetSpringBossDescr() const { return strTextDescr.empty() ? "打败年兽之王，赢取奖励" : strTextDescr; }

const Image* DownloadImageManager::GetSpringBossSingleTexture() const {
    return hasSpringSingleTextureInfo && !vecSpringBossTexture.empty() ? &vecSpringBossTexture.front() : nullptr;
}

const Image* DownloadImageManager::GetSpringBossTexture(int slot) const {
    const int first = hasSpringSingleTextureInfo, pictures = int(vecSpringBossTexture.size()) - first;
    return pictures >= SLOTS && slot >= 0 && slot < pictures ? &vecSpringBossTexture[std::size_t(first + slot)] : nullptr;
}

void DownloadImageManager::describe(Description<DownloadImageManager>& d) { MESSAGES(d, ParseJsonData); }
