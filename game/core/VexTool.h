#pragma once
#include "engine/base/Logging.h"
#include "engine/data/Records.h"

// Writes described records, or vectors of them, to XML files and reads them. A file is plain or wrapped, which means
// scrambled behind a small header. Paths are those of Files.
struct VexTool {
    // False if the text is damaged or has a DOCTYPE; `result` then stays as it was.
    template <class T> static bool OpenSerializedInfoByContent(std::string_view content, T& result) {
        std::string error;
        if (readXml(content, result, error))
            return true;
        logError("OpenSerializedInfoByContent error : {}", error);
        return false;
    }
    template <class T> static bool OpenSerializedInfo(const std::string& path, T& result) {
        const std::string content = DecryptFile(path);
        return !content.empty() && OpenSerializedInfoByContent(content, result);
    }
    template <class T> static bool SerializeInfo(const T& info, const std::string& path, bool encrypt) {
        return write(writeXml(info), path, encrypt);
    }
    static bool write(std::string_view text, const std::string& path, bool encrypt);
    static void EncryptFile(const std::string& path);
    static std::string DecryptFile(const std::string& path);  // reads either form; empty if the file is missing

    static std::string wrap(std::string_view text);
    static std::string unwrap(std::string_view bytes);  // reads either form; empty if it is wrapped and damaged
    static bool isWrapped(std::string_view bytes);
};
