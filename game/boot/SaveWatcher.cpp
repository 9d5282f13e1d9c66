#include "game/boot/SaveWatcher.h"
#include "engine/data/Preferences.h"
#include "engine/scene/Description.h"
#include "game/core/Tips.h"
#include "game/dialogs/NoticeUI.h"

static constexpr float REMINDS_EVERY = 5;  // seconds

void SaveWatcher::started() {
    if (Preferences::current().restored())
        NoticeUI::Show({}, {NoticePanelType::SingleButon, "存档已损坏，已从备份恢复。\n最近的进度可能丢失。"}, "确 定", "确 定", Depth::Service);
}

// A tip and not a dialog: the disk may fill in the middle of a run.
void SaveWatcher::interfaceStep(float dt) {
    const Preferences& save = Preferences::current();
    const bool failing = save.failing();
    untilReminder -= dt;
    if (failing != wasFailing || (failing && untilReminder <= 0)) {
        Tips::show(failing ? "进度无法保存，请腾出一些存储空间" : "进度已重新保存");
        untilReminder = REMINDS_EVERY;
    }
    wasFailing = failing;
    if (save.rescues() != rescues)
        Tips::show("存档文件夹被移动或删除，进度已重新保存");
    rescues = save.rescues();
}

void SaveWatcher::describe(Description<SaveWatcher>& d) { d.plain(); }
