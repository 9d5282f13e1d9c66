#include "engine/app/Scenes.h"
#include "engine/base/Logging.h"
#include "engine/draw/Models.h"
#include "engine/draw/Pictures.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Templates.h"
#include "engine/sound/Sounds.h"
#include "engine/widgets/Canvas.h"
#include "engine/widgets/Font.h"
#include <chrono>
#include <utility>

static constexpr double MOST_SECONDS = 0.014;   // spent on loading in one frame
static constexpr float SHARE_OF_MODELS = 0.9f;  // of the progress

static double secondsNow() { return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count(); }
static bool waitsForPictures() { return Pictures::present() && !Pictures::current().atOnce && Pictures::current().preparing(); }

void Scenes::load(std::string_view name) {
    wanted = name;
    found = false;
    done = 0;
    if (Models::present())
        Models::current().forgetRequests();
}

void Scenes::releaseUnused() {
    if (Models::present())
        Models::current().releaseUnused(Stage::current().root());
    if (Pictures::present())
        Pictures::current().tidy();
    if (Canvas::present())
        Canvas::current().releaseUnused();
    if (Font::present())
        Font::current().clean(2);
    if (Sounds::present())
        Sounds::current().releaseUnused();
}

bool Scenes::frameIsFull(bool otherwise) const { return atOnce ? otherwise : secondsNow() - frameBegan >= MOST_SECONDS; }

void Scenes::step() {
    frameBegan = secondsNow();
    if (!loading())
        return;
    if (!found) {
        models = Templates::current().modelsOf(wanted);
        modelCount = models.size();
        found = true;
        return;
    }
    while (!models.empty() && !frameIsFull(false)) {
        Models::current().preload(models.back());
        models.pop_back();
    }
    done = SHARE_OF_MODELS * float(modelCount - models.size()) / float(modelCount ? modelCount : 1);
    if (!models.empty() || frameIsFull(false) || waitsForPictures())
        return;
    if (shown)
        shown->destroy();
    world = std::exchange(wanted, "");
    shown = Templates::current().copy(world, *root);
    if (!shown)
        logError("no scene {}", world);
    done = 1;
}
