/*
 * Checks how clip texts are read and what a clip does to the things it names. The first case and
 * the one with a missing target play a clip through a ClipPlayer and look at the nodes, their
 * components and the warnings. The others call readClipText() directly and look at a track's
 * curve, at the messages for mistakes, and at texts damaged at random.
 */
#include "engine/draw/ClipText.h"
#include "engine/draw/Camera.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Model.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Templates.h"
#include "tests/engine/draw/SampleFolder.h"
#include <doctest/doctest.h>
#include <random>

// The clip lasts longer than its last key at 2 seconds, and its turn crosses 360 degrees; the
// first case depends on both.
static const char* const CLIPS = R"(<clips>
  <clip name="look" seconds="3">
    <key time="0" at="0 10 0" turn="0 350 0" fieldOfView="40"/>
    <key time="2" at="0 20 0" turn="0 370 0" fieldOfView="60"/>
    <node path="sign/lamp">
      <key time="1" scale="2" Model.alpha="1" colour="#ff0000"/>
      <key time="2" scale="4" Model.alpha="0" colour="#0000ff" way="straight"/>
    </node>
  </clip>
</clips>)";

TEST_CASE_FIXTURE(SampleFolder, "a clip moves its node, those below, and what their components show") {
    write("content/clips/look.xml", CLIPS);
    Stage stage;
    Templates templates(folder);
    templates.load("t",
                   "<node name='n'><Camera/><ClipPlayer clips='look' play='look'/><node name='sign'><node name='lamp'><Model/></node></node></node>");
    Node &node = *templates.copy("t", stage.root()), &lamp = *node.child("sign/lamp");
    const Model& light = *lamp.component<Model>();
    const Camera& camera = *node.component<Camera>();
    CHECK(camera.fieldOfView == 40);  // at once: the first picture shows it
    // The lamp's first key is at 1 second; until then it already holds that key's value.
    CHECK(lamp.localScale() == Vec3{2, 2, 2});
    stage.frame(1);
    CHECK(camera.fieldOfView == doctest::Approx(50));
    CHECK(node.localPosition().y == doctest::Approx(15));
    // Half way from 350 to 370 is 360, straight ahead. Taken as 350 to 10, the middle would be 180
    // and the node would look back.
    CHECK(length(node.ahead() - Vec3{0, 0, 1}) < 0.001f);  // by way of 360 degrees
    CHECK(light.alpha == 1);
    stage.frame(0.5);
    CHECK(light.alpha == doctest::Approx(0.5));
    CHECK(light.colour.b == doctest::Approx(0.5));
    stage.frame(0.5);
    CHECK(light.alpha == 0);
    CHECK(lamp.localScale() == Vec3{4, 4, 4});
    CHECK(node.component<ClipPlayer>()->isPlaying());  // it lasts three seconds
    CHECK(warnings.empty());
}
TEST_CASE("a smooth curve passes its keys without stopping, and never goes beyond them") {
    const Clip clip =
        readClipText(
            "<clips><clip name='a'><key time='0' at='0'/><key time='1' at='10'/><key time='2' at='20'/><key time='3' at='20'/></clip></clips>", "a")
            .front();
    float before = 0, value[4];
    for (int i = 1; i <= 300; ++i, before = value[0]) {
        clip.nodeTracks[0].read(float(i) / 100, value);
        CHECK(value[0] >= before - 0.0001f);
        // The last two keys are both 20: a curve that kept its slope at the third key would swing
        // beyond them.
        CHECK(value[0] <= 20.0001f);
        // An even pace of 10 a second makes 0.1 in a step of 0.01. A curve that came to rest at
        // the second key would move far less here.
        if (i == 100)
            CHECK(value[0] - before > 0.08f);
    }
}
TEST_CASE_FIXTURE(SampleFolder, "mistakes in a clip are told with file and line, and the rest is used") {
    struct Case {
        std::string text, line;
    };
    const Case cases[] = {
        {"<clips>\n<clip name='a'><key time='0' at='1 2 3 4 5'/></clip></clips>",
         "f.xml:2: at=\"1 2 3 4 5\" should be up to four numbers, or a colour"},
        {"<clips><clip name='a'>\n<key time='0' at='1'/>\n<key time='0' at='2'/></clip></clips>",
         "f.xml:3: a key that is not later than the one before"},
        {"<clips><clip name='a'>\n<key time='0' at='1'/>\n<key time='1' at='2 3'/></clip></clips>", "f.xml:3: at has 1 numbers in the key before"},
        {"<clips><clip name='a' end='never'>\n<key time='0' at='1'/></clip></clips>", "f.xml:1: end=\"never\" should be made once loop hold"},
        {"<clips><clip name='a'>\n<key time='0' at='1' way='fast'/></clip></clips>",
         "f.xml:2: way=\"fast\" should be smooth straight in out back jump"},
        {"<clips>\n<clip name='a'/></clips>", "f.xml:2: clip \"a\" has no key"},
        {"<clips>\n<clip></clips>", "f.xml:2: Start-end tags mismatch"},
    };
    for (const Case& c : cases) {
        // The rows share one fixture, and only the first warning of each is compared.
        warnings.clear();
        readClipText(c.text, "f.xml");
        REQUIRE(!warnings.empty());
        CHECK(warnings.front() == c.line);
    }
}
TEST_CASE_FIXTURE(SampleFolder, "a clip whose target is missing says so and moves the rest") {
    write("content/clips/look.xml", CLIPS);
    Stage stage;
    Templates templates(folder);
    templates.load("t", "<node name='n'><ClipPlayer clips='look' play='look'/></node>");
    const Ref<Node> node = templates.copy("t", stage.root());
    CHECK(node->localPosition().y == 10);
    CHECK(warnings.size() == 4);  // the field of view, and three things of the lamp
    node->component<ClipPlayer>()->restart("look");
    CHECK(warnings.size() == 4);  // told once
}
TEST_CASE_FIXTURE(SampleFolder, "damaged clip texts are read as far as they go") {
    // A fixed seed gives the same damaged texts in each run.
    std::mt19937 random(5);
    for (int round = 0; round < 2000; ++round) {
        std::string bad = CLIPS;
        if (round % 4 == 0)
            bad.resize(random() % bad.size());
        // The cut above may leave nothing, and then there is no size to take a remainder by.
        for (unsigned flips = 1 + random() % 4; !bad.empty() && flips; --flips)
            bad[random() % bad.size()] = char(random());
        for (const Clip& clip : readClipText(bad, "f.xml"))
            for (const Clip::NodeTrack& track : clip.nodeTracks) {
                float value[4];
                // No value is compared; it is enough that a track that was read can be asked for
                // its middle.
                track.read(clip.length / 2, value);
            }
    }
}
