#include "game/shop/gifts/PackagePushHelper.h"
#include "engine/scene/Description.h"

static constexpr float DELAY = 0.1f;  // seconds

void PackagePushHelper::enabled() { after(DELAY, &PackagePushHelper::push); }
void PackagePushHelper::describe(Description<PackagePushHelper>& d) { FIELDS(d, m_type); }
