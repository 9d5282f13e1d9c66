/*
 * Shows the sample model on a small stage and reads pixels back to check parts, clips, bounds and
 * joints. The fixture writes the model file first; make() then builds a figure from a template and
 * runs one frame, and draw() fills the picture that on() looks into. Later tests cover changing
 * and freeing models and count the allocations of a moving figure.
 */
#include "engine/draw/Model.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Joint.h"
#include "engine/draw/ModelData.h"
#include "engine/draw/ModelPart.h"
#include "engine/scene/Templates.h"
#include "tests/engine/draw/SampleFolder.h"
#include "tests/engine/draw/SampleModel.h"
#include "tests/engine/draw/Studio.h"
#include <algorithm>

static constexpr Colour BLACK{0, 0, 0};
extern long allocations;

namespace {
// The sample model forty units ahead, seen from behind: its hand lies to the left of the middle.
struct ModelStudio : Studio {
    // Has to come before templates, which is built from its folder; members are initialised in the
    // order in which they are declared.
    SampleFolder samples;
    Templates templates{samples.folder};
    Ref<Node> figure;
    ModelStudio() { samples.write("art/models/sample.glb", sampleModel()); }
    // Extra attributes and child nodes go into the template's text, so each test states just what
    // differs. The frame lets the new figure take up its state before the test touches it, and the
    // returned reference lasts only as long as the figure.
    Model& make(const std::string& attributes, const std::string& inside = "") {
        templates.load("t", "<node name='figure' at='0 0 40' turn='0 180 0'><Model model='sample' light='false' outline='false' " + attributes + "/>"
                                + inside + "</node>");
        figure = templates.copy("t", stage.root());
        stage.frame();
        return *figure->component<Model>();
    }
    // Takes a place in the figure's own space, so a test can follow the same spot of the body
    // however the figure stands. It reads the last drawn picture, so draw() has to come first
    // after a change.
    Colour on(Vec3 place) {
        const Vec3 pixel = camera.toPixel(figure->placement().point(place));
        return at({pixel.x, pixel.y});
    }
};
// SKIN is the middle of the body, which spans -15 to -5 across and 0 to 10 upwards. SHIELD lies
// twenty units above it on the rigid part.
const Vec3 SKIN{-10, 5, 0}, SHIELD{-10, 25, 0};
}  // namespace

