#pragma once
#include "game/core/FileUtil.h"

// The module kit's table loader. It shares the game's folders but has replacement rules and update callbacks of its own, so a
// module can neither redirect nor reload the game's tables.
class NimFileUtil : public FileUtil {
public:
    static inline Ref<NimFileUtil> instance;

    static std::string CheckReplaceFile(std::string_view name) { return replacementIn(instance, name); }
    template <class T>
    static bool loadConfig(std::string_view fileName, T& result, const CallBack_Void_S& onUpdateCallback = {}, bool isDefault = false) {
        return load(instance, fileName, &result, &parseInto<T>, onUpdateCallback, isDefault);
    }
    static void ReloadConfig(std::string_view fileName);

    void created() override { instance = this; }
    static void describe(Description<NimFileUtil>& d);
};
