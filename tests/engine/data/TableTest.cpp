/*
 * Tests how a Table takes its rows from XML, which texts it refuses, what it falls back on, and
 * whether written rows read back the same. Reward and Goods are sample rows whose describe() ties
 * element names to fields. Some tests pass a text straight to read(); others put texts into Given,
 * from which the table fetches them by number when it is first asked for a row or told to reload.
 * Hearing collects the log lines that the tests compare.
 */
#include "engine/data/Table.h"
#include "engine/data/Budget.h"
#include "engine/data/Records.h"
#include "tests/engine/Hearing.h"
#include <doctest/doctest.h>
#include <random>

namespace {
// The default level 7 shows whether a list was missing, which keeps it, or was given.
struct Reward {
    int id = 0, nums = 1;
    std::vector<int> levels = {7};
    static void describe(Description<Reward>& d);
};
// Has fields of many kinds, a list of nested rows among them. The defaults "none" and 10 differ
// from empty and zero, so a test can tell a field that was left alone from one that was read as
// nothing.
struct Goods {
    int id = 0, itemId = 0;
    std::string name = "none";
    float time = 10;
    bool sold = false;
    std::vector<std::string> words;
    std::vector<Reward> items;
    Vec3 camera;
    static void describe(Description<Goods>& d);
    // Returns the name of the field that breaks the rule, which the log line then shows with its
    // value, or null if the row is fine.
    static const char* broken(const Goods& row) { return row.time <= 0 ? "time" : nullptr; }
};
void Reward::describe(Description<Reward>& d) { d.field("id", &Reward::id).field("nums", &Reward::nums).field("levels", &Reward::levels); }
void Goods::describe(Description<Goods>& d) {
    d.field("id", &Goods::id)
        .field("itemId", &Goods::itemId)
        .field("name", &Goods::name)
        .field("time", &Goods::time)
        .field("sold", &Goods::sold)
        .field("words", &Goods::words)
        .field("items", &Goods::items)
        .field("camera", &Goods::camera);
}
// The rows a table has before any text is accepted. An itemId of 50 tells the built-in row 5 from
// one read from a text without an itemId, which has 0.
const std::vector<Goods> BUILT_IN = {{.id = 4, .itemId = 40}, {.id = 5, .itemId = 50}};

// Supplies the tables' texts from the test, the newest copy first.
struct Given : Tables {
    std::vector<std::string> copies;
    // The numbers of the copies reported as damaged, in the order of the reports.
    std::vector<int> found;
    bool copy(const std::string& name, int number, std::string& text, std::string& file) override {
        // False says that there is no such copy, which ends the search through older ones.
        if (number >= int(copies.size()))
            return false;
        text = copies.at(std::size_t(number));
        file = name + ".xml";
        return true;
    }
    void damaged(const std::string&, int number, const std::string&) override { found.push_back(number); }
};
}  // namespace

