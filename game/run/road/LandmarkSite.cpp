#include "game/run/road/LandmarkSite.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Model.h"
#include "engine/scene/Description.h"
#include "game/basics/Scale.h"
#include "game/run/road/RunTheme.h"

// Counted by its place, so that both branches of a fork show the same.
void LandmarkSite::enabled() {
    const std::string_view model = RunTheme::self ? RunTheme::self->sceneryOn(int(node().worldPosition().z / Scale::PIECE)) : std::string_view();
    scenery->setActive(model.empty());
    landmark->node().setActive(!model.empty());
    if (model.empty())
        return;
    landmark->model = model;
    if (ClipPlayer& clips = *landmark->node().component<ClipPlayer>(); clips.has("idle"))
        clips.restart("idle");
}

void LandmarkSite::describe(Description<LandmarkSite>& d) { FIELDS(d, scenery, landmark); }
