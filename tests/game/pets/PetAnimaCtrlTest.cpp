/*
 * Checks which clip a pet plays and which model of its stages is shown. A fixture writes a clip
 * file and a template for each pet, copies the template onto a stage, and steps the stage frame by
 * frame to read the current clip. Since clips are named after their places, a run can be compared
 * as a string of digits.
 */
#include "game/pets/rules/PetAnimaCtrl.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Templates.h"
#include "tests/engine/draw/SampleFolder.h"
#include <doctest/doctest.h>

namespace {
// A pet whose clips are named after their places, "0", "1" and so on, and take a second each.
struct PetOnAStand : SampleFolder {
    Random random{1};
    Stage stage;
    Templates templates{folder + "/content"};
    Ref<PetAnimaCtrl> pet;
    Ref<Node> model;
    int made = 0;

    void make(int clips) {
        std::string text;
        for (int i = 0; i < clips; ++i)
            text += textOf("<clip name='{}' end='hold'><key time='0' at='0 0 0'/><key time='1' at='1 0 0'/></clip>", i);
        // Each call takes a new name, so the cases of one test never share a clip file or a
        // template.
        const std::string name = textOf("pet{}", made++);
        write("content/clips/" + name + ".xml", "<clips>" + text + "</clips>");
        templates.load(name, "<node name='holder'><PetAnimaCtrl/><node name='Pet'><ClipPlayer clips='" + name
                                 + "'/><node name='Level1'/><node name='level2'/><node name='levelX'/></node></node>");
        pet = templates.copy(name, stage.root())->component<PetAnimaCtrl>();
        model = pet->node().child("Pet");
        pet->AutoFit(1);
    }
    // Zero seconds run no frame at all, so clipAfter(0) reads what the last call on the pet
    // started by itself.
    std::string clipAfter(double seconds) {
        for (int i = 0; i < 50 * seconds; ++i)
            stage.frame(0.02f);
        return model->component<ClipPlayer>()->current()->name;
    }
};
}  // namespace

// A grown whale with seven clips must yield "1356": clip 1 on binding, 3 two seconds later, 5 for
// the level-up, 6 for evolving.
TEST_CASE_FIXTURE(PetOnAStand, "a pet's clips are chosen by their places, the pet and its stage") {
    struct Case {
        std::string what;
        int pet, stage, clips;
        std::string played;  // select, stand, level-up, evolve
    };
    const Case cases[] = {
        {"the usual four", 33, 2, 5, "0123"},
        {"a young dragon", 31, 1, 5, "0123"},
        {"a grown dragon greets in his own way", 31, 2, 5, "4123"},
        {"unless his model lacks that clip", 31, 2, 4, "0123"},
        {"a young whale", 37, 1, 7, "0246"},
        {"a grown whale", 37, 3, 7, "1356"},
        {"a whale without pairs", 37, 3, 6, "0123"},
        {"without clips for growing it keeps standing", 33, 1, 2, "0111"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        make(c.clips);
        pet->BindPet(PetId(c.pet), c.stage);
        std::string played = clipAfter(0);
        played += clipAfter(2);
        pet->PlayLevelUp();
        played += clipAfter(0);
        pet->PlayEvolve();
        CHECK(played + clipAfter(0) == c.played);
    }
}

TEST_CASE_FIXTURE(PetOnAStand, "a pet shows one stage, and greets again and again until it is stopped") {
    make(4);
    pet->BindPet(PetId(33), 2);
    pet->BindPet(PetId(33), -1);  // keeps the stage
    CHECK(!model->child("Level1")->active());
    // The names differ in case on purpose, and "levelX" names no stage, so it stays visible.
    CHECK(model->child("level2")->active());
    CHECK(model->child("levelX")->active());
    const auto greetings = [&](double seconds) {
        int count = 0;
        // A greeting under way at the start isn't counted. Half a second a step can't skip a clip
        // of one second.
        for (std::string before = clipAfter(0); seconds > 0; seconds -= 0.5) {
            const std::string now = clipAfter(0.5);
            count += now == "0" && before != "0";
            before = now;
        }
        return count;
    };
    CHECK(greetings(20) == 2);
    pet->Stop();
    CHECK(greetings(20) == 0);
}