TEST_CASE("a table is read whole: nested lists, what is missing, what is unknown") {
    Table<Goods> table("goods", BUILT_IN, &Goods::id, &Goods::broken);
    // The id has spaces around it, a comment cuts the name in two, and future and Other belong to
    // no field. The empty time keeps its default, whereas an empty string in words is an entry of
    // its own.
    REQUIRE(table.read(R"(<ArrayOfGoods>
        <Goods><id> 3 </id><future>x</future><name>金币 &amp; <!-- two parts -->更多</name><sold>1</sold><time/>
            <words><string>a b</string><string/></words>
            <items><Reward><id>1</id><levels><int>4</int><int>5</int></levels></Reward><Other/><Reward/></items>
            <camera><float>1</float><float>-2.5</float><float>3</float></camera></Goods>
        <!-- nothing --><Goods><id>-9</id></Goods></ArrayOfGoods>)",
                       "goods.xml"));
    REQUIRE(table.rows().size() == 2);
    const Goods& row = *table.row(3);
    CHECK(row.name == "金币 & 更多");
    CHECK(row.sold);
    CHECK(row.time == 10);
    CHECK(row.words == std::vector<std::string>{"a b", ""});
    REQUIRE(row.items.size() == 2);
    CHECK(row.items.at(0).levels == std::vector<int>{4, 5});
    // An empty Reward still makes an item, with all its defaults.
    CHECK(row.items.at(1).levels == std::vector<int>{7});
    CHECK(row.camera == Vec3{1, -2.5f, 3});
    CHECK(table.row(-9)->name == "none");
    // The built-in rows are replaced, not added to, so row 4 is gone.
    CHECK(!table.row(4));
}
TEST_CASE("a row that breaks a rule is left out, with one line that names it") {
    Hearing log;
    Table<Goods> table("goods", BUILT_IN, &Goods::id, &Goods::broken);
    CHECK(table.read(
        "<ArrayOfGoods><Goods><id>1</id></Goods>\n<Goods><id>2</id><time>-1</time></Goods><Goods><id>1</id><itemId>8</itemId></Goods></ArrayOfGoods>",
        "goods.xml"));
    // Only the row with the bad time is dropped. Both rows with the key 1 stay, and row(1) finds
    // the first, whose itemId is still 0.
    CHECK(table.rows().size() == 2);
    CHECK(table.row(1)->itemId == 0);
    CHECK(log.lines == std::vector<std::string>{"goods.xml:2: Goods \"2\" is left out: time is \"-1\"", "table goods: two rows have the key 1"});
}
TEST_CASE("a row can be put right as it is read") {
    Hearing log;
    // Runs on each row after its fields are read, so the itemId 1 in the text gives way to 10 * 7
    // = 70. Its answer decides whether the row stays, as with broken().
    const auto mend = [](Goods& row) -> const char* {
        row.itemId = 10 * row.id;  // follows from another field
        return Goods::broken(row);
    };
    // The plus turns the lambda into a plain function pointer.
    Table<Goods> table("goods", BUILT_IN, &Goods::id, +mend);
    CHECK(
        table.read("<ArrayOfGoods><Goods><id>7</id><itemId>1</itemId></Goods><Goods><id>8</id><time>-1</time></Goods></ArrayOfGoods>", "goods.xml"));
    CHECK(table.row(7)->itemId == 70);
    CHECK(!table.row(8));
}
TEST_CASE("what is damaged changes nothing, and the next best copy is taken") {
    struct Case {
        std::string what;
        const char *text, *line;
    };
    std::string broken = "<ArrayOfGoods>", many = broken;
    for (std::size_t row = 0; row <= Budget::TABLE_ROWS; ++row)
        many += "\n<Goods><id>5</id></Goods>";
    for (std::size_t row = 0; row <= Budget::BROKEN_ROWS; ++row)
        broken += "\n<Goods><id>3</id><time>-1</time></Goods>";
    many += "</ArrayOfGoods>";
    broken += "</ArrayOfGoods>";
    // The cases point into many and broken, so neither string may change from here on.
    const Case cases[] = {
        {"too many rows", many.c_str(), "goods.xml:20002: it has more than 20000 rows"},
        {"too many broken rows", broken.c_str(),
         "goods.xml:22: it has more than 20 broken rows, as in line 2: Goods \"3\" is left out: time is \"-1\""},
        {"cut off", "<ArrayOfGoods><Goods><id>1</id>", "goods.xml:1: Start-end tags mismatch"},
        {"no number", "<ArrayOfGoods>\n<Goods><id>1x</id></Goods></ArrayOfGoods>", "goods.xml:2: id should be a whole number, not \"1x\""},
        {"too large a number", "<ArrayOfGoods><Goods><id>99999999999</id></Goods></ArrayOfGoods>",
         "goods.xml:1: id should be a whole number, not \"99999999999\""},
        {"an error page", "<html><body/></html>", "goods.xml:1: html should be ArrayOfGoods"},
        {"a document type", "<!DOCTYPE x><ArrayOfGoods/>", "goods.xml:1: !DOCTYPE is not allowed"},
        {"first bytes that look like another encoding", "<\x01<\x01<\x01", "goods.xml:1: Could not determine tag type"},
        {"nothing", "", "goods.xml:1: No document element found"},
        {"not a single row, where the game needs some", "<ArrayOfGoods><Other/></ArrayOfGoods>", "goods.xml:1: there is no Goods in it"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        Hearing log;
        Given given;
        Table<Goods> table("goods", BUILT_IN, &Goods::id, &Goods::broken);
        // Makes the last case an error; its text is well-formed but has no Goods.
        table.needsRows = true;
        given.copies = {c.text};
        // The first question loads the table. The one copy is damaged, so the built-in rows stay.
        CHECK(table.row(5)->itemId == 50);  // the built-in rows
        given.copies = {c.text, "<ArrayOfGoods><Goods><id>5</id></Goods></ArrayOfGoods>"};
        // Now the newest copy fails again and the second is taken, whose row 5 has the default
        // itemId 0.
        given.reload("goods");
        CHECK(table.row(5)->itemId == 0);
        given.copies = {c.text};
        given.reload("goods");
        // With no good copy left, the rows of the last good one stay; the built-in ones don't come
        // back, or this would be 50.
        CHECK(table.row(5)->itemId == 0);
        // Each of the three loads reported copy 0, and the good copy 1 was never reported.
        CHECK(given.found == std::vector<int>{0, 0, 0});
        CHECK(log.lines.at(0) == c.line);
    }
}
TEST_CASE("listeners hear of new rows, and old rows can be read meanwhile") {
    struct Ear : TableListener {
        int heard = 0;
        void reloaded(AnyTable&) override { ++heard; }
    } ear;
    Given given;
    Table<Goods> table("goods", BUILT_IN, &Goods::id);
    table.listeners.push_back(&ear);
    // The root is the row itself, without a list around it, which is how record() gets its single
    // row.
    given.copies = {"<Goods><id>7</id><name>one</name></Goods>"};
    const Goods& old = *table.record();
    CHECK(old.name == "one");
    // The first load isn't news to listeners; only a reload is.
    CHECK(ear.heard == 0);
    given.copies = {"<Goods><id>8</id><name>two</name></Goods>"};
    given.reload("other");
    CHECK(ear.heard == 0);
    given.reload("goods");
    CHECK(ear.heard == 1);
    // The reference taken before the reload must still be valid and unchanged, so the table may
    // not free or overwrite old rows at once.
    CHECK(old.name == "one");
    CHECK(table.record()->name == "two");
}
TEST_CASE("what is written reads as the same") {
    std::vector<Goods> list(2), again;
    // Holds what is easily lost in writing: spaces at both ends, markup characters, a float
    // without an exact binary form, an empty string and an empty list.
    list[0] = {3, 4, " <a> & \"b\" 金 ", 0.1f, true, {"x", ""}, {{1, 2, {}}, {3, 4, {5}}}, {1, 2.5f, -3}};
    const std::string text = writeXml(list);
    std::string error;
    REQUIRE(readXml(text, again, error));
    // Goods has no comparison of its own, so the texts stand for the rows.
    CHECK(writeXml(again) == text);
    CHECK(again.at(0).name == list[0].name);
    CHECK(again.at(0).time == 0.1f);
    // An empty list must be written as such; if it were left out, reading would bring back the
    // default 7.
    CHECK(again.at(0).items.at(0).levels.empty());
    CHECK(text.find("<camera>\n      <float>1</float>") != text.npos);
    CHECK(!readXml("<Goods/>", again, error));
    // A refused text leaves the list as it was.
    CHECK(again.size() == 2);
}

TEST_CASE("damaged copies of a table are read as something or refused, never half taken") {
    Hearing log;
    const std::vector<Goods> list = {{1, 2, "金币", 0.5f, true, {"a", "b"}, {{3, 4, {5, 6}}}, {1, 2, 3}}, {.id = 2}};
    const std::string whole = writeXml(list);
    // A fixed seed, so every run damages the texts in the same way.
    std::mt19937 chance(9);
    int refused = 0;
    for (int round = 0; round < 3000; ++round) {
        // Every third round cuts the text at a random place; the others keep its full length.
        std::string text = whole.substr(0, round % 3 ? whole.size() : chance() % whole.size());
        // The limit is drawn anew before each pass, so zero to three bytes are overwritten, and
        // the higher numbers are rarer.
        for (unsigned i = 0; i < chance() % 4 && !text.empty(); ++i)
            text[chance() % text.size()] = char(chance());
        Table<Goods> table("goods", BUILT_IN, &Goods::id);
        if (!table.read(text, "goods.xml")) {
            ++refused;
            CHECK(table.rows().size() == 2);
            // The written list has two rows as well, so the count alone wouldn't show that the
            // built-in rows are still there.
            CHECK(table.row(5)->itemId == 50);
        }
    }
    // Just 1000 of the 3000 rounds cut the text, so some must have been refused for overwritten
    // bytes alone.
    CHECK(refused > 1000);
}
