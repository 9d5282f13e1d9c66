/*
 * Confirming calls the channel's ExitGame; the other button has no callback and just closes.
 */
#include "game/dialogs/ExitQuestion.h"
#include "game/dialogs/NoticeUI.h"
#include "game/sdk/SDKManager.h"

void ExitQuestion::Show() {
    NoticeUI::Show([](bool) { SDKManager::channel().ExitGame(); }, {NoticePanelType::DoubleButton, "要离开游戏吗？\n进度已经保存好了。"}, "离 开",
                   "再玩一会");
}
