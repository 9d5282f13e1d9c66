#include "engine/widgets/Toggle.h"
#include "game/ui/guide/VexUIGuidItem.h"
#include "game/ui/guide/VexUIGuidItemUI.h"
#include "game/ui/guide/VexUIGuidManager.h"
#include "tests/game/PanelFixture.h"
#include <doctest/doctest.h>

namespace {
struct Guided : PanelFixture {
    static std::string step(const char* name, int x, int group, int index) {
        return textOf("<node name='{}Step' at='{}'> <VexUIGuidItem groupId='{}' index='{}'/> <node name='{}'> <Toggle size='80 80'/> </node> </node>",
                      name, x, group, index, name);
    }
    // Whether a touch on this switch reaches it.
    bool reaches(const char* name) {
        Toggle& toggle = *canvas.root().below(name)->component<Toggle>();
        frames();
        if (fingers.under(canvas.fromWorld(toggle.node().worldPosition())).get() != &toggle)
            return false;
        tap(name);
        return true;
    }
};
}  // namespace

TEST_CASE_FIXTURE(Guided, "the guide leads through two screens in the order of its steps, and only the step can be tapped") {
    layout("First", "<node name='First'>" + step("one", 0, 1, 1) + step("stranger", 200, 2, 2) + "</node>");
    layout("Second", "<node name='Second'>" + step("three", -200, 1, 3) + step("two", 200, 1, 2) + "</node>");
    VexUIGuidManager& guide = *scene.templates.copy("screens/kit/tap_guide", canvas.root())->component<VexUIGuidManager>();
    panels.ShowPanel("First");
    CHECK(reaches("stranger"));
    guide.ShowGuid(panels.GetTopPanel()->componentBelow<VexUIGuidItem>());
    CHECK(!reaches("stranger"));
    CHECK(reaches("one"));

    panels.ShowPanel("Second", 100);
    guide.CheckPanel(*panels.GetTopPanel());
    CHECK(!reaches("three"));
    CHECK(reaches("two"));
    guide.FinishGuid(2);
    guide.CheckNeedGuid();
    CHECK(!reaches("two"));
    CHECK(reaches("three"));

    guide.CheckNeedGuid();
    CHECK(!guide.isGuiding());
    CHECK(reaches("two"));
    CHECK(canvas.root().below("one")->component<Toggle>()->depth == 0);
}

TEST_CASE_FIXTURE(Guided, "a guide of one step ends with the tap on its button") {
    layout("Page", "<node name='Page'> <VexUIGuidItemUI container='oneStep'/>" + step("one", 0, 0, 0) + step("other", 200, 0, 0) + R"(
        <node name='rlContent' active='false'>
          <node name='spShader'> <Sprite size='720 1280' depth='50'/> <TouchArea depth='50'/> </node> <node name='spFinger'> <Sprite/> </node>
        </node> </node>)");
    panels.ShowPanel("Page");
    VexUIGuidItemUI& guide = *panels.GetTopPanel()->component<VexUIGuidItemUI>();
    guide.Show();
    CHECK(guide.isForceShow());
    CHECK(!reaches("other"));
    CHECK(reaches("one"));
    CHECK(!guide.isShow());
    CHECK(reaches("other"));
}
