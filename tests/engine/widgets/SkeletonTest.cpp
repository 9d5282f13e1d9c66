#include "engine/base/Random.h"
#include "engine/widgets/Skeleton2D.h"
#include "tests/engine/widgets/TouchFixture.h"
#include <doctest/doctest.h>

static const std::string DRAGON = R"(<skeleton size="200 300">
  <bone name="body" picture="btn_red" at="0 100">
    <bone name="head" picture="btn_green" at="0 50" order="-1"/>
  </bone>
  <clip name="daiji" end="loop"><node path="head"><key time="0" turn="0" way="straight"/><key time="2" turn="90" way="straight"/></node></clip>
  <clip name="zhaohuan"><node path="body"><key time="0" at="0 100" way="straight"/><key time="0.5" at="40 100" way="straight"/></node>
    <node path="tail"><key time="0" turn="0"/></node></clip>
</skeleton>)";

namespace {
struct FigureFixture : TouchFixture {
    SkeletonData dragon{(log.least = LogLevel::Nothing, DRAGON), "skeletons/dragon.xml"};
    Node& node = load("<node name='f'><Teller/><Skeleton2D completed='Teller.Ring'/></node>");
    Skeleton2D& figure = *node.component<Skeleton2D>();
};
}  // namespace

TEST_CASE_FIXTURE(FigureFixture, "a figure plays by name, in loops or once, and tells each end") {
    figure.play("zhaohuan", false);  // before it has a figure
    figure.setData(&dragon);
    CHECK(figure.playing() == "zhaohuan");
    CHECK(figure.duration(0) == 2);
    CHECK(figure.duration(1) == 0.5f);
    CHECK(figure.duration(7) == 0);
    frames(29);
    CHECK(rings() == 0);
    frames(1);
    CHECK(rings() == 1);
    frames(60);
    CHECK(rings() == 1);
    figure.reset();
    frames(30);
    CHECK(rings() == 2);
    figure.play("zhaohuan", true);
    frames(75);
    CHECK(rings() == 4);
    figure.play("nothing");
    frames(60);
    CHECK(rings() == 4);
}
TEST_CASE_FIXTURE(FigureFixture, "bones hang on one another, and pictures are drawn in their order") {
    CHECK(dragon.drawn == std::vector<int>{1, 0});
    std::vector<SkeletonData::Pose> poses;
    dragon.pose(0, 1, poses);
    CHECK(poses[1].turn == doctest::Approx(45));
    CHECK(poses[0].at == Vec2{0, 100});
    dragon.pose(1, 0.25f, poses);
    CHECK(poses[0].at.x == doctest::Approx(20));
}
TEST_CASE_FIXTURE(FigureFixture, "a damaged figure never breaks the game") {
    Random random(7);
    for (int i = 0; i < 400; ++i) {
        std::string text = DRAGON.substr(0, i % 2 ? std::size_t(random.range(0, int(DRAGON.size()))) : DRAGON.size());
        for (int n = random.range(0, 6); n > 0 && !text.empty(); --n)
            text[std::size_t(random.range(0, int(text.size())))] = char(random.range(0, 256));
        SkeletonData damaged(text, "damaged");
        if (!damaged.good())
            continue;
        figure.setData(&damaged);
        for (const char* name : {"daiji", "zhaohuan"}) {
            figure.play(name);
            figure.step(0.3f);
        }
        figure.setData(nullptr);
    }
    CHECK(figure.count() == 0);
}
