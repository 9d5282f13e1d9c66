#include "game/sdk/LogPageManager.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "game/sdk/TarnellManager.h"
#include "game/sdk/UIInf.h"
#include <algorithm>

Ref<LogPageManager> LogPageManager::Instance;
void LogPageManager::describe(Description<LogPageManager>& d) { FIELDS(d, isShowPageIdWhenOnEnable); }

void LogPageManager::Add(int pageId) {
    pages.push_back(pageId);
    curTopPage = pageId;
    if (isShowPageIdWhenOnEnable)
        TarnellManager::ui().ShowAlertTip(textOf("面板ID：{} 显示", pageId));
}
void LogPageManager::Remove(int pageId) {
    if (const auto at = std::find(pages.begin(), pages.end(), pageId); at != pages.end())
        pages.erase(at);
    curTopPage = pages.empty() ? 0 : pages.back();
}

void LogPage::describe(Description<LogPage>& d) { FIELDS(d, pageId, CN_Name); }
void LogPage::enabled() {
    if (pageId < 1)
        logError("{} 的界面ID设置为非正数，请检查预制体脚本设置", node().name);
    else if (LogPageManager::Instance)
        LogPageManager::Instance->Add(pageId);
    else
        logInfo("你没有挂载LogPageManager对象");
}
void LogPage::disabled() {
    if (pageId > 0 && LogPageManager::Instance)
        LogPageManager::Instance->Remove(pageId);
}
