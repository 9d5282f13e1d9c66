#include "engine/base/Clock.h"
#include "engine/base/Fault.h"
#include "engine/base/Random.h"
#include "engine/base/Settings.h"
#include "tests/engine/Hearing.h"
#include <algorithm>
#include <doctest/doctest.h>
#include <memory>
#include <set>

TEST_CASE("texts are built from any values") {
    CHECK(textOf("{} / {}", 3, 12u) == "3 / 12");
    CHECK(textOf("{:02}:{:.1f} {}", 7, 0.25, 0.1f) == "07:0.2 0.1");
    CHECK(textOf("{{{}}} {}{}", true, 'x', std::string("金")) == "{true} x金");
    CHECK(textOf("{:>4}|{}", "ab", static_cast<const char*>(nullptr)) == "  ab|");
    CHECK_THROWS_AS(textOf("{} {}", 1), Fault);
}
TEST_CASE("texts are read as numbers only when all of them is one") {
    CHECK(intOf(" -12\r\n") == -12);
    CHECK(intOf("+5") == 5);
    CHECK(intOf("5x", 1) == 1);
    CHECK(intOf("", 1) == 1);
    CHECK(intOf("99999999999", 1) == 1);
    CHECK(floatOf("1.5") == 1.5f);
    CHECK(floatOf("1,5", 2) == 2);
    CHECK(floatOf("nan", 2) == 2);
    CHECK(floatOf("-inf", 2) == 2);
}
TEST_CASE("a text falls into its parts") {
    struct Case {
        std::string text;
        std::vector<std::string> parts;
    };
    for (const Case& c : {Case{"1,2,3", {"1", "2", "3"}}, Case{"", {""}}, Case{",", {"", ""}}, Case{"a", {"a"}}, Case{"a,", {"a", ""}}}) {
        CAPTURE(c.text);
        CHECK(std::ranges::equal(Parts(c.text, ',').list(), c.parts));
    }
    CHECK(Parts("3_x__ 7", '_').ints(-1) == std::vector<int>{3, -1, -1, 7});
    const Parts none({}, ',');  // whose text is null: walking over it once had no end
    CHECK(*none.begin() == "");
    CHECK(!(++none.begin() != none.end()));
}
TEST_CASE("a text is trimmed, put in lower case, or made of seconds") {
    CHECK(trimmed("\t a b\r\n") == "a b");
    CHECK(trimmed("  ").empty());
    CHECK(lowerCase("Role_Z金@[") == "role_z金@[");
    CHECK(minutesText(65) == "01:05");
    CHECK(minutesText(6000) == "100:00");
}
struct Service : Current<Service> {};
TEST_CASE("the newest living service is the current one, whichever ends first") {
    auto older = std::make_unique<Service>(), newer = std::make_unique<Service>();
    CHECK(&Service::current() == newer.get());
    SUBCASE("the newer one") {
        newer.reset();
        CHECK(&Service::current() == older.get());
        older.reset();
    }
    SUBCASE("the older one, as when a game takes the place of another") {
        older.reset();
        CHECK(&Service::current() == newer.get());
        newer.reset();
    }
    CHECK(!Service::present());
}
TEST_CASE("a log line stays one line, and a wrong one is told as it stands") {
    Hearing log;
    logWarning("{}", "first\nerror: second");
    logWarning("{} {}", 1);
    CHECK(log.lines == std::vector<std::string>{"first error: second", "{} {}"});
}

