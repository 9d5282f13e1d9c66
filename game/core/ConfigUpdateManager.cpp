/*
 * Brings newer tables, pictures and bundles from a server into a running game. The saved list is
 * loaded, a newer one is fetched if needed, and each entry is compared with what is there; what is
 * out of date is downloaded to a waiting place, then moved into use and reloaded, together with
 * its group if it has one. An entry's version is the one wanted, downloadVer the one fetched and
 * localVer the one in use, and the list is saved whenever the latter two advance. Routines know
 * their entry by its index, so the order of the list must not change under them.
 */
#include "game/core/ConfigUpdateManager.h"
#include "engine/base/Background.h"
#include "engine/base/Logging.h"
#include "engine/base/Settings.h"
#include "engine/data/Downloads.h"
#include "engine/data/Files.h"
#include "engine/data/Records.h"
#include "engine/draw/Image.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Stage.h"
#include "game/core/FileUtil.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/Log.h"
#include "game/core/MD5Code.h"
#include "game/core/PlayerUtils.h"
#include <algorithm>

static constexpr const char* KEY_VERSION = "_key_v_";

Ref<ConfigUpdateManager> ConfigUpdateManager::instance;
void ConfigUpdateManager::describe(Description<ConfigUpdateManager>& d) { MESSAGES(d, Initialize); }

// Counts a routine as running until its end, even if it is stopped early.
struct Counted {
    // Held by reference, so the counter must outlive the routine.
    int& count;
    explicit Counted(int& count) : count(count) { ++count; }
    ~Counted() { --count; }
};

static std::string placeOf(const UpdateItem& item) { return PathConfig::getFilePath(item.type, item.fileName, true); }
// A download stays here until it may replace the file in use, which for a grouped file means until
// its whole group has arrived.
static std::string waitingPlaceOf(const UpdateItem& item) { return PathConfig::getTmpFilePath(item.type, item.fileName); }
static bool inPlace(const UpdateItem& item) { return Files::current().exists(placeOf(item)); }
static void removeDownloads(const UpdateItem& item) {
    Files::current().remove(placeOf(item));
    Files::current().remove(waitingPlaceOf(item));
}
// Types other than bundles and pictures get the allowance for text.
static const Budget::Download& budgetOf(ConfigType type) {
    return type == ConfigType::PREFAB ? Budget::BUNDLE : type == ConfigType::IMAGE ? Budget::PICTURE : Budget::TEXT;
}
static void step(int number) { logDetail("step {}__{}", number, Stage::current().interfaceTime); }

void ConfigUpdateManager::Initialize() {
    const std::string& server = Settings::current().text("config_server");
    if (server.empty())
        return;
    // Routines of an earlier call hold indices into the list that Execute() is about to replace,
    // so they have to end first.
    endRoutines();
    logInfo("ConfigUpdateManager Initialize");
    // The server's address must end with a slash, since the number follows directly. With app 12
    // and version 3 the list is fetched from the server's address followed by
    // 12/updateConfig3.xml.
    root = textOf("{}{}/", server, GameDataManager::getVali(G_DataType::GAME_APP_ID));
    newVer = GameDataManager::getVali(G_DataType::CONFIG_VERSION);
    defaultFileName = textOf("updateConfig{}", newVer);
    Execute();
}

// Both key and value are stored encoded. The key must be formed just as in compare(), the prefix
// and then the tag, or the saved version isn't found.
int ConfigUpdateManager::getCurVersion(const std::string& tag) {
    return intOf(MD5Code::Decode(PlayerUtils::GetString(MD5Code::Encode(KEY_VERSION + tag))));
}
void ConfigUpdateManager::ClearUpdate() {
    for (const std::string& entry : Files::current().list(PathConfig::PATH_DIR_EXTERN))
        Files::current().remove(textOf("{}/{}", PathConfig::PATH_DIR_EXTERN, entry));
}
// Writes an example of the list's form: two entries with default fields and two groups, the second
// of which ties ids 1 and 2 together.
void ConfigUpdateManager::CreateDefaultConfig() {
    const UpdateInfo sample{.version = 1, .items = std::vector<UpdateItem>(2), .groups = {{1, {1}}, {2, {1, 2}}}};
    FileUtil::writeConfigToFile("updateConfigV", sample, false);
}

void ConfigUpdateManager::Execute() {
    // Both start empty, so that no entries of an earlier call mix with those loaded now.
    mLastUpdateInfo = packaged = {};
    const bool damaged = FileUtil::loadConfig(defaultFileName, mLastUpdateInfo);
    mLastUpdateInfo.dropUnsafe();
    logDetail("{} new config load result: _isNewVerResDirty_{}", defaultFileName, damaged ? "True" : "False");
    step(1);
    // The list that came with the game. compare() needs it to tell whether the packaged copy will
    // do.
    FileUtil::loadConfig(defaultFileName, packaged, {}, true);
    logDetail("on new old load result: {}", packaged.version);
    step(2);
    // Has to come before loadNewConfig(), whose comparison goes by the version marks that this may
    // reset.
    checkFiles();
    step(3);
    run(loadNewConfig());
    step(4);
}

