#include "engine/draw/Camera.h"
#include "game/core/G_DataType.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/CameraRound.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/figure/ModelControl.h"
#include "tests/game/run/LevelFixture.h"

static float turnBetween(Turn a, Turn b) { return std::abs(a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w); }

TEST_CASE_FIXTURE(LevelFixture, "he strikes his pose, sets out, and nobody sees one camera give way to the other") {
    struct Case {
        const char* what;
        std::string row;
    };
    const Case cases[] = {
        {"slow", "<type>2</type><target>900</target><moveSpeed>130</moveSpeed>"},
        {"fast", "<type>2</type><target>900</target><moveSpeed>200</moveSpeed>"},
        {"among enemies", "<type>4</type><target>9</target><moveSpeed>122</moveSpeed>"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        open(c.row);
        step(50);
        CHECK(at().z == 0);  // the pose first
        CHECK(hero.modelControl->isPlaying(hero.modelControl->of(hero.modelControl->selectedName)));
        Camera &first = *opening.startCamera, &then = *smoothfollow::self->startCamera;
        Point place;
        Turn turn;
        float view = 0;
        REQUIRE(until([&] {
            if (!opening.startAnimation)
                return true;
            place = first.node().worldPosition();
            turn = first.node().worldTurn();
            view = first.fieldOfView;
            return false;
        }));
        CHECK(!first.inPlay());
        CHECK(then.inPlay());
        CHECK(length(then.node().worldPosition() - place) < hero.m_moveSpeed * 0.05f);  // what he runs in a frame or two
        CHECK(turnBetween(then.node().worldTurn(), turn) > 0.9999f);
        CHECK(view == doctest::Approx(then.fieldOfView).epsilon(0.01));
        hero.Restart();
    }
}

TEST_CASE_FIXTURE(LevelFixture, "a run begun anew begins where the first one did, with nothing counted") {
    const std::string row = "<type>2</type><target>900</target>";
    begin(row);
    REQUIRE(until([&] { return at().z > 900; }, 8));
    GameDataManager::addVal(G_DataType::Coin_Collection, 5);
    hero.Restart();
    open(row);
    CHECK(cell(G_DataType::Coin_Collection) == 0);
    CHECK(at().z == 0);
    CHECK(hero.m_playerState == PlayerState::normal);
    REQUIRE(until([&] { return !opening.startAnimation; }));
    step(10);
    CHECK(length(smoothfollow::self->node().worldPosition() - hero.node().worldPosition()) < 100);
}

TEST_CASE_FIXTURE(LevelFixture, "the camera circles the winner while he runs to the door, and he is told so when his pose has ended") {
    begin("<type>2</type><target>900</target>");
    step(50);
    const float before = at().z, way = smoothfollow::self->winCamera->getDistance();
    smoothfollow::self->ShowWinCamera();
    const Camera& camera = *hero.winCamera->componentBelow<Camera>();
    REQUIRE(until([&] { return hero.isShowWinCamera; }));
    CHECK(at().z - before == doctest::Approx(way).epsilon(0.03));
    CHECK(camera.node().worldPosition().z > at().z);  // it looks him in the face
    CHECK(screens.wins == 0);
    REQUIRE(until([&] { return screens.wins == 1; }));
}

// It used to start from where it stood before, and one frame showed nothing but the sky.
TEST_CASE_FIXTURE(LevelFixture, "no frame leaps where the camera of a win takes over") {
    begin("<type>2</type><target>5</target>");
    const auto seenFrom = [&] {
        Point place;
        scene.stage.drawn([&] { place = Camera::main()->node().worldPosition(); });
        return place;
    };
    Point before = seenFrom();
    float farthest = 0;
    for (int frames = 1000; frames > 0 && !hero.isShowWinCamera; --frames) {
        frame(Stage::FIXED_STEP / 2);
        const Point now = seenFrom();
        farthest = max(farthest, length(now - before));
        before = now;
    }
    CHECK(hero.isShowWinCamera);
    CHECK(farthest < 20);
}

// A win freezes the figure, and the next run once took the frozen figure over: its win clip never ended.
TEST_CASE_FIXTURE(LevelFixture, "a run started from the result screen has a hero who moves, no confetti, and can be won again") {
    for (const int wins : {1, 2}) {
        begin("<type>2</type><target>5</target>");
        CHECK(!hero.winEffect->active());
        REQUIRE(until([&] { return screens.wins == wins; }, 30));
        step(5);
        hero.node().setLocalDegrees({0, 90, 0});
        hero.Restart();
        CHECK(at().z == 0);
        CHECK(hero.node().ahead().z == doctest::Approx(1));
    }
}
