#include "engine/widgets/InputField.h"
#include "engine/widgets/Label.h"
#include "tests/engine/widgets/TouchFixture.h"
#include <doctest/doctest.h>

namespace {
struct WritingFixture : TouchFixture {
    Node& screen = load("<node name='f'><Teller/><InputField size='400 80' limit='4' placeholder='昵称' selected='Teller.Ring'/></node>");
    InputField& field = *screen.component<InputField>();
    Label& label = *screen.child("Label")->component<Label>();
    void type(const char* text) {
        input.pushText(text);
        frames();
    }
    void hit(Key key) {
        input.pushKey(key, true);
        input.pushKey(key, false);
        frames(2);
    }
};
}  // namespace

TEST_CASE_FIXTURE(WritingFixture, "what a player writes, by whole characters") {
    struct Case {
        const char* what;
        void (*write)(WritingFixture&);
        const char* text;
    };
    const Case cases[] = {
        {"Chinese and letters",
         [](WritingFixture& f) {
             f.type("三路");
             f.type("a");
         },
         "三路a"},
        {"no more than the limit",
         [](WritingFixture& f) {
             f.type("一二三四五");
             f.type("六");
         },
         "一二三四"},
        {"no line breaks", [](WritingFixture& f) { f.type("a\nb\t"); }, "ab"},
        {"back takes one character",
         [](WritingFixture& f) {
             f.type("英雄");
             f.hit(Key::Backspace);
         },
         "英"},
        {"in the middle",
         [](WritingFixture& f) {
             f.type("英雄");
             f.hit(Key::Left);
             f.type("勇");
             f.hit(Key::Delete);
         },
         "英勇"},
        {"at the ends nothing happens",
         [](WritingFixture& f) {
             f.type("雄");
             f.hit(Key::Delete);
             f.hit(Key::Home);
             f.hit(Key::Left);
             f.hit(Key::Backspace);
             f.type("英");
         },
         "英雄"},
        {"keys of the pinyin belong to it",
         [](WritingFixture& f) {
             f.type("我");
             f.input.pushComposing("ni");
             f.frames();
             f.hit(Key::Backspace);
             f.input.pushComposing("");
             f.type("你");
         },
         "我你"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        field.setText("");
        tap({0, 0});
        c.write(*this);
        CHECK(field.text() == c.text);
        CHECK(label.text() == c.text);
        tap({0, 400});
        CHECK(!field.isSelected());
    }
}
TEST_CASE_FIXTURE(WritingFixture, "a field hears only while it is selected, and a touch elsewhere or the back key leaves it") {
    type("x");
    CHECK(field.text() == "");
    tap({0, 0});
    CHECK(told().find("rang") != std::string::npos);
    input.pushComposing("ni");
    frames();
    CHECK(label.text() == "ni");
    CHECK(field.text() == "");
    tap({0, 400});  // what was not finished is gone
    CHECK(label.text() == "");
    tap({0, 0});
    input.pushKey(Key::Escape, true);
    frames();
    CHECK(!field.isSelected());
    CHECK(!input.wentDown(Key::Escape));  // or it would close the screen, too
}
// The back key didn't erase the name that a player was about to change.
TEST_CASE_FIXTURE(WritingFixture, "the caret stands behind a text that was set before the field was shown") {
    screen.setActive(false);
    Node& later = load("<node name='later' active='false'><InputField size='400 80'/></node>");
    InputField& prepared = *later.component<InputField>();
    prepared.setText("勇者");
    later.setActive(true);
    tap({0, 0});
    hit(Key::Backspace);
    type("士");
    CHECK(prepared.text() == "勇士");
}
TEST_CASE_FIXTURE(WritingFixture, "code may write into the field by its label, and the placeholder fills the empty one") {
    Node& hint = *screen.child("Placeholder");
    CHECK(hint.shown());
    label.setText("勇者");
    CHECK(field.text() == "勇者");
    frames();
    CHECK(!hint.shown());
    tap({0, 0});
    type("2");
    CHECK(label.text() == "勇者2");
    label.setText("");
    tap({0, 400});
    CHECK(field.text() == "");
    CHECK(hint.shown());
    field.setPlaceholder("");
    CHECK(hint.component<Label>()->text() == "");
}
