#include "game/older/menu/ActivityCenterTest.h"
#include "engine/scene/Description.h"
#include "game/activities/centre/ActivityUI.h"
#include "game/facade/UIconfig.h"
#include "game/older/Older.h"
#include "game/older/menu/ActivityPurse.h"

static constexpr int DEPTH = 1200;

void ActivityCenterTest::OnActivity() {
    ActivityPurse::lend();
    ActivityUI::open(DEPTH);
    Older::ui().setState(GS_GAME_ACTIVITYCENTER);
}

void ActivityCenterTest::describe(Description<ActivityCenterTest>& d) { MESSAGES(d, OnActivity); }
