/*
 * Passes the refusal to UIManager's alert tip with a place and timing fixed for the display of a
 * run.
 */
#include "game/run_screens/display/RunTips.h"
#include "game/run_screens/GameRunUI.h"
#include "game/ui/UIManager.h"

static constexpr Vec3 FROM{0, -520, -500}, TO{0, -480, -500}, END{0, -440, -500};
static constexpr float AT_ONCE = 0.01f, TIME = 1;  // seconds

void RunTips::show(const std::string& text) { UIManager::instance->ShowAlertTip(text, AT_ONCE, TIME, FROM, TO, END, GameRunUI::Name); }
