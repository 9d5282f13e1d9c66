/*
 * Reads the same sample model in the tests and checks joints, meshes, part notes and clips, then
 * feeds damaged copies to the same reader. Movement is judged through posed(), which lays a clip
 * over the rest pose and places the joints, so one checked point covers the clip, the joint tree
 * and the handedness together. A reader that meets bad input must throw a std::exception or return
 * a model that can be posed.
 */
#include "engine/draw/GltfReader.h"
#include "engine/draw/Mesh.h"
#include "tests/engine/draw/SampleModel.h"
#include <doctest/doctest.h>
#include <random>

static bool near(Vec3 a, Vec3 b) { return length(a - b) < 0.001f; }

// Where the joints stand at a time of a clip
static std::vector<Rows> posed(const ModelData& model, const Clip& clip, float time) {
    // Starts from the rest pose of each joint, because a clip names only the joints it moves and
    // its places count from the rest. A joint that the clip leaves out simply keeps this entry.
    std::vector<JointPose> pose;
    for (const ModelData::Joint& joint : model.joints)
        pose.push_back(joint.rest);
    // places[i] is the index in this model of the clip's i-th joint. Looking the names up here
    // lets a clip of one model move another.
    std::vector<int> places;
    for (const std::string& joint : clip.joints)
        places.push_back(model.joint(joint));
    clip.pose(time, places.data(), pose.data());
    std::vector<Rows> placed(model.joints.size());
    model.place(pose.data(), placed.data());
    return placed;
}

TEST_CASE("a left hand stays a left hand, and a turn to the left leads to the left") {
    const ModelData model = readGltf(sampleModel(), 10);
    const int hand = model.joint("handL");
    const Mesh& body = *model.parts[std::size_t(model.part("body"))].mesh;
    CHECK(near(model.joints[std::size_t(hand)].rest.at, {-10, 0, 0}));
    CHECK(near(body.low(), {-15, 0, 0}));
    CHECK(near(body.high(), {-5, 10, 0}));
    CHECK(near(model.low, {-15, 0, 0}));
    CHECK(near(model.high, {-5, 30, 0}));  // the shield hangs two metres up

    const std::vector<Rows> turned = posed(model, model.clips[0], 1);
    CHECK(near(turned[0].point({0, 0, 1}), {-1, 0, 0}));  // he looked ahead and now to the left
    // The quarter turn takes (0, 0, 1) to (-1, 0, 0), and by the same turn the hand goes from
    // (-10, 0, 0) to (0, 0, -10).
    CHECK(near(turned[std::size_t(hand)].point({}), {0, 0, -10}));
    const ModelData::Bone& bone = model.bones[1];  // a corner of his skin goes with the hand
    // toJoint takes a point of the resting skin into the joint's own space, and the placed joint
    // takes it out again. It has to be the right-hand factor, as it is applied first.
    CHECK(near((turned[std::size_t(bone.joint)] * bone.toJoint).point({-15, 10, 0}), {0, 10, -15}));
}
TEST_CASE("a part's notes say what of it has an outline, and whether it shines by itself") {
    const ModelData model = readGltf(sampleModel(), 10);
    const ModelData::Part &body = model.parts[std::size_t(model.part("body"))], &shield = model.parts[std::size_t(model.part("shield"))];
    CHECK(body.outline);
    CHECK(body.mesh->triangles() == 2);
    CHECK(body.mesh->outlined() == 1);  // the other one is painted on
    CHECK_FALSE(body.glow);
    CHECK_FALSE(shield.outline);
    CHECK(shield.glow);
}
TEST_CASE("a part may bring fewer triangles for when it is far away") {
    const ModelData model = readGltf(sampleModel(), 10);
    const Mesh &body = *model.parts[std::size_t(model.part("body"))].mesh, &shield = *model.parts[std::size_t(model.part("shield"))].mesh;
    // The counts are in corners, three to a triangle: 6 is the full shield and 3 its reduced form.
    // FAR[0] still gives the full one, and the body, which brings no reduced form, keeps its 6 at
    // FAR[1].
    CHECK(shield.seenFrom(0).count == 6);
    CHECK(shield.seenFrom(Mesh::FAR[0]).count == 6);
    CHECK(shield.seenFrom(Mesh::FAR[1]).count == 3);
    CHECK(body.seenFrom(Mesh::FAR[1]).count == 6);
}
TEST_CASE("clips keep their order, length and end, and their places count from the joint's rest") {
    const ModelData model = readGltf(sampleModel(), 10);
    REQUIRE(model.clips.size() == 2);
    CHECK(model.clips[0].name == "turn");
    CHECK(model.clips[0].end == ClipEnd::Once);
    CHECK(model.clips[1].length == 2);
    CHECK(model.clips[1].end == ClipEnd::Loop);

    ModelData taller = readGltf(sampleModel(), 10);  // another figure, with longer arms
    taller.joints[std::size_t(taller.joint("handL"))].rest.at = {-14, 0, 0};
    // At one second the clip moves the hand by -2.5 from its rest, so the longer arm ends at -14 -
    // 2.5 = -16.5. A clip with absolute places would pull the hand back to the shorter arm.
    CHECK(near(posed(taller, model.clips[1], 1)[std::size_t(taller.joint("handL"))].point({}), {-16.5f, 0, 0}));
}
TEST_CASE("a skin without joints is refused") {  // Nothing would place its part.
    std::string model = sampleModel();
    const std::string joints = "\"joints\":[0,1]";
    // Three blanks take the place of "0,1", so the text keeps its length and the lengths stored in
    // the binary file stay right. The refusal then comes from the empty list.
    model.replace(model.find(joints), joints.size(), "\"joints\":[   ]");
    CHECK_THROWS_AS(readGltf(model, 10), std::runtime_error);
}
TEST_CASE("damaged models end in a sentence or in a whole model") {
    const std::string good = sampleModel();
    // The fixed seed gives the same damage in each run, so a failing round can be repeated.
    std::mt19937 random(3);
    int refused = 0;
    for (int round = 0; round < 4000; ++round) {
        std::string bad = good;
        if (round % 4 == 0)
            bad.resize(random() % bad.size());
        // A cut may leave nothing, and random() % 0 is undefined, hence the test for empty in the
        // loop's condition.
        for (unsigned flips = 1 + random() % 3; !bad.empty() && flips; --flips) {
            const std::size_t at = random() % bad.size();
            if (round % 2 && bad[at] >= '0' && bad[at] <= '9')
                bad.replace(at, 1, std::to_string(random()));  // counts and indices blown up
            else
                bad[at] = char(random());
        }
        try {
            // A damaged model that is accepted must also survive posing, where a bad index or key
            // would first be used.
            const ModelData model = readGltf(bad, 10);
            for (const Clip& clip : model.clips)
                posed(model, clip, clip.length / 2);
        } catch (const std::exception&) {
            ++refused;
        }
    }
    // A quarter of the rounds, 1000, cut the file short, so more refusals than that show that
    // flipped bytes are noticed too. The upper bound shows that some damaged files still get
    // through to the posing above.
    CHECK(refused > 1000);
    CHECK(refused < 4000);
}
