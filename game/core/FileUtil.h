#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"
#include "game/core/PathConfig.h"
#include "game/core/VexTool.h"
#include <map>
struct Image;

// A table that replaces another one in this edition.
struct ReplaceCfgItem {
    std::string oriFileName, replacedFileName;
    bool enable = true;
    std::vector<std::string> channels;  // not used
    static void describe(Description<ReplaceCfgItem>& d);
};

// The files of tables, pictures and bundles in the persistent folder. To read a table, use Table<T>. The component is the
// first one of the boot scene and holds the rules by which tables are replaced.
class FileUtil : public Component {
public:
    static inline Ref<FileUtil> instance;
    std::vector<ReplaceCfgItem> replaceCfgNames;

    static std::string downloaded(std::string_view name) { return PathConfig::getFilePath(ConfigType::XML, name, true); }
    static std::string packaged(std::string_view name) { return textOf("content/tables/{}.xml", name); }
    static bool HasCfg(std::string_view name);  // downloaded or packaged
    static std::string CheckReplaceFile(std::string_view name);
    // Reads a table into a described record or a vector of them, for a caller that keeps the rows itself. The downloaded copy
    // wins unless `isDefault`. Returns true if that copy was damaged and has been deleted. Without any copy `result` stays.
    template <class T>
    static bool loadConfig(std::string_view fileName, T& result, const CallBack_Void_S& onUpdateCallback = {}, bool isDefault = false) {
        return load(instance, fileName, &result, &parseInto<T>, onUpdateCallback, isDefault);
    }
    static void ReloadConfig(std::string_view fileName);  // after a new copy was installed: whoever has read the table reads it again
    int reloads = 0;                                      // how often that has happened, for screens that show rows

    // Writes the copy that wins over the packaged table. T is a described record or a vector of them.
    template <class T> static bool writeConfigToFile(std::string_view fileName, const T& info, bool encrypt) {
        logInfo("Write config to File : {}", downloaded(fileName));
        return VexTool::SerializeInfo(info, downloaded(fileName), encrypt);
    }
    template <class T> static bool writeConfigToTmpFile(std::string_view fileName, const T& info, bool encrypt) {
        const std::string path = PathConfig::getTmpFilePath(ConfigType::XML, fileName);
        logInfo("Write config to temp File : {}", path);
        return VexTool::SerializeInfo(info, path, encrypt);
    }
    static bool writeToFile(std::string_view data, const std::string& filePath) { return VexTool::write(data, filePath, true); }

    // These read plain XML. On failure they return false and leave `result` as it was.
    template <class T> static bool parseToConfig(std::string_view content, T& result) {
        return VexTool::OpenSerializedInfoByContent(content, result);
    }
    template <class T> static bool getResourceAtPath(const std::string& path, T& result) {
        std::string content;
        return readResource(path, content) && parseToConfig(content, result);
    }
    template <class T> static bool getPackageResource(std::string_view fileName, T& result) { return getResourceAtPath(packaged(fileName), result); }

    // The downloaded picture, else the packaged one, else null. A damaged download is deleted. The flag is always false.
    static void getImg(std::string_view fileName, const ::Callback<const Image*, bool>& callback);
    // Makes the template `fileName` of a downloaded bundle known to Templates, under that name.
    static bool getAsset(std::string_view assetName, const std::string& fileName);

    static bool MoveFile(const std::string& from, const std::string& to);  // refused if the target exists
    static void makesureFileExist(const std::string& path, bool isDir);    // makes the folder, or that of the file
    static std::string GetRootDir() { return PathConfig::getDirPath(ConfigType::XML); }
    static void ClearData();  // removes the persistent folder if it is empty

    void created() override;
    static void describe(Description<FileUtil>& d);

protected:
    // These work with the rules and callbacks of `files`, which may be null.
    using Parse = bool (*)(std::string_view content, void* result);
    template <class T> static bool parseInto(std::string_view content, void* result) { return parseToConfig(content, *static_cast<T*>(result)); }
    static bool load(const Ref<FileUtil>& files, std::string_view fileName, void* result, Parse parse, const CallBack_Void_S& onUpdate,
                     bool isDefault);
    static std::string replacementIn(const Ref<FileUtil>& files, std::string_view name);
    static CallBack_Void_S callbackIn(const Ref<FileUtil>& files, std::string_view fileName);

private:
    static bool readResource(const std::string& path, std::string& content);

    std::map<std::string, CallBack_Void_S, std::less<>> updateCallbacks;  // by the name after replacement
};
