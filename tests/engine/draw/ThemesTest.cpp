#include "engine/data/Json.h"
#include "engine/draw/Haze.h"
#include "engine/draw/Light.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Templates.h"
#include <doctest/doctest.h>
#include <fstream>
#include <sstream>

static void checkAmounts(const Json& list, Colour colour) {
    CHECK(list[0].real() == doctest::Approx(colour.r));
    CHECK(list[1].real() == doctest::Approx(colour.g));
    CHECK(list[2].real() == doctest::Approx(colour.b));
}
// The models' colours were chosen under this light, and their skies painted to meet this haze.
TEST_CASE("each theme has the light and the haze for which its models were made") {
    std::stringstream text;
    text << std::ifstream("art/road/themes.json").rdbuf();
    Json themes;
    REQUIRE(Json::read(text.str(), themes));
    Stage stage;
    Templates templates("content");
    for (int i = 0; i < themes.size(); ++i) {
        CAPTURE(themes.keyAt(i));
        const Ref<Node> theme = templates.copy("world/themes/" + themes.keyAt(i), stage.root(), false);
        REQUIRE(theme);
        const Json &light = themes[i]["light"], &haze = themes[i]["haze"];
        const Light& made = *theme->componentBelow<Light>();
        checkAmounts(light["towards"], {made.towards.x, made.towards.y, made.towards.z});
        checkAmounts(light["sun"], made.sun);
        checkAmounts(light["above"], made.above);
        checkAmounts(light["below"], made.below);
        CHECK(light["rim"].real() == made.rim);
        CHECK(haze["start"].real() == theme->componentBelow<Haze>()->start);
        CHECK(haze["end"].real() == theme->componentBelow<Haze>()->end);
    }
    CHECK(templates.errors.empty());
}