Routine ConfigUpdateManager::loadNewConfig() {
    const Counted counted(underWay);
    step(5);
    // The server is asked only if the saved list is empty or has another version than the one
    // wanted. With 3 saved and 3 wanted, the comparison follows at once.
    if (mLastUpdateInfo.items.empty() || mLastUpdateInfo.version != newVer) {
        const std::string address = root + defaultFileName + ".xml";
        const Download list = Downloads::current().get(address);
        AWAIT(until([&] { return list.done(); }));
        step(7);
        // The text is read only if the download itself succeeded. Either error ends the routine
        // before the comparison, so no version is noted as done.
        if (const std::string error = list.error().empty() ? takeList(list.bytes()) : list.error(); !error.empty()) {
            logError("check update list error == {}__{}", error, address);
            co_return;
        }
    }
    if (!mLastUpdateInfo.items.empty()) {
        step(8);
        compare();
        step(9);
    }
    step(6);
}

// Returns what is wrong with the list, or an empty string once it is taken. Reading and counting
// come before any change to the list held, so a broken or overlong one leaves that as it was.
std::string ConfigUpdateManager::takeList(std::string_view text) {
    UpdateInfo fresh;
    step(10);
    if (std::string error; !readXml(text, fresh, error))
        return error;
    step(11);
    if (fresh.items.size() > Budget::UPDATE_FILES)
        return textOf("it lists more than {} files", Budget::UPDATE_FILES);
    fresh.dropUnsafe();
    if (mLastUpdateInfo.items.empty())
        mLastUpdateInfo.version = fresh.version;
    if (!fresh.items.empty())
        mLastUpdateInfo.merge(fresh);
    return {};
}

// A file that the list calls installed but that is missing is downloaded again.
void ConfigUpdateManager::checkFiles() {
    if (mLastUpdateInfo.version < newVer)
        return;
    for (UpdateItem& item : mLastUpdateInfo.items)
        if (item.version != item.localVer || !inPlace(item))
            item.localVer = item.downloadVer = 0;
}

void ConfigUpdateManager::compare() {
    for (int item = 0; item < int(mLastUpdateInfo.items.size()); ++item)
        compare(item);
    // Noted once each entry has been compared. Downloads may still be under way then, so this
    // version doesn't tell that their files are in use.
    PlayerUtils::Save(MD5Code::Encode(std::string(KEY_VERSION) + KEY_CONFIG_VERSION), MD5Code::Encode(std::to_string(newVer)));
}
void ConfigUpdateManager::compare(int number) {
    UpdateItem& item = mLastUpdateInfo.items.at(std::size_t(number));
    logDetail("{}__{}__{}", item.version, item.localVer, item.fileName);
    const UpdateItem* own = nullptr;  // the packaged copy
    for (const UpdateItem& other : packaged.items)
        if (other.fileName == item.fileName)
            own = &other;
    // If the packaged copy already has the wanted version, downloaded ones are superfluous:
    // packaged 4 and wanted 4 removes them, wanted 5 goes on. For a file that isn't in the
    // package, a negative localVer has the same effect.
    if (own ? own->version == item.version : item.localVer < 0)
        return removeDownloads(item);
    if (item.version == item.localVer) {
        if ((item.type == ConfigType::XML || item.type == ConfigType::IMAGE) && inPlace(item))
            return;
        logInfo("file not exist and download it");
        // moveIntoPlace() turns down an entry whose localVer equals its version, so without this
        // the new download would never be put into use.
        item.localVer = 0;
    } else if (item.version == item.downloadVer) {
        // The file was fetched earlier and only waits to be moved, so nothing is downloaded.
        CheckUpdateResult(number);
        return logInfo("config has already download but not copy : {} __{}__{}", item.fileName, item.version, item.localVer);
    } else
        logInfo("update config : {} __{}__{}", item.fileName, item.version, item.localVer);
    run(updateConfig(number));
}

