/*
 * Tests how the pool lends nodes by name and takes them back. PoolFixture loads small templates
 * and puts one ObjectPool into the scene, which the tests reach through ObjectPool::self. What is
 * lent comes back through addObject, which hides it and parks it for the next who asks for its
 * name.
 */
#include "game/runner/ObjectPool.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>

namespace {
// Gives another thing back as soon as it is hidden, as pieces of road do with their pickups.
struct Carrier : Component {
    // A Ref and not a pointer, as the carried node may be gone before its carrier is hidden.
    Ref<Node> carried;
    void disabled() override {
        if (carried)
            ObjectPool::self->addObject(*carried);
    }
    static void describe(Description<Carrier>& d) { d.plain(); }
};
struct PoolFixture : GameFixture {
    Node& manager;
    PoolFixture() : manager(make()) {}
    Node& make() {
        scene.templates.load("world/obstacles/rock", "<node name='any'/>");
        scene.templates.load("world/pickups/cart", "<node/>");
        scene.templates.load("test", "<node><ObjectPool/></node>");
        return *scene.templates.copy("test", scene.stage.root());
    }
    ObjectPool& pool() { return *ObjectPool::self; }
    Ref<Node> take(const char* name) {
        const Ref<Node> thing = pool().getObject(name);
        // Null for a name without a template, so only a real thing gets a parent.
        if (thing)
            thing->setParent(scene.stage.root());
        return thing;
    }
};
}  // namespace

TEST_CASE_FIXTURE(PoolFixture, "things are lent by name, and the one that came back first goes first") {
    pool().AddNewPrefab("rock");
    pool().AddNewPrefab("rock");
    const Ref<Node> a = take("rock"), b = take("rock");
    // One of the two takes found nothing parked. The takes further down are served by what came
    // back, and so the number stays at 1.
    CHECK(pool().missed("rock") == 1);
    CHECK(a->name == "rock");
    // Things are lent switched off; whoever takes one must switch it on.
    CHECK_FALSE(b->active());
    b->setActive(true);
    b->setLocalPosition({1, 2, 3});
    pool().addObject(*b);
    pool().addObject(*a);
    CHECK_FALSE(b->shown());
    CHECK(b->worldPosition() == Point{1000, 1000, 1000});
    CHECK(take("rock") == b);
    CHECK(take("rock") == a);
    CHECK(pool().missed("rock") == 1);
}
TEST_CASE_FIXTURE(PoolFixture, "a thing goes back under the name it has then") {
    const Ref<Node> a = take("rock");
    a->name = "pebble";
    pool().addObject(*a);
    // No template is called pebble: only the parked node can answer this.
    CHECK(take("pebble") == a);
    CHECK(take("rock") != a);
}
TEST_CASE_FIXTURE(PoolFixture, "a name without a template is told once and lends nothing") {
    CHECK_FALSE(take("unicorn"));
    CHECK_FALSE(take("unicorn"));
    CHECK_FALSE(pool().CheckObjectExist("unicorn"));
    CHECK(log.lines.size() == 1);
    log.lines.clear();
}
// A snowball that was knocked away came back by itself and again with its piece; one ball then lay in two places.
TEST_CASE_FIXTURE(PoolFixture, "a thing given back twice is there once") {
    const Ref<Node> cart = take("cart"), rock = take("rock");
    cart->add<Carrier>()->carried = rock;
    // It must be on, or hiding it wouldn't call disabled() and the rock would come back only once.
    cart->setActive(true);
    pool().addObject(*cart);
    pool().addObject(*rock);
    CHECK(take("rock") == rock);
    // Had the rock been parked twice, this second take would lend the same node again.
    CHECK(take("rock") != rock);
}
TEST_CASE_FIXTURE(PoolFixture, "what comes back when the scene has ended is destroyed") {
    const Ref<Node> rock = take("rock");
    manager.setActive(false);
    pool().addObject(*rock);
    CHECK_FALSE(rock);
}
TEST_CASE_FIXTURE(PoolFixture, "a copy that was in use while its name was dropped is parked when it comes back") {
    pool().prepare("rock", 2);
    // Declarators are initialised from left to right: one of the two copies is lent first, and the
    // reference then points to the one still parked. forget destroys that one and leaves the lent
    // copy alone.
    const Ref<Node> used = take("rock"), parked = pool().getObjectRefrence("rock");
    pool().forget("rock");
    CHECK_FALSE(parked);
    CHECK(pool().GetPrefabObj("rock").empty());
    pool().addObject(*used);
    CHECK(take("rock") == used);
}
