/*
 * Stamps the intent with the current time, replacing whatever the caller set.
 */
#include "game/core/PayLogInfo.h"
#include "engine/scene/Stage.h"

void PayIntent::save(PayLogInfo info) {
    info.time = int(Stage::current().interfaceTime);
    current().last = std::move(info);
}
