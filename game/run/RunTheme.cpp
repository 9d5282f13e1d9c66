#include "game/run/RunTheme.h"
#include "engine/base/Text.h"
#include "engine/draw/Model.h"
#include "engine/draw/Models.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "engine/sound/AudioSource.h"
#include "game/run/Player.h"
#include "game/track/RoadManager.h"

static constexpr double WEATHER_HEIGHT = 30, WEATHER_AHEAD = 150;

Ref<RunTheme> RunTheme::self;

void RunTheme::prepare(int scene) {
    for (const std::string& model : Templates::current().modelsOf(textOf("world/themes/{}", placeOf(scene))))
        Models::current().preload(model);
}

void RunTheme::show(int scene) {
    const std::string& place = placeOf(scene);
    if (place == now)
        return;
    now = place;
    if (shown)
        shown->destroy();
    shown = Templates::current().copy(textOf("world/themes/{}", place), node());
    RoadManager::self->skybox = shown->child("sky");
    weather = shown->child("weather");
    Player::self->backgroundSound = shown->componentBelow<AudioSource>();
    startRoad->model = textOf("road/{}/road_a", place);
    palace->model = textOf("road/{}/start", place);
}

void RunTheme::lateStep(float) {
    if (weather && Player::self)
        weather->setWorldPosition({0, WEATHER_HEIGHT, Player::self->node().worldPosition().z + WEATHER_AHEAD});
}

void RunTheme::describe(Description<RunTheme>& d) { FIELDS(d, places, startRoad, palace); }
