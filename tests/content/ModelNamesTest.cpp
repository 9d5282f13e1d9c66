#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Model.h"
#include "tests/content/AllTemplates.h"

TEST_CASE_FIXTURE(AllTemplates, "every model that a template names can be made") {
    each([&](Node& copy) {
        copy.eachBelow<Model>([&](Model& model) {
            if (!model.model.empty() && !art.contains("models/" + model.model + ".glb"))
                FAIL_CHECK(name << ": no model " << model.model);
        });
    });
}
TEST_CASE_FIXTURE(AllTemplates, "every player has the clips that its template names, and every clip finds what it moves") {
    each([](Node& copy) {
        copy.eachBelow<ClipPlayer>([](ClipPlayer& player) {
            for (const std::string& clip : player.names())
                player.restart(clip);
            if (!player.defaultClip.empty())
                player.play(player.defaultClip);
        });
    });
}
