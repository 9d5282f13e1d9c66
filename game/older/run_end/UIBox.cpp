#include "game/older/run_end/UIBox.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "game/facade/UICurrencyType.h"
#include "game/older/Older.h"
#include "game/older/OlderMenus.h"
#include "game/older/run_end/UIGameDieOver.h"
#include <array>
#include <iterator>
#include <utility>

using enum UICurrencyType;

static constexpr UICurrencyType CURRENCIES[] = {Coin, Cyan_Blue_Rune, Red_Rune, Green_Rune, Blue_Rune, Yellow_Rune};  // by type
static constexpr const char* PICTURES[] = {"coin", "rune_cyan", "rune_red", "rune_green", "rune_blue", "rune_yellow"};
static constexpr float OPENING = 0.4f, FLIGHT = 0.5f, GIFT_GAP = 170, GIFT_SCALE = 1.2f, GIFT_GROWS = 0.2f;
static constexpr Vec3 AWAY{0, -350, 0}, TINY{0.01f, 0.01f, 0.01f};

// The gifts are granted now, with the run's coins, so that they aren't lost if the game ends while the box spins.
void UIBox::StartOpenBox() {
    drawn = grantGifts();
    phase = Phase::Dropping;
    rotateSpeedz = angle = 0;
    for (const Ref<Node>& gift : std::exchange(Open_BoxObj, {}))
        gift->setActive(false);
    holder->setLocalPosition({});
    holder->setLocalScale(1);
    holder->setActive(true);
    PlayBoxAnimation(false);
    Box->node().component<PositionTween>()->restart();
}
void UIBox::MysteryDropDownOver() { after(drop_delayTime, &UIBox::spinUp); }
void UIBox::spinUp() {
    if (phase == Phase::Dropping)
        phase = Phase::SpinningUp;
}

void UIBox::animationStep(float dt) {
    if (!Enable || (phase != Phase::SpinningUp && phase != Phase::SlowingDown))
        return;
    if (rotateSpeedz > rotateMax_Speedz)
        phase = Phase::SlowingDown;
    rotateSpeedz += (phase == Phase::SpinningUp ? rotateAz : -rotateAz) * dt;
    angle += rotateSpeedz;
    if (phase == Phase::SlowingDown && rotateSpeedz <= 0)
        OpenBox();
    Box->node().setLocalDegrees({0, angle, 0});
}
void UIBox::OpenBox() {
    phase = Phase::Opening;
    angle = 0;
    PlayBoxAnimation(true);
    after(OPENING, &UIBox::TimeToOpenBox);
}
void UIBox::PlayBoxAnimation(bool opens) { Box->setPicture(opens ? "chest_gold_open" : "chest_gold"); }

void UIBox::TimeToOpenBox() {
    if (std::exchange(phase, Phase::Idle) == Phase::Idle)
        return;
    std::size_t place = 0;
    for (Node& gift : gifts->children()) {
        if (place == drawn.size())
            break;
        const Reward reward = drawn[place];
        gift.child("Plane")->component<Sprite>()->setPicture(PICTURES[reward.type]);
        gift.child("value")->component<Label>()->setText(textOf("{}", reward.count));
        gift.setLocalPosition({(float(place++) - float(drawn.size() - 1) / 2) * GIFT_GAP, 0, 0});
        gift.setActive(true);
        Open_BoxObj.push_back(&gift);
        ScaleTween::begin(gift, {GIFT_SCALE, GIFT_SCALE, 1}, GIFT_GROWS);
    }
    RefreshOpenBox();
    PositionTween::begin(*holder, AWAY, FLIGHT);
    ScaleTween::begin(*holder, TINY, FLIGHT);
}

void UIBox::RefreshOpenBox() {
    if (UIGameDieOver::RefreshItemState())
        setMissionComplete(true);
}

std::array<UIBox::Reward, 2> UIBox::GetOpenBoxData() {
    OlderMenus::get();
    const BoxOpenRateMsg& rates = *BoxOpenRateMsg::instance;
    const int chests = Older::ui().getBaoxiangNum(), level = rates.levelFor(chests);
    if (level >= 0)
        Older::ui().setBaoxiangNum(-chests);
    const auto draw = [&](int gift) { return rates.draw(gift, max(level, 0), Random::current().range(1, 101)); };
    return {draw(Box_1), draw(Box_2)};
}
std::vector<UIBox::Reward> UIBox::grantGifts() {
    std::vector<Reward> gifts;
    for (const Reward reward : GetOpenBoxData())
        if (reward.count > 0) {
            SaveRewards(reward.type, reward.count);
            gifts.push_back(reward);
        }
    return gifts;
}
// A rune is also added to a second currency: the cyan one to itself again, the others to the scrolls.
void UIBox::SaveRewards(int type, int number) {
    if (number <= 0 || type < 0 || type >= int(std::size(CURRENCIES)))
        return;
    Older::ui().AddPlayerCurrency(CURRENCIES[type], number);
    if (type > 0)
        Older::ui().AddPlayerCurrency(UICurrencyType(int(Cyan_Blue_Rune) + type - 1), number);
}

void UIBox::describe(Description<UIBox>& d) {
    FIELDS(d, Enable, rotateAz, rotateMax_Speedz, drop_delayTime);
    CHILDREN(d, holder, gifts, Box);
    MESSAGES(d, MysteryDropDownOver);
}
