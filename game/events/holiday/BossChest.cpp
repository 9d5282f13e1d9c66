#include "game/events/holiday/BossChest.h"
#include "engine/base/Ease.h"
#include "engine/scene/Description.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Skeleton2D.h"
#include "game/events/rules/QuenthVO.h"
#include "game/ui/kit/ItemSlot.h"

static constexpr Vec3 IN_CHEST{0, 110, 0};
static constexpr float FLIGHT = 0.4f, ONE_AFTER_ANOTHER = 0.1f;  // seconds

void BossChest::fill(const std::vector<QuenthRwdVO>& group) {
    count = 0;
    for (Node& slot : rewards->children()) {
        const bool used = count < int(group.size());
        slot.setActive(used);
        if (used) {
            const QuenthRwdVO& reward = group[std::size_t(count++)];
            slot.component<ItemSlot>()->show(reward.ID, reward.Num);
        }
    }
}

float BossChest::play(const char* animation) {
    BoxLight->setActive(false);
    box->play(animation, false);
    box->reset();
    return box->duration(animation);
}

void BossChest::showShut() {
    play("daiji");
    box->loop = true;
    moveRewards(false, 0);
}
void BossChest::showOpen() {
    box->play("dakai_daiji", true);
    BoxLight->setActive(true);
    moveRewards(true, 0);
}
float BossChest::open() { return play("dakai"); }
float BossChest::shut() { return play("guanshang"); }

float BossChest::rewardsOut() {
    box->play("dakai_daiji", true);
    BoxLight->setActive(true);
    return moveRewards(true, FLIGHT);
}
float BossChest::rewardsIn() { return moveRewards(false, FLIGHT); }

float BossChest::moveRewards(bool out, float seconds) {
    const Ease ease = out ? Ease::OutBack : Ease::InBack;
    float across = -float(count - 1) / 2, delay = 0;
    for (Node& slot : rewards->children()) {
        const Vec3 place = out ? Vec3{across++ * row.x, row.y, 0} : IN_CHEST;
        const Vec3 size = out ? Vec3{1, 1, 1} : Vec3{};
        if (seconds == 0) {
            slot.setLocalPosition(place);
            slot.setLocalScale(size);
        }
        PositionTween::begin(slot, place, seconds, ease, delay);
        ScaleTween::begin(slot, size, seconds, ease, delay);
        if (seconds > 0 && slot.active())
            delay += ONE_AFTER_ANOTHER;
    }
    return seconds + delay;
}

void BossChest::describe(Description<BossChest>& d) {
    FIELDS(d, row);
    CHILDREN(d, box, BoxLight, rewards);
}
