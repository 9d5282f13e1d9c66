/*
 * Builds the surroundings of a run from a place's template, or from its light variant for the
 * current level, and hands the sky, haze, music and start models to those that use them. show()
 * switches at once; changeTo() keeps the air from before and after show(), and lateStep() then
 * mixes the two over CHANGE_TIME. lateStep() also keeps the weather ahead of the hero, while
 * sceneryOn() picks the level's models by piece number.
 */
#include "game/run/road/RunTheme.h"
#include "engine/base/Text.h"
#include "engine/draw/Haze.h"
#include "engine/draw/Light.h"
#include "engine/draw/Model.h"
#include "engine/draw/Models.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "engine/sound/AudioSource.h"
#include "game/core/RunChoice.h"
#include "game/run/LevelManager.h"
#include "game/run/road/RoadManager.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"

static constexpr double WEATHER_HEIGHT = 30, WEATHER_AHEAD = 150;
static constexpr float CHANGE_TIME = 1;  // seconds

Ref<RunTheme> RunTheme::self;

void RunTheme::prepare(int scene) {
    for (const std::string& model : Templates::current().modelsOf(textOf("world/themes/{}", placeOf(scene))))
        Models::current().preload(model);
}

std::string_view RunTheme::nameOf(int scene) const { return at(names, scene); }

const LevelLook* RunTheme::look() const {
    // levelId is one less than the number in the list: levelId 4 finds the look of level 5.
    for (const LevelLook& each : RunChoice::current().kind == RunChoice::EditionLevel ? partnerLooks : looks)
        if (each.level == LevelManager::self->levelId + 1)
            return &each;
    return nullptr;
}

std::string_view RunTheme::sceneryOn(int piece) const {
    const LevelLook* const level = look();
    if (!level)
        return {};
    // With every = 4 and three sides, pieces 0 and 4 are landmarks, and pieces 1, 2, 3 take sides
    // 0, 1, 2. Piece 5 has two landmarks up to it, so 5 - 2 = 3 wraps to side 0. The lower bound
    // of 1 avoids a division by zero.
    const int every = max(level->every, 1), landmarks = piece / every + 1;  // up to here
    if (piece % every == 0)
        return level->landmark;
    return level->sides.empty() ? std::string_view() : level->sides[std::size_t(max(piece - landmarks, 0)) % level->sides.size()];
}

void RunTheme::show(int scene) {
    const std::string& place = placeOf(scene);
    const LevelLook* const level = look();
    if (level && Models::present())
        Models::current().preload(level->landmark);
    std::string theme = textOf("world/themes/{}", place);
    if (level && Templates::current().has(theme + "_" + level->light))
        theme += "_" + level->light;
    // An unchanged template is not rebuilt, but the music below is chosen anew, as it also depends
    // on the level's mode.
    if (theme != now)
        build(theme, place);
    Player::self->backgroundSound = shown->child(LevelManager::self->IsEnemyRoadTouchMode() ? "fight" : "music")->component<AudioSource>();
}
void RunTheme::build(const std::string& theme, const std::string& place) {
    now = theme;
    if (shown)
        shown->destroy();
    shown = Templates::current().copy(theme, node());
    RoadManager::self->skybox = shown->child("sky");
    weather = shown->child("weather");
    smoothfollow::self->takeColours(*shown->componentBelow<Haze>());
    startRoad->model = textOf("road/{}/road_a", place);
    palace->model = textOf("road/{}/start", place);
    changed = 1;
}

// --- Its light ---

RunTheme::Air RunTheme::air() const {
    const Light& light = *shown->componentBelow<Light>();
    return {shown->componentBelow<Haze>()->colour, light.sun, light.above, light.below, light.towards};
}
void RunTheme::changeTo(int scene) {
    const std::string last = now;
    // Must be read before show(), because build() replaces the node whose light and haze air()
    // reads.
    const Air seen = air();
    show(scene);
    if (now == last)
        return;
    before = seen;
    own = air();
    changed = 0;
}
// Its sky comes out of the last place's haze.
void RunTheme::mixAir() const {
    Light& light = *shown->componentBelow<Light>();
    light.sun = mix(before.sun, own.sun, changed);
    light.above = mix(before.above, own.above, changed);
    light.below = mix(before.below, own.below, changed);
    light.towards = mix(before.towards, own.towards, changed);
    shown->componentBelow<Haze>()->colour = mix(before.haze, own.haze, changed);
    // The old haze covers the sky by the share still to go: at changed = 0.25 its alpha is 0.75,
    // at 1 it is gone.
    const Colour sky{before.haze.r, before.haze.g, before.haze.b, 1 - changed};
    shown->eachBelow<Model>([&](Model& part) { part.flash = sky; });
}

void RunTheme::lateStep(float dt) {
    if (changed < 1) {
        // Capped at 1 so that the last mix lands exactly on the new place's own values.
        changed = min(changed + dt / CHANGE_TIME, 1.0f);
        mixAir();
    }
    if (!weather || !Player::self)
        return;
    const Point hero = Player::self->node().worldPosition();
    weather->setWorldPosition({hero.x, WEATHER_HEIGHT, hero.z + WEATHER_AHEAD});
}

void LevelLook::describe(Description<LevelLook>& d) { FIELDS(d, level, light, landmark, every, sides); }

void RunTheme::describe(Description<RunTheme>& d) {
    FIELDS(d, places, names, startRoad, palace);
    d.field("look", &RunTheme::looks).field("partner", &RunTheme::partnerLooks);
}
