/*
 * Fills and places the messages over the road. Reward, ambush and damage are Shouts, which run out
 * by themselves, whereas the chase plate and the call for help stay until they are switched off.
 * The texts are built in the one string `words`, so each is handed to its label before the next is
 * written.
 */
#include "game/run_screens/display/RunNews.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/AmbushEvent.h"
#include "game/run_screens/display/Shout.h"

void RunNews::created() { GameEventDispatcher::addListener(this, &RunNews::OnAmbush); }
// A super skill hides the display. What was announced before it is no news after it.
void RunNews::disabled() {
    rewardTip->hide();
    ambush->hide();
    for (Node& number : damages->children())
        number.setActive(false);
}
void RunNews::OnAmbush(AmbushEvent&) { ambush->show(); }
void RunNews::showRewardTips(int value, std::string_view type) {
    setText(words, "{}+{}", type, value);
    labReward->setText(words);
    rewardTip->show();
}
void RunNews::SetChasePosition(Vec2 ofCanvas, int metres) {
    // Read before the next line changes it: a plate that was already visible is moved to its new
    // place, one that has just appeared is put there directly.
    const bool follows = chase->active();
    chase->setActive(metres != -1);
    if (!chase->active())
        return;
    const Vec3 place{ofCanvas.x, ofCanvas.y, 0};
    follows ? chase->moveTo(place) : chase->setLocalPosition(place);
    setText(words, "{}米", metres);
    chaseLabel->setText(words);
}
void RunNews::showDamage(Vec2 ofCanvas, int lost) {
    // The first number is used and goes to the end, so the one used longest ago comes next. If all
    // are still showing, it is restarted with the new damage. The layout must hold at least one.
    Node& number = *damages->children().begin();
    number.moveToEnd();
    number.setLocalPosition({ofCanvas.x, ofCanvas.y, 0});
    setText(words, "{}", lost);
    number.componentBelow<Label>()->setText(words);
    number.component<Shout>()->show();
}
void RunNews::Reset() {
    rewardTip->hide();
    ambush->hide();
    SetChasePosition({}, -1);
    ShowHelpMe(false);
}

void RunNews::describe(Description<RunNews>& d) { CHILDREN(d, rewardTip, ambush, labReward, chase, chaseLabel, helpMe, damages); }
