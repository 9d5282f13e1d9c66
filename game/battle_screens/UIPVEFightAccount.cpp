/*
 * Leads the player from the chest through the rewards to the puzzle and then to the next offer.
 * Show settles the puzzle and hands the results to a new screen, whose chest rattles until a tap.
 * The tap plays the opening, RewardSet then lays out the rewards, and closing that panel shows the
 * puzzle stored by Show.
 */
#include "game/battle_screens/UIPVEFightAccount.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Templates.h"
#include "game/battle_screens/UIPVEGiftPush.h"
#include "game/battle_screens/result/PingTuUI.h"
#include "game/core/StrayTaps.h"
#include "game/pets/eggs/EggRewardItem.h"
#include "game/sounds/PVEMusicManager.h"

static constexpr float RATTLE_EVERY = 2, AFTER_OPENING = 0.2f, SLIDE_DELAY = 0.05f;  // seconds
static constexpr float CELL_STEP = 136, CELL_RISE = 370, ARCH = 14;

// The rewards come to rest in an arch above the chest.
static Vec3 endPos(int index, int count) {
    // `side` is the distance from the middle. Three rewards give -1, 0 and 1, hence x = -136, 0,
    // 136 and y = 356, 370, 356.
    const float side = float(index) - float(count - 1) / 2;
    return {side * CELL_STEP, CELL_RISE - ARCH * side * side, 0};
}

void UIPVEFightAccount::Show(bool ret, const std::string& reward) {
    // Settling can remove the puzzle's items, so the result is kept in the screen for the later
    // panels, and the rewards are drawn from the text.
    const HeroPuzzle puzzle = HeroPuzzle::settle(itemStacksOf(reward, Name));
    close();
    UIPVEFightAccount& screen = *open();
    screen.reward = reward;
    screen.puzzle = puzzle;
    screen.m_isWin = ret;
    screen.run(screen.BoxComeOut());
}

Routine UIPVEFightAccount::BoxComeOut() {
    // The flag is set before BoxClickOpen runs, so this loop can't start the standing clip over
    // the opening one. It ends when its current wait is over.
    while (!isClickOpenBox) {
        if (Box->has(AniName_Stand))
            Box->play(AniName_Stand);
        AWAIT(seconds(RATTLE_EVERY));
    }
}

void UIPVEFightAccount::OnClickWinGetBox() {
    // The first tap finds false and leaves true, so further taps don't run the opening again.
    if (!std::exchange(isClickOpenBox, true))
        run(BoxClickOpen());
}

Routine UIPVEFightAccount::BoxClickOpen() {
    hint->setActive(false);
    if (const Ref<PVEMusicManager> music = PVEMusicManager::instance)
        music->PlayEffect(music->pveOpenGiftBox);
    // A chest without an opening clip waits just the 0.2 seconds of AFTER_OPENING.
    const float length = Box->has(AniName_Open) ? Box->restart(AniName_Open)->length() : 0;
    AWAIT(seconds(length + AFTER_OPENING));
    panel_ShowBox->setActive(true);
    StrayTaps::ignoreUntilSeen(*panel_ShowBox);  // whoever still taps for the chest to open would miss what it held
    RewardSet();
}

void UIPVEFightAccount::RewardSet() {
    const std::vector<ItemStack> entries = itemStacksOf(reward, Name);
    int index = 0;
    for (const ItemStack& entry : entries) {
        EggRewardItem& cell = *Templates::current().copy(EggRewardItem::TEMPLATE, *panel_ShowBox_Contains)->component<EggRewardItem>();
        cell.node().name = textOf("item-{}", index);
        cell.BindData(entry);
        const std::string& sprite = ItemManager::instance->GetItem(entry.itemId).spriteName;
        // The item of the first three pieces has no single picture, so a piece number is added to
        // its sprite name. A fourth piece keeps the picture that BindData gave it.
        if (HeroPuzzle::isPiece(sprite) && !HeroPuzzle::isFourthPiece(sprite))
            cell.setPicture(textOf("{}{}", sprite, Random::current().range(1, HeroPuzzle::PIECES)));
        cell.ShowAnima({}, endPos(index++, int(entries.size())), startSpeed, startAccelerate, SLIDE_DELAY);
    }
}

void UIPVEFightAccount::OnClickWinCloseBox() {
    panel_GetBox->setActive(false);
    panel_ShowBox->setActive(false);
    panel_Again->show(puzzle);
}

void UIPVEFightAccount::OnClose() {
    // The offer gets the result and the reward while the screen still holds them, before close().
    UIPVEGiftPush::Show(m_isWin, reward);
    close();
}

void UIPVEFightAccount::describe(Description<UIPVEFightAccount>& d) {
    FIELDS(d, AniName_Stand, AniName_Open, startSpeed, startAccelerate);
    CHILDREN(d, Box, panel_GetBox, panel_ShowBox, panel_ShowBox_Contains, hint, panel_Again);
    MESSAGES(d, OnClickWinGetBox, OnClickWinCloseBox, OnClickAgain);
}