Routine ConfigUpdateManager::updateConfig(int number) {
    const Counted counted(underWay);
    // A copy, because the routine pauses several times below and a reference into the list might
    // not outlast that.
    const UpdateItem asked = mLastUpdateInfo.items.at(std::size_t(number));
    logInfo("更新配置=={}", asked.fileName);
    const Download file = Downloads::current().get(DownloadRequest{.address = asked.url, .budget = budgetOf(asked.type), .oneOfMany = true});
    AWAIT(until([&] { return file.done(); }));
    if (!file.error().empty() || file.bytes().empty()) {
        logWarning("download error {}___{}", file.error(), asked.fileName);
        co_return;
    }
    if (asked.type == ConfigType::IMAGE) {
        bool good = false;
        {
            // Decoding a large picture would hold up the frame, so it runs in the background while
            // the routine waits. The result is read only after the work is done.
            Background work([&] { good = !Image::fromPng(file.bytes().data(), file.bytes().size()).empty(); });
            AWAIT(until([&] { return work.done(); }));
        }
        if (!good) {
            logError("download img erro : {} is no picture", asked.fileName);
            co_return;
        }
    }
    // The old files go only after the new bytes have passed the checks, so a failed download or a
    // broken picture leaves them alone.
    removeDownloads(asked);
    if (!store(asked, file.bytes()))
        co_return;
    UpdateItem& item = mLastUpdateInfo.items.at(std::size_t(number));
    // Set only after the file was stored, since complete() and moveIntoPlace() take it as proof
    // that the file is waiting.
    item.downloadVer = item.version;
    saveList();
    CheckUpdateResult(number);
}
// Writes to the waiting place only; moveIntoPlace() does the rest. False means that the file could
// not be written, and the entry then keeps its old marks.
bool ConfigUpdateManager::store(const UpdateItem& item, const std::string& bytes) {
    switch (item.type) {
    case ConfigType::XML: return FileUtil::writeToFile(bytes, waitingPlaceOf(item));
    case ConfigType::PREFAB:
    case ConfigType::IMAGE:
        if (Files::current().write(waitingPlaceOf(item), bytes))
            return true;
        logError("download assetbounds erro : {} can't be written", item.fileName);
        return false;
    default: return true;  // for other types only the version is kept
    }
}

// Called whenever an entry's file is waiting. An entry outside all groups is moved and reloaded at
// once, one in a group only when the last member has arrived: with ids 1 and 2 grouped, the end of
// 1 changes nothing yet, and the end of 2 moves both.
void ConfigUpdateManager::CheckUpdateResult(int number) {
    const int id = mLastUpdateInfo.items.at(std::size_t(number)).id;
    bool grouped = false;
    for (const UpdeteGroup& group : mLastUpdateInfo.groups) {
        for (const int member : group.groupIds)
            grouped = grouped || member == id;
        // Looks at all groups, not only those of this entry. One that is in use already does no
        // harm, as moveIntoPlace() refuses its members and nothing is reloaded.
        if (complete(group))
            TryReloadConfig(group.groupIds);
    }
    if (!grouped)
        if (UpdateItem& item = mLastUpdateInfo.items.at(std::size_t(number)); moveIntoPlace(item))
            FileUtil::ReloadConfig(item.fileName);
}
// Gives the first entry with this id, or null. The pointer leads into the list and holds only
// while that isn't rebuilt.
UpdateItem* ConfigUpdateManager::itemOf(int id) {
    for (UpdateItem& item : mLastUpdateInfo.items)
        if (item.id == id)
            return &item;
    return nullptr;
}
bool ConfigUpdateManager::complete(const UpdeteGroup& group) {
    for (const int member : group.groupIds) {
        const UpdateItem* item = itemOf(member);
        // An id that the list doesn't know keeps its group incomplete, so such a group is never
        // moved.
        if (!item || item->downloadVer != item->version) {
            logInfo("有关联文件没有下载完成 -- {}", item ? item->fileName : std::to_string(member));
            return false;
        }
        logDetail("该文件已经更新 -- {}", item->fileName);
    }
    return true;
}

// All files are moved before any is read, because a table may refer to new rows of another in its group. The items are read first:
// other tables lose the rows that name an item which the game doesn't know yet.
void ConfigUpdateManager::TryReloadConfig(const std::vector<int>& group) {
    std::vector<std::string> moved;
    // complete() has found each member before, so itemOf() can't give null here.
    for (const int member : group)
        if (UpdateItem& item = *itemOf(member); moveIntoPlace(item))
            moved.push_back(item.fileName);
    const std::string items = FileUtil::CheckReplaceFile("items");
    // Stable, so the other tables keep the order of the group: a, items, b becomes items, a, b.
    std::ranges::stable_partition(moved, [&](const std::string& fileName) { return fileName == items; });
    for (const std::string& fileName : moved)
        FileUtil::ReloadConfig(fileName);
}

// The version counts as in place only once its file is.
bool ConfigUpdateManager::moveIntoPlace(UpdateItem& item) {
    // With version 5 and downloadVer 5, a localVer of 4 lets the file be moved. A localVer of 5
    // means it is in use already, and a downloadVer of 4 that the new file hasn't arrived.
    if (item.version == item.localVer || item.version != item.downloadVer)
        return false;
    // store() writes no file for this type, so there is nothing to move and only the version
    // advances.
    const bool hasFile = item.type != ConfigType::TEXT;
    if (hasFile && !Files::current().move(waitingPlaceOf(item), placeOf(item))) {
        Log::e(item.fileName + "  ReloadFile Error : ");
        return false;
    }
    item.localVer = item.version;
    saveList();
    logInfo("文件更新完成--{}", item.fileName);
    return true;
}
// Saved under the name that Execute() loads, so the marks are there again at the next start.
void ConfigUpdateManager::saveList() { FileUtil::writeConfigToFile(defaultFileName, mLastUpdateInfo, true); }
