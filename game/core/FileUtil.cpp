#include "game/core/FileUtil.h"
#include "engine/base/Logging.h"
#include "engine/data/Files.h"
#include "engine/scene/Description.h"
#include "game/core/MD5Code.h"
#include "game/core/PathConfig.h"

Ref<FileUtil> FileUtil::instance;

static std::string downloaded(std::string_view name) { return PathConfig::getFilePath(ConfigType::XML, name, true); }
static std::string packaged(std::string_view name) { return textOf("content/tables/{}.xml", name); }

// Which copy of a table is read

std::string GameTables::nameFor(const std::string& table) const { return FileUtil::CheckReplaceFile(table); }

bool GameTables::copy(const std::string& name, int number, std::string& text, std::string& file) {
    Files& files = Files::current();
    if (number == 0)
        downloadTried = files.exists(downloaded(name));
    const bool fromDownload = number == 0 && downloadTried;
    if (number > int(downloadTried))
        return false;
    file = fromDownload ? downloaded(name) : packaged(name);
    std::string bytes;
    const bool found = files.read(file, bytes);
    text = FileUtil::unwrap(bytes);
    return found || fromDownload;  // a download that can't be read is a damaged one
}
void GameTables::damaged(const std::string& name, int number) {
    if (number > 0 || !downloadTried)
        return;
    logWarning("{} 更新配置文件损坏", name);
    Files::current().remove(downloaded(name));
}

// The component of the boot scene

void FileUtil::created() { instance = this; }
void FileUtil::describe(Description<FileUtil>& d) { FIELDS(d, replaceCfgNames); }
void ReplaceCfgItem::describe(Description<ReplaceCfgItem>& d) { FIELDS(d, oriFileName, replacedFileName, enable, channels); }

std::string FileUtil::CheckReplaceFile(std::string_view name) {
    if (instance)
        for (const ReplaceCfgItem& rule : instance->replaceCfgNames)
            if (rule.enable && !rule.replacedFileName.empty() && rule.oriFileName == name) {
                logInfo("replaceFile : {} to {}", name, rule.replacedFileName);
                return rule.replacedFileName;
            }
    return std::string(name);
}
bool FileUtil::HasCfg(std::string_view name) { return Files::current().exists(downloaded(name)) || Files::current().exists(packaged(name)); }
void FileUtil::ReloadConfig(std::string_view fileName) { Tables::current().reload(fileName); }

// The wrapped form: the marker, two numbers without a meaning, the length in steps of seven bits, the scrambled text

static constexpr unsigned MARKER = 5;
static constexpr std::size_t HEAD = 12;

static void putNumber(std::string& into, unsigned number) {
    for (int byte = 0; byte < 4; ++byte)
        into += char(number >> 8 * byte);
}
std::string FileUtil::wrap(std::string_view text) {
    const std::string body = MD5Code::Encode(text);
    std::string bytes;
    putNumber(bytes, MARKER);
    std::size_t length = body.size();
    putNumber(bytes, unsigned(length % 100));
    putNumber(bytes, unsigned(16 + length % 62));
    for (; length > 127; length >>= 7)
        bytes += char(length | 128);
    return bytes + char(length) + body;
}
std::string FileUtil::unwrap(std::string_view bytes) {
    if (bytes.size() < 4 || bytes.substr(0, 4) != std::string_view("\5\0\0\0", 4))
        return std::string(bytes);
    std::size_t at = HEAD, length = 0;
    for (int shift = 0; shift < 35; shift += 7) {
        const unsigned byte = at < bytes.size() ? (unsigned char)bytes[at++] : 0;
        length |= std::size_t(byte & 127) << shift;
        if (byte < 128)
            break;
    }
    return at < bytes.size() && length <= bytes.size() - at ? MD5Code::Decode(bytes.substr(at, length)) : std::string();
}
