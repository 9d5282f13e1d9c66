#include "game/older/run/UI_yijibiSha.h"
#include "engine/scene/Description.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/ScaleTween.h"
#include "game/older/Older.h"

static constexpr float FIRST_SCALE = 5, FLIGHT = 0.08f;
static constexpr Vec3 WAY{-80, 0, 0};

void UI_yijibiSha::created() {
    instance = this;
    for (Node& glyph : node().children())
        homes.push_back(glyph.localPosition());
}
void UI_yijibiSha::frameStep(float) {
    if (!Older::ui().GetYiJiBiSha())
        return;
    Older::ui().SetYiJiBiSha(false);
    endRoutines();
    reset();
    run(PlayYiJiBiSha());
}
Routine UI_yijibiSha::PlayYiJiBiSha() {
    for (Node& glyph : node().children()) {
        glyph.setLocalScale(FIRST_SCALE);
        glyph.setActive(true);
        AWAIT(seconds(YJBS_AppearTime));
        ScaleTween::begin(glyph, {1, 1, 1}, FLIGHT);
        PositionTween::begin(glyph, glyph.localPosition() + WAY, FLIGHT);
        AWAIT(seconds(YJBS_ComeOutTime));
    }
    AWAIT(seconds(YJBS_delayTime));
    reset();
}
void UI_yijibiSha::reset() {
    auto home = homes.begin();
    for (Node& glyph : node().children()) {
        glyph.setActive(false);
        glyph.setLocalPosition(*home++);
    }
}

void UI_yijibiSha::describe(Description<UI_yijibiSha>& d) { FIELDS(d, YJBS_delayTime, YJBS_ComeOutTime, YJBS_AppearTime); }
