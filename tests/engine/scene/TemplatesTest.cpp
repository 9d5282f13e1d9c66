#include "engine/base/Text.h"
#include "engine/data/Budget.h"
#include "engine/scene/Handlers.h"
#include "tests/engine/scene/Teller.h"
#include <doctest/doctest.h>

namespace {
struct Step {
    float at = 0;
    std::string sound;
    static void describe(Description<Step>& d) { d.field("at", &Step::at).field("sound", &Step::sound); }
};
}  // namespace
struct Door : Component {
    Ref<Node> start, sign;
    Ref<Teller> bell;
    std::vector<Ref<Node>> slots;
    std::vector<Step> steps;
    Handlers opened;
    Colour colour;
    static void describe(Description<Door>& d);
};
void Door::describe(Description<Door>& d) {
    d.field("start", &Door::start)
        .field("slots", &Door::slots)
        .field("step", &Door::steps)
        .field("opened", &Door::opened)
        .field("colour", &Door::colour)
        .child("sign", &Door::sign)
        .child("bell", &Door::bell);
}

// Handlers once added up: a button that was given another task did its old one as well.
TEST_CASE_FIXTURE(SceneFixture, "a set replaces the handlers and lists of the used template") {
    templates.load("door", R"(<node name="door"><Door slots="sign bell" opened="bell:Teller.Ring"/>
        <node name="sign"><Teller/></node><node name="bell"><Teller/></node></node>)");
    templates.load("house", R"(<node name="house"><use template="door" name="door"><set slots="bell" opened="sign:Teller.Ring"/></use></node>)");
    Door& door = *templates.copy("house", stage.root())->child("door")->component<Door>();
    told();
    door.opened.call(door);
    CHECK(told() == "sign.rang ");
    CHECK(door.slots.size() == 1);
}