TEST_CASE("the calendar counts from the year 1") {
    CHECK(DateTime::of(2014, 1, 1).ticks == 635241312000000000);
    CHECK(DateTime::of(1, 1, 1).ticks == 0);
    const DateTime leap = DateTime::of(2024, 2, 29, 23, 59, 58);
    CHECK(leap.text() == "2024-02-29 23:59:58");
    CHECK((leap + 2).text() == "2024-03-01 00:00:00");
    CHECK(leap.dayOfWeek() == 4);
    CHECK(leap.date().text() == "2024-02-29 00:00:00");
    struct Case {
        std::string text, moment;
    };
    for (const Case& c :
         {Case{"2024-03-05 07:08:09", "2024-03-05 07:08:09"}, Case{"2024-3-5", "2024-03-05 00:00:00"}, Case{"2024/3/5 7:08", "2024-03-05 07:08:00"},
          Case{"2024-03-05T07:08:09", "2024-03-05 07:08:09"}, Case{"2023-02-29", ""}, Case{"2024-13-01", ""}, Case{"2024-03", ""}, Case{"", ""},
          Case{"2024-03-05 24:00:00", ""}, Case{"2024-03-05 07:08:09x", ""}, Case{"2024-03-05 7", ""}, Case{"99999-1-1", ""}}) {
        CAPTURE(c.text);
        DateTime moment;
        CHECK(DateTime::read(c.text, moment) == (!c.moment.empty()));
        if (!c.moment.empty())
            CHECK(moment.text() == c.moment);
    }
}
TEST_CASE("a given date goes on with the time that passes") {
    Clock clock(DateTime::of(2024, 12, 31, 23, 59, 59));
    clock.pass(1.5);
    CHECK(Clock::now().text() == "2025-01-01 00:00:00");
    clock.setForward(3600);
    CHECK(Clock::now().hour() == 1);
    CHECK(Clock::now().millisecond() == 500);
}

TEST_CASE("chance keeps to its bounds, reaches both ends and repeats itself") {
    Random chance(1);
    std::set<int> drawn;
    Vec3 sum;
    for (int i = 0; i < 3000; ++i) {
        drawn.insert(chance.range(-2, 3));
        const float real = chance.range(5.0f, 6.0f);
        CHECK((real >= 5 && real <= 6));
        const Vec3 point = chance.inBall();
        CHECK(length(point) <= 1);
        sum = sum + point;
    }
    CHECK(drawn == std::set<int>{-2, -1, 0, 1, 2});
    CHECK(length(sum) < 150);
    CHECK(chance.range(4, 4) == 4);
    CHECK(chance.range(INT32_MIN, INT32_MAX) < INT32_MAX);
    const std::vector<int> list{7, 8, 9}, none;
    std::set<int> picked;
    for (int i = 0; i < 300; ++i) {
        picked.insert(chance.pick(list));
        CHECK((chance.happens(100) && !chance.happens(0)));
    }
    CHECK(picked == std::set<int>{7, 8, 9});
    CHECK_THROWS(chance.pick(none));
    std::set<std::vector<int>> orders;
    for (int i = 0; i < 300; ++i)
        orders.insert(chance.permutation(4));
    CHECK(orders.size() == 24);
    Random again(1);
    chance.setSeed(1);
    CHECK(chance.permutation(50) == again.permutation(50));
}
TEST_CASE("a separate stream is the same, whatever was drawn meanwhile") {
    Random idle(1), busy(1);
    busy.permutation(50);
    Random first(idle.nextStream()), same(busy.nextStream()), next(busy.nextStream());
    const std::vector<int> order = first.permutation(50);
    CHECK(same.permutation(50) == order);
    CHECK(next.permutation(50) != order);
    busy.setSeed(1);
    CHECK(Random(busy.nextStream()).permutation(50) == order);
}
TEST_CASE("settings are known by name") {
    Settings settings({{"payments", "grant", ""}, {"rate", "1.5", ""}, {"service", "on", ""}});
    CHECK(settings.set("payments=refuse=x") == "");
    CHECK(settings.text("payments") == "refuse=x");
    CHECK(settings.real("rate") == 1.5f);
    CHECK(settings.flag("service"));
    CHECK(settings.set("payment=x") == "no setting \"payment\"");
    CHECK(settings.set("payments") == "\"payments\" should be NAME=VALUE");
    CHECK_THROWS_AS(settings.text("none"), Fault);
}
TEST_CASE("a setting refuses a value that it can't mean, and keeps the old one") {
    Settings settings({{"payments", "grant", "", "grant refuse"}, {"service", "on", ""}, {"channel", "0001", ""}});
    CHECK(settings.set("payments=refused") == "the setting payments must be one of: grant refuse");
    CHECK(settings.text("payments") == "grant");
    CHECK(settings.set("service=no") != "");
    CHECK(settings.set("service=0") == "");
    CHECK(settings.set("channel=seven") == "the setting channel must be a number");
    CHECK(settings.set("channel=7") == "");
}
