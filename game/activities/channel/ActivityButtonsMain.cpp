#include "game/activities/channel/ActivityButtonsMain.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Sprite.h"
#include "game/activities/channel/ActivityButton.h"
#include "game/activities/rules/ActivityButtonsManager.h"
#include "game/sdk/TarnellSDK.h"
#include "game/ui/animations/NimAnimation.h"
#include "game/ui/kit/RowList.h"

static constexpr float ENTRY_WIDTH = 100, LIST_MARGIN = 24;

void ActivityButtonsMain::created() {
    instance = this;
    if (TarnellSDK::instance)  // the server's switches may come after the title
        TarnellSDK::instance->OnGotPackageListData.add(this, &ActivityButtonsMain::RefreshButtons);
}

void ActivityButtonsMain::RefreshButtons() {
    std::vector<ActivityButtonConfig> rows;
    if (ActivityButtonsManager::instance)
        rows = ActivityButtonsManager::instance->rowsOfChannel();
    const bool several = rows.size() > 1;
    const std::string icon = ActivityButtonsManager::channelIcon();
    std::erase_if(rows, [](const ActivityButtonConfig& row) { return !row.NeedShow(); });
    const bool shown = !rows.empty() && (!several || !icon.empty());
    foldsOut = rows.size() > 1;
    ButtonListDiKuang->node().setActive(false);
    ButtonListObj->node().setActive(false);
    home->node().setActive(shown);
    if (!shown)
        return;
    home->init(rows.front());
    if (foldsOut) {
        home->setIcon(icon);
        ButtonListDiKuang->size.x = float(rows.size()) * ENTRY_WIDTH + LIST_MARGIN;
        ButtonListObj->show<ActivityButton>(int(rows.size()),
                                            [rows](ActivityButton& button, int index) { button.init(rows.at(std::size_t(index))); });
    } else if (!several && ActivityButtonsManager::channelWord() == "Tolvan")
        home->setIcon("tolvantelmoney");
}

void ActivityButtonsMain::OnClick() {
    if (!foldsOut)
        return home->OnClick();
    NimAnimation& fold = *ButtonListObj->node().component<NimAnimation>();
    const bool isOut = ButtonListObj->node().active();
    if (isOut && (fold.mStatus == AnimaStatus::INTRO || fold.mStatus == AnimaStatus::OUTRO))
        return;
    ButtonListDiKuang->node().setActive(!isOut);
    ButtonListObj->node().setActive(true);
    if (isOut)
        fold.startOutro();
    else
        fold.startIntro(true);
}

void ActivityButtonsMain::describe(Description<ActivityButtonsMain>& d) {
    CHILDREN(d, home, ButtonListObj, ButtonListDiKuang);
    MESSAGES(d, OnClick);
}
