/*
 * Finds the copy of a table, picture or bundle that counts and hands over its content. For tables,
 * load() first lets the replacement rules swap the name, then prefers the copy in the persistent
 * folder to the packaged one, and remembers the caller's callback. ReloadConfig() later has Tables
 * read a name again and runs the callback kept for it. A downloaded table or picture that can't be
 * used is deleted, so the packaged one serves from then on.
 */
#include "game/core/FileUtil.h"
#include "engine/base/Fault.h"
#include "engine/data/Archive.h"
#include "engine/data/Files.h"
#include "engine/data/Table.h"
#include "engine/draw/Image.h"
#include "engine/scene/Templates.h"
#include "game/core/Log.h"

// --- Tables ---

// The item store and others read their tables before the boot scene exists, so those are read again.
void FileUtil::created() {
    // Set before the loop, because ReloadConfig() counts and looks for callbacks through it.
    instance = this;
    for (const ReplaceCfgItem& rule : replaceCfgNames)
        if (rule.enable)
            ReloadConfig(rule.oriFileName);
}
std::string FileUtil::CheckReplaceFile(std::string_view name) { return replacementIn(instance, name); }
// The first enabled rule that fits wins, and its result is not looked up again: with rules A to B
// and B to C, A gives B. Without a component the name stays as it is.
std::string FileUtil::replacementIn(const Ref<FileUtil>& files, std::string_view name) {
    if (files)
        for (const ReplaceCfgItem& rule : files->replaceCfgNames)
            if (rule.enable && !rule.replacedFileName.empty() && rule.oriFileName == name) {
                logInfo("replaceFile : {} to {}", name, rule.replacedFileName);
                return rule.replacedFileName;
            }
    return std::string(name);
}
bool FileUtil::HasCfg(std::string_view name) { return Files::current().exists(downloaded(name)) || Files::current().exists(packaged(name)); }

bool FileUtil::load(const Ref<FileUtil>& files, std::string_view fileName, void* result, Parse parse, const CallBack_Void_S& onUpdate,
                    bool isDefault) {
    const std::string name = replacementIn(files, fileName), download = downloaded(name);
    if (onUpdate)
        files->updateCallbacks[name] = onUpdate;
    const bool hasDownload = !isDefault && Files::current().exists(download);
    if (hasDownload) {
        if (parse(VexTool::DecryptFile(download), result))
            return false;
        logWarning("{} 更新配置文件损坏", name);
        Files::current().remove(download);
    }
    if (const std::string text = VexTool::DecryptFile(packaged(name)); !text.empty())
        parse(text, result);
    // A good download has already returned, so true here can only mean a damaged one.
    return hasDownload;
}

CallBack_Void_S FileUtil::callbackIn(const Ref<FileUtil>& files, std::string_view fileName) {
    return files && files->updateCallbacks.contains(fileName) ? files->updateCallbacks.find(fileName)->second : nullptr;
}
void FileUtil::ReloadConfig(std::string_view fileName) {
    // Raised before the reload, so that an attempt that throws is counted too.
    if (instance)
        ++instance->reloads;
    try {
        Tables::current().reload(fileName);
        callbackIn(instance, fileName)(std::string(fileName));
    } catch (const std::exception& error) {  // The other files of an update must still be put in place.
        Log::e(error);
        reportFault(instance.get());
    }
}

bool FileUtil::readResource(const std::string& path, std::string& content) {
    const bool found = Files::current().read(path, content);
    if (!found)
        logWarning("getPackageResource error : {} can't be read", path);
    return found;
}

// --- Pictures and bundles ---

static Image imageAt(const std::string& path) {
    const std::string bytes = Files::current().text(path);
    return bytes.empty() ? Image() : Image::fromPng(bytes.data(), bytes.size());
}
void FileUtil::getImg(std::string_view fileName, const ::Callback<const Image*, bool>& callback) {
    const std::string download = PathConfig::getFilePath(ConfigType::IMAGE, fileName, true);
    Image image = imageAt(download);
    if (image.empty()) {
        // The image is also empty if nothing was ever downloaded; then there is just nothing to
        // delete.
        Files::current().remove(download);
        image = imageAt(textOf("art/pictures/{}.png", fileName));
    }
    // The pointer leads to a local image and ends with the call, so a callback that keeps the
    // picture must copy it.
    callback(image.empty() ? nullptr : &image, false);
}

bool FileUtil::getAsset(std::string_view assetName, const std::string& fileName) {
    Archive bundle;
    std::string error;
    // Only an opened bundle is asked for the file, so this message can't overwrite the one from
    // open().
    if (bundle.open(Files::current().text(PathConfig::getFilePath(ConfigType::PREFAB, assetName, true)), error) && !bundle.has(fileName + ".xml"))
        error = textOf("{} lacks {}", assetName, fileName);
    if (!error.empty()) {
        logWarning("error is === {}", error);
        return false;
    }
    logInfo("getAsset == {}__{}", fileName, assetName);
    Templates::current().load(fileName, bundle.file(fileName + ".xml"));
    return true;
}

// --- Folders ---

bool FileUtil::MoveFile(const std::string& from, const std::string& to) { return !Files::current().exists(to) && Files::current().move(from, to); }
// The folder of a file is what precedes the last slash: "a/b/c.xml" makes "a/b".
void FileUtil::makesureFileExist(const std::string& path, bool isDir) { Files::current().makeFolder(isDir ? path : path.substr(0, path.rfind('/'))); }
void FileUtil::ClearData() {
    if (Files::current().list(PathConfig::PATH_DIR_EXTERN).empty())
        Files::current().remove(PathConfig::PATH_DIR_EXTERN);
}

void FileUtil::describe(Description<FileUtil>& d) { FIELDS(d, replaceCfgNames); }
void ReplaceCfgItem::describe(Description<ReplaceCfgItem>& d) { FIELDS(d, oriFileName, replacedFileName, enable, channels); }
