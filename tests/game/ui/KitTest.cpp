#include "engine/base/Fault.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ScrollView.h"
#include "game/ui/Listeners.h"
#include "game/ui/kit/CentredRow.h"
#include "game/ui/kit/GrowthColumns.h"
#include "game/ui/kit/RowList.h"
#include "tests/engine/ExpectedFaults.h"
#include "tests/game/PanelFixture.h"

TEST_CASE_FIXTURE(PanelFixture, "a long list keeps only the rows in view") {
    layout("line", "<node name='line'> <Label size='30'/> </node>");
    layout("Ranks", R"(<node name='Ranks'> <node name='view'> <Panel clip='true' size='400 500'/> <ScrollView/>
                         <node name='list' at='0 200'> <RowList row='screens/line' cell='400 100'/> </node> </node> </node>)");
    panels.ShowPanel("Ranks");
    RowList& list = *panels.GetTopPanel()->componentBelow<RowList>();
    const auto number = [](Label& row, int index) { row.setText(std::to_string(index)); };
    list.show<Label>(1000, number);
    CHECK(text("row4") == "4");
    CHECK(!list.rowAt(20));

    list.scrollTo(999);
    frames(30);
    CHECK(text("row999") == "999");
    CHECK(list.rowAt(999)->worldPosition().y < list.rowAt(995)->worldPosition().y);
    CHECK(list.node().children().count() <= 8);

    list.show<Label>(2, number);  // a list that became short scrolls back to its rows
    CHECK(text("row0") == "0");
    CHECK(!list.rowAt(2));
}

TEST_CASE_FIXTURE(PanelFixture, "a price and its word stand in the middle of their button, however long they are") {
    layout("Face", R"(<node name='Face'> <CentredRow gap='10' width='200'/> <node name='icon'> <Sprite size='50 50'/> </node>
                        <node name='price'> <Label size='40'/> </node> <node name='word'> <Label text='购 买' size='40'/> </node> </node>)");
    panels.ShowPanel("Face");
    Node& face = *panels.GetTopPanel();
    const auto edge = [&](const char* item, float side) {
        const Node& node = *face.child(item);
        const Ref<Label> label = node.component<Label>();
        return (node.localPosition().x + side * (label ? label->printed().x : 50) / 2) * face.localScale().x;
    };
    for (const char* price : {"5", "4000", "1234567"}) {
        CAPTURE(price);
        face.child("price")->component<Label>()->setText(price);
        face.component<CentredRow>()->layOut();
        CHECK(edge("icon", -1) == doctest::Approx(-edge("word", 1)));
        CHECK(edge("icon", 1) < edge("price", -1));
        CHECK(edge("price", 1) < edge("word", -1));
        CHECK(edge("word", 1) <= 100.1f);
    }
    face.child("icon")->setActive(false);
    face.component<CentredRow>()->layOut();
    CHECK(edge("price", -1) == doctest::Approx(-edge("word", 1)));
}

TEST_CASE_FIXTURE(PanelFixture, "of the next level's values only the better ones stand out, and a full-grown thing has none") {
    layout("Growth", R"(<node name='Growth'> <GrowthColumns now='attack life' next='attack2 life2' arrows='arrow'/>
                          <node name='attack'> <Label text='20' colour='#0000ff'/> </node> <node name='life'> <Label text='3' colour='#0000ff'/> </node>
                          <node name='attack2'> <Label text='28' colour='#00ff00'/> </node> <node name='life2'> <Label text='3' colour='#00ff00'/> </node>
                          <node name='arrow'/> <node name='stamp' active='false'/> </node>)");
    panels.ShowPanel("Growth");
    Node& page = *panels.GetTopPanel();
    const auto standsOut = [&](const char* name) { return page.child(name)->component<Label>()->colour.g == 1; };
    frames();
    CHECK(standsOut("attack2"));
    CHECK(!standsOut("life2"));

    page.child("attack2")->component<Label>()->setText("20");
    page.component<GrowthColumns>()->showFullGrown(true);
    frames();
    CHECK(!standsOut("attack2"));
    CHECK(page.child("stamp")->active());
    CHECK(!page.child("arrow")->active());

    page.child("attack2")->component<Label>()->setText("30");  // another thing is shown on the same page
    page.component<GrowthColumns>()->showFullGrown(false);
    frames();
    CHECK(standsOut("attack2"));
    CHECK(!page.child("stamp")->active());
}

TEST_CASE_FIXTURE(PanelFixture, "a style gives attributes that the element's own override; an unknown one is an error") {
    layout("Styled", "<node name='Styled'> <Label style='gold onRed' colour='#000000'/> <node name='b'> <Label style='golden'/> </node> </node>");
    panels.ShowPanel("Styled");
    const Label& label = *panels.GetTopPanel()->component<Label>();
    CHECK(label.colour.r == 0);
    CHECK(label.outline.r == doctest::Approx(0x63 / 255.0));
    REQUIRE(scene.templates.errors.size() == 1);
    CHECK(scene.templates.errors[0].ends_with("no style \"golden\""));
    scene.templates.errors.clear();
}

struct Ear : Component {
    Listeners<int>* news = nullptr;
    std::string heard;
    void OnNews(int number) { heard += std::to_string(number); }
    void OnFirstNews(int) {
        news->remove(this, &Ear::OnFirstNews);
        news->call(2);
        news->call(3);
        fail("this listener fails");
    }
    static void describe(Description<Ear>& d) { d.plain(); }
};
// A call within a call once forgot the removed listener too early, and the outer call then skipped the next one.
TEST_CASE_FIXTURE(PanelFixture, "every listener is called, whatever the one before it does") {
    Listeners<int> news;
    Ear& ear = *newNode("ear").add<Ear>();
    ear.news = &news;
    news.add(&ear, &Ear::OnFirstNews);
    news.add(&ear, &Ear::OnNews);
    const ExpectedFaults expected(1);
    news.call(1);
    CHECK(ear.heard == "231");
}
