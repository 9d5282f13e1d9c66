#include "engine/data/Json.h"
#include <doctest/doctest.h>
#include <random>

static const char* const SAMPLE =
    R"({"status":1,"name":"金币\n","rate":0.50,"list":[1,"2",true,null,{"a":{}}],"id":"0012","big":12345678901234567890123,"status":"7"})";

TEST_CASE("numbers and texts read as either, and what is missing as the default") {
    Json json;
    REQUIRE(Json::read(SAMPLE, json));
    CHECK(json["status"].integer() == 7);  // the last of two
    CHECK(json["rate"].text() == "0.50");
    CHECK(json["rate"].real() == 0.5f);
    CHECK(json["id"].integer() == 12);
    CHECK(json["id"].text() == "0012");
    CHECK(json["name"].integer(5) == 5);
    CHECK(json["big"].integer(5) == 5);
    CHECK(json["list"][0].text() == "1");
    CHECK(json["list"][1].integer() == 2);
    CHECK(json["list"][2].flag());
    CHECK(!json["list"][3]);
    CHECK(!json["list"][9]["a"][-1]);
    CHECK(json["list"][9].text("x") == "x");
    CHECK(json["list"].text("x") == "");
    CHECK(json.keyAt(1) == "name");
}
TEST_CASE("what is written keeps the order of its keys and reads as the same") {
    Json json;
    json.set("z", 1);
    json.set("a", "金\"\x01\xff");
    json.set("list", Json::list());
    json.set("z", 0.1);
    Json inner;
    inner.add(true);
    inner.add({});
    json.set("list", inner);
    CHECK(json.write() == "{\"z\":0.1,\"a\":\"金\\\"\\u0001\xef\xbf\xbd\",\"list\":[true,null]}");
    CHECK(json.write(true) == "{\"z\":0.1,\"a\":\"\\u91d1\\\"\\u0001\\ufffd\",\"list\":[true,null]}");
    Json again;
    REQUIRE(Json::read(json.write(true), again));
    CHECK(again.write() == json.write());
}
TEST_CASE("damaged text changes nothing") {
    Json json = "old";
    std::string error;
    const std::string whole = SAMPLE;
    for (const std::string& text : {std::string(), whole.substr(0, 50), whole + "}", std::string(100'000, '['), std::string("{\"a\":\xff}")}) {
        CHECK(!Json::read(text, json, &error));
        CHECK(error != "");
        CHECK(json.text() == "old");
    }
    std::mt19937 chance(2);
    for (int round = 0; round < 2000; ++round) {
        std::string text = whole;
        for (unsigned i = 0; i <= chance() % 4; ++i)
            text[chance() % text.size()] = char(chance());
        Json fresh;
        if (Json::read(text, fresh))
            fresh.write();  // whatever it is, it must not harm
    }
}
