#pragma once
#include "game/core/MD5Code.h"
#include "game/core/PlayerUtils.h"
#include "game/modules/NimFileUtil.h"

// The module kit keeps its files and saved values where the game keeps its own, in the same forms.
using NimPathConfig = PathConfig;
using NimMD5Code = MD5Code;

struct NimPlayerUtils : SavedStore<SavedForm::BoundForModules> {
    // Hides what the kit saved before. The game's own values keep their binding.
    static void SetFlatform(const std::string& plat) {
        SavedValues::current().bindTo(SavedForm::BoundForModules, SavedValues::current().installation() + plat);
    }
};

struct NimUtils : VexTool {
    // False only for a DOCTYPE. Content that is no such record is logged and leaves `result` as it was: test the result.
    template <class T> static bool OpenSerializedInfoByContent(std::string_view content, T& result) {
        if (content.find("!DOCTYPE") != content.npos)
            return false;
        if (std::string error; !readXml(content, result, error))
            logWarning("OpenSerializedInfoByContent error - 不能被解析 : {}", error);
        return true;
    }
};