TEST_CASE_FIXTURE(SceneFixture, "a file becomes nodes with their fields, lists, paths and handlers") {
    templates.load("slot", "<node name='slot'><node name='lab'><Teller word='old'/></node></node>");
    templates.load("door", R"(<node name="door"><Door start="/begin" slots="a b" opened="Door.Nothing bell:Teller.Ring" colour="#ff800080">
        <step at="0.5" sound="win"/><step sound="lose"/></Door>
        <node name="begin" at="1 2 3"/><node name="sign" turn="0 90"/><node name="bell"><Teller/></node>
        <use template="slot" name="a"><set path="lab" word="new" active="false"/></use><use template="slot" name="b" at="7"/></node>)");
    Node& door = *templates.copy("door", stage.root());
    REQUIRE(templates.errors.size() == 1);  // Door.Nothing
    Door& made = *door.component<Door>();
    CHECK(made.start->localPosition() == Vec3{1, 2, 3});
    CHECK(made.slots.at(1)->localPosition() == Vec3{7, 0, 0});
    CHECK(made.steps.at(0).sound == "win");
    CHECK(made.colour.a == doctest::Approx(0.5).epsilon(0.01));
    CHECK(door.child("a/lab")->component<Teller>()->word == "new");
    CHECK(!door.child("a/lab")->shown());
    told();
    made.opened.call(made);
    CHECK(told() == "bell.rang ");

    SUBCASE("a made node can be copied again as its file has it") {
        door.child("a/lab")->component<Teller>()->word = "changed";
        Ref<Node> again = templates.copy(*door.child("a"), door);
        CHECK(again->child("lab")->component<Teller>()->word == "new");
    }
}
TEST_CASE_FIXTURE(SceneFixture, "components and records take the attributes of their styles, then their own") {
    templates.load("styles", "<styles><style name='loud' sound='gong'/><style name='late' at='0.9'/><style name='rude' word='oi'/></styles>");
    templates.load("house", R"(<node name="house"><Teller style="rude"/><node name="door"><node name="sign"/><node name="bell"><Teller/></node>
        <Door><step style="loud late"/><step style="loud late" at="0.1"/></Door></node></node>)");
    const Node& house = *templates.copy("house", stage.root());
    const Door& door = *house.child("door")->component<Door>();
    CHECK(templates.errors.empty());
    CHECK(house.component<Teller>()->word == "oi");
    CHECK(door.steps.at(0).sound == "gong");
    CHECK(door.steps.at(0).at == 0.9f);
    CHECK(door.steps.at(1).at == 0.1f);
}
TEST_CASE_FIXTURE(SceneFixture, "a wrong name in content is told with file and line") {
    struct Case {
        const char *what, *text, *error;
    };
    const Case cases[] = {
        {"component", "<node>\n<Tellr/></node>", "t.xml:2: no component \"Tellr\""},
        {"field", "<node>\n\n<Teller wrd='a'/></node>", "t.xml:3: Teller has no field \"wrd\""},
        {"value", "<node>\n<node at='here'/></node>", "t.xml:2: at=\"here\" should be up to three numbers"},
        {"colour", "<node><Door colour='#12345'/><node name='sign'/><node name='bell'><Teller/></node></node>",
         "t.xml:1: colour=\"#12345\" should be a colour, #rrggbb"},
        {"path", "<node><Door start='/a'/><node name='sign'/><node name='bell'><Teller/></node></node>", "t.xml:1: start=\"/a\" leads to no node"},
        {"child", "<node><Door/><node name='sign'/>\n<node name='bell'/></node>", "t.xml:1: Door needs a child \"bell\" with Teller"},
        {"layer", "<node layer='Rood'/>", "t.xml:1: no layer \"Rood\""},
        {"template", "<node>\n<use template='none'/></node>", "t.xml:2: no template \"none\""},
        {"itself", "<node><use template='t'/></node>", "t.xml:1: template \"t\" contains itself"},
        {"set", "<node><use template='u'><set path='lab'\n txt='1'/></use></node>", "t.xml:1: no component has \"txt\"; say Component.field"},
        {"syntax", "<node>\n<a></node>", "t.xml:2: Start-end tags mismatch"},
        {"doctype", "<!DOCTYPE x>\n<node/>", "t.xml:1: !DOCTYPE is not allowed"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        Templates own("/nowhere");
        own.load("u", "<node><node name='lab'><Teller/></node></node>");
        own.load("t", c.text);
        own.copy("t", make("p"));
        REQUIRE(own.errors.size() >= 1);
        CHECK(own.errors[0] == c.error);
    }
}

static int countNodes(const Node& node) {
    int count = 1;
    for (const Node& child : node.children())
        count += countNodes(child);
    return count;
}
// A downloaded hero brings templates: a few lines of such ones would fill the memory.
TEST_CASE_FIXTURE(SceneFixture, "templates that use each other twice end at a budget") {
    for (int i = 0; i < 19; ++i)
        templates.load(textOf("t{}", i), textOf("<node><use template='t{}'/><use template='t{}'/></node>", i + 1, i + 1));
    templates.load("t19", "<node/>");
    CHECK(countNodes(*templates.copy("t0", stage.root())) <= Budget::TEMPLATE_NODES);
    CHECK(templates.errors.size() == 1);
}

TEST_CASE_FIXTURE(SceneFixture, "handlers may be edited while they run, and stand there once") {
    Teller &first = teller(make("a", nullptr, true)), &second = teller(make("b", nullptr, true));
    Handlers handlers;
    told();
    static Handlers* edited;
    edited = &handlers;
    struct Guide : Component {
        void Once() {
            edited->remove(this, &Guide::Once);
            node().send("Ring");
        }
        void Last() { edited->clear(); }
        static void describe(Description<Guide>& d) { d.plain(); }
    };
    Guide& guide = *first.node().add<Guide>();
    handlers.add(&guide, &Guide::Once);
    handlers.add(&second, &Teller::Ring);
    handlers.add(second, "Ring");
    handlers.call(first);
    CHECK(told() == "a.rang b.rang ");
    handlers.call(first);
    CHECK(told() == "b.rang ");
    REQUIRE(handlers.named(first).size() == 1);
    CHECK(handlers.named(first)[0].operation == "Ring");

    handlers.remove(&second, &Teller::Ring);
    CHECK(handlers.empty());
    handlers.add(&guide, &Guide::Last);
    handlers.add(&second, &Teller::Ring);
    handlers.call(first);
    CHECK(told() == "");
}