TEST_CASE_FIXTURE(ModelStudio, "skinned and rigid parts are seen from their front, and switched by name") {
    Model& model = make("colour='1 0 0'");
    draw();
    CHECK(alike(on(SKIN), Block::RED));
    CHECK(alike(on(SHIELD), Block::RED));
    model.showPart("shield", false);
    draw();
    CHECK(alike(on(SKIN), Block::RED));
    CHECK(alike(on(SHIELD), BLACK));
    figure->setLocalDegrees({});  // its back is not drawn
    draw();
    CHECK(alike(on(SKIN), BLACK));
}
TEST_CASE_FIXTURE(ModelStudio, "the skin follows the clip") {
    make("", "<ClipPlayer play='turn'/>");
    figure->setLocalDegrees({0, 270, 0});
    stage.frame(2);  // it looked to the left of the picture; turned left, it looks at the camera
    draw();
    // The clip's quarter turn carries SKIN from (-10, 5, 0) to (0, 5, -10) in the figure's space.
    // The old spot must then be empty, or the skin would have stayed in its rest pose.
    CHECK(alike(on({0, 5, -10}), Block::WHITE));
    CHECK(alike(on(SKIN), BLACK));
}
TEST_CASE_FIXTURE(ModelStudio, "a figure's bounds hold all that is drawn of it, in every pose") {
    // The outline is switched on because it reaches beyond the mesh, and the bounds must hold it
    // too.
    make("", "<ClipPlayer play='turn'/>").outline = true;
    // A colour that the figure doesn't have, so each pixel that isn't green was drawn by it.
    camera.background = Block::GREEN;
    for (int frame = 0; frame < 20; ++frame) {
        CAPTURE(frame);
        figure->setLocalDegrees({0, float(frame) * 40, float(frame) * 25});
        stage.frame();
        draw();
        std::vector<Area> areas;
        CHECK(renderer.findBounds(*figure, camera.view(), areas));
        int inside = 0, outside = 0;
        for (int x = 0; x < 90; ++x)
            for (int y = 0; y < 160; ++y) {
                // The middle of the pixel.
                const Vec2 pixel{float(x) + 0.5f, float(y) + 0.5f};
                const bool held = std::any_of(areas.begin(), areas.end(), [&](const Area& area) { return area.holds(pixel); });
                inside += held;
                outside += !held && !alike(at(pixel), Block::GREEN);
            }
        CHECK(outside == 0);
        // Bounds that took in the whole picture would pass the check above, so they must also stay
        // under half of it, 7200 of 14400 pixels.
        CHECK(inside < 90 * 160 / 2);
    }
}
TEST_CASE_FIXTURE(ModelStudio, "nodes stand for parts: the look that was shown last counts") {
    // The first ModelPart names no part and goes by its node's name; the second names the shield
    // itself. Two nodes thus stand for one part, and the ghost starts hidden.
    make("", "<node name='shield'><ModelPart/></node> <node name='ghost' active='false'><ModelPart part='shield' colour='0 0 1 0.5'/></node>");
    draw();
    CHECK(alike(on(SHIELD), Block::WHITE));
    figure->child("shield")->setActive(false);
    draw();
    CHECK(alike(on(SHIELD), BLACK));
    figure->child("ghost")->setActive(true);
    draw();
    // Half-transparent blue over black gives 0.5. Had the white shield been drawn beneath it, red
    // and green would show here as well.
    CHECK(alike(on(SHIELD), {0, 0, 0.5f}));
    figure->child("shield")->setActive(true);
    figure->child("ghost")->setActive(false);
    draw();
    CHECK(alike(on(SHIELD), Block::WHITE));
}
TEST_CASE_FIXTURE(ModelStudio, "a part whose node is hidden from the start is not seen") {
    make("", "<node name='shield' active='false'><ModelPart/></node>");
    draw();
    CHECK(alike(on(SKIN), Block::WHITE));
    CHECK(alike(on(SHIELD), BLACK));
}
TEST_CASE_FIXTURE(ModelStudio, "a node follows its joint without drawing, and in the frame of the movement") {
    make("", "<ClipPlayer play='reach'/><node name='handL'><Joint/><node name='sword' at='0 0 3'/></node>");
    // Far out of the camera's sight, and no draw() follows, so the nodes can't rely on drawing to
    // be moved.
    figure->setLocalPosition({0, 0, 1000000});
    // make() has already run a frame, which is why one is taken off here. At one second the clip
    // has the hand at -10 - 2.5 = -12.5, and the sword hangs 3 ahead of it.
    stage.frame(1 - 1 / 60.0);
    CHECK(length(figure->child("handL")->localPosition() - Vec3{-12.5f, 0, 0}) < 0.01f);
    CHECK(length(figure->child("handL/sword")->worldPosition() - figure->placement().point({-12.5f, 0, 3})) < 0.01f);
}
TEST_CASE_FIXTURE(ModelStudio, "another model may take its place; a missing one is a box that can be seen") {
    Model& model = make("", "<ClipPlayer play='reach'/>");
    const Ref<ClipPlayer> player = figure->component<ClipPlayer>();
    CHECK(player->isPlaying("reach"));
    model.model = "missing";
    draw();
    CHECK(alike(on({0, 5, 0}), {1, 0, 200 / 255.0f}));
    // The missing model brings no clips, so the player must let go of those of the old one.
    CHECK(player->count() == 0);
    CHECK(!player->isPlaying());
    CHECK(samples.warnings == std::vector<std::string>{"model art/models/missing.glb can't be used: it is missing"});
    model.model = "sample";
    draw();
    CHECK(alike(on(SKIN), Block::WHITE));
}
TEST_CASE_FIXTURE(ModelStudio, "the meshes of a model that nobody shows or asks for are freed, and come back") {
    Models& models = samples.models;
    // Stays valid when the figure is gone: the entry outlives its meshes, so released() can still
    // be asked.
    const ModelData& data = *make("").data();
    // A model is kept while a figure in the tree uses it, even a hidden one, or while it was asked
    // for since the last forgetRequests(). The steps below take these reasons away one after the
    // other.
    const auto freed = [&] {
        models.releaseUnused(stage.root());
        return data.released();
    };
    figure->setActive(false);
    models.forgetRequests();
    CHECK(!freed());
    figure->destroy();
    stage.frame();
    models.forgetRequests();
    models.preload("sample");
    CHECK(!freed());
    models.forgetRequests();
    CHECK(freed());

    SUBCASE("as they were") {
        make("");
        draw();
        CHECK(alike(on(SKIN), Block::WHITE));
    }
    SUBCASE("as boxes when the file is damaged by then") {
        samples.write("art/models/sample.glb", "glTF");
        make("");
        draw();
        CHECK(samples.warnings.size() == 1);
        // The boxes count as its meshes now, so the entry is in use again and not left as
        // released.
        CHECK(!data.released());
    }
}
TEST_CASE_FIXTURE(ModelStudio, "a figure that moves and is drawn allocates nothing") {
    make("", "<ClipPlayer play='reach'/>");
    DrawList list;
    Model& model = *figure->component<Model>();
    // Plays and draws long enough for lists and buffers to reach their size. Both clips and a fade
    // between them are gone through before anything is counted.
    auto frames = [&] {
        for (int i = 0; i < 30; ++i) {
            stage.frame();
            model.draw(list);
        }
    };
    frames();
    figure->component<ClipPlayer>()->fadeTo("turn");
    frames();
    figure->component<ClipPlayer>()->fadeTo("reach");
    // Read after fadeTo(), so what is counted is one frame and one draw just after a fade has
    // begun, not the starting of it.
    const long before = allocations;
    stage.frame();
    model.draw(list);
    CHECK(allocations == before);
}
