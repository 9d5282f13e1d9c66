#pragma once
#include "game/core/FileUtil.h"
#include "game/core/MD5Code.h"
#include "game/core/PlayerUtils.h"

// The module kit keeps its files and saved values where the game keeps its own, in the same forms.
using NimFileUtil = FileUtil;
using NimPathConfig = PathConfig;
using NimMD5Code = MD5Code;
using NimPlayerUtils = PlayerUtils;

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
