#include "game/core/GameTables.h"
#include "engine/base/Logging.h"
#include "engine/data/Files.h"
#include "game/core/FileUtil.h"
#include "game/core/TableReferences.h"

std::string GameTables::nameFor(const std::string& table) const { return FileUtil::CheckReplaceFile(table); }

bool GameTables::copy(const std::string& name, int number, std::string& text, std::string& file) {
    Files& files = Files::current();
    if (number == 0)
        downloadTried = files.exists(FileUtil::downloaded(name));
    const bool fromDownload = number == 0 && downloadTried;
    if (number > int(downloadTried))
        return false;
    file = fromDownload ? FileUtil::downloaded(name) : FileUtil::packaged(name);
    std::string bytes;
    const bool found = files.read(file, bytes);
    text = VexTool::unwrap(bytes);
    if (found && !fromDownload && VexTool::isWrapped(bytes) && text.empty())
        logError("{} 解析出错 : it is shorter than its header says", name);
    else if (found && !fromDownload)
        logDetail(VexTool::isWrapped(bytes) ? "{} 文件启用加密" : "{} 文件没有加密", name);
    return found || fromDownload;  // an unreadable download counts as damaged
}
bool GameTables::replaced(const std::string& name, int number, std::string& text) {
    std::string file;
    return number == 0 && downloadTried && copy(name, 1, text, file);
}
std::string GameTables::misfit(const std::string& name, int number, std::string_view text) {
    return number == 0 && downloadTried ? TableReferences().misfit(name, text) : "";
}

void GameTables::damaged(const std::string& name, int number, const std::string& reason) {
    if (number > 0 || !downloadTried)
        return;
    logWarning("{} 更新配置文件损坏{}{}", name, reason.empty() ? "" : ": ", reason);
    Files::current().remove(FileUtil::downloaded(name));
    // Downloads that were read earlier may have relied on its new rows.
    for (const std::string& referrer : TableReferences().referrersOf(name))
        if (Files::current().exists(FileUtil::downloaded(referrer)))
            reload(referrer);
    downloadTried = true;  // Those reloads have changed it, and the packaged copy of `name` is yet to be read.
}
