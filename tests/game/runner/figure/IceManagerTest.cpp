#include "game/runner/figure/IceManager.h"
#include "game/runner/GameControl.h"
#include "game/runner/figure/FarAttack.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(RunFixture, "a shot of ice flies from its launcher until its time is up, or its splinters have fallen") {
    scene.templates.load(
        "ice",
        "<node name='ice'><IceManager speed='100' iceFly='fly' iceHit='hit'/><node name='fly'/>"
        "<node name='hit' active='false'><Particles loops='false' rate='0' duration='0.1' life='2 2'><burst count='1'/></Particles></node></node>");
    FarAttack& launcher = *make("<node><FarAttack projectile='ice' start='hand'/><node name='hand' at='0 9 0'/></node>").component<FarAttack>();
    for (const bool hits : {false, true}) {
        CAPTURE(hits);
        launcher.Create();
        const Ref<Node> shot = GameControl::self->items->child("ice");
        if (hits)
            shot->component<IceManager>()->Hit();
        step(25);
        CHECK(shot->worldPosition().y == 9);
        CHECK(shot->worldPosition().z == doctest::Approx(hits ? 12.5 : 50));
        step(40);
        CHECK(bool(shot) == hits);
        CHECK(until([&] { return !shot; }));
    }
}
