#include "engine/app/ScreenCommands.h"
#include "engine/app/Game.h"
#include "engine/base/Fault.h"
#include "engine/draw/Image.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Panel.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/TouchArea.h"
#include <SDL.h>
#include <algorithm>
#include <cmath>

static constexpr int TAP_FRAMES = 3, AFTER_TAP = 2;

ScreenCommands::ScreenCommands(Driver& driver, Game& game) : driver(driver), game(game) {
    using Given = const Driver::Arguments&;
    driver.add("screens", "the shown screens, bottom to top", [this](Given) { return screens(); });
    driver.add("widgets [SCREEN]", "what is visible on the top screen, or on that one; a box is left, bottom, right, top on the canvas",
               [this](Given given) { return widgets(given); });
    driver.add("until panel|text NAME SECONDS", "runs at real speed until that screen or text shows", [this](Given given) { return until(given); });
    driver.add("tap [NAME|X Y]", "taps a widget by name or path, or a point of the canvas; without one, the last place again",
               [this](Given given) { return tap(given); });
    driver.add("drag X Y X2 Y2 [SECONDS]", "drags a finger across the canvas", [this](Given given) { return drag(given); });
    driver.add("touch down|move|up X Y", "one phase of a touch", [this](Given given) { return touch(given); });
    driver.add("wheel X Y NOTCHES", "turns the mouse wheel there; below 0 scrolls down", [this](Given given) { return wheel(given); });
    driver.add("swipe left|right|up|down", "swipes across the middle of the canvas", [this](Given given) { return swipe(given); });
    driver.add("key NAME", "presses and releases a key; Escape is the back key", [this](Given given) { return key(given); });
    driver.add("type TEXT", "types into the selected input field", [this](Given given) { return type(given); });
    driver.add("typing", "whether the system's text input is on; an input method then gets the keys first",
               [](Given) { return Json::object().with("typing", SDL_IsTextInputActive() == SDL_TRUE); });
    driver.add("shot FILE.png", "saves a screenshot, with smooth edges", [this](Given given) { return shot(given, true); });
    driver.add("plainshot FILE.png", "saves one that is exactly what the window shows", [this](Given given) { return shot(given, false); });
}

// --- What is shown ---

// The outermost panel around a widget: its screen.
static Node& screenOf(Node& node) {
    Node* screen = &node;
    for (Ref<Node> above = &node; above; above = above->parent())
        if (above->component<Panel>())
            screen = above.get();
    return *screen;
}
static std::string pathBelow(const Node& screen, Node& node) {
    std::string path = node.name;
    for (Ref<Node> above = node.parent(); above && &node != &screen && above.get() != &screen; above = above->parent())
        path = above->name + "/" + path;
    return path;
}
static std::string pathOf(Node& node) { return pathBelow(screenOf(node), node); }

static std::vector<Node*> shownScreens(Canvas& canvas) {
    std::vector<Node*> screens;
    for (const Canvas::Shown& shown : canvas.arrange()) {
        Node* screen = &screenOf(shown.widget->node());
        if (screen->component<Panel>() && std::find(screens.begin(), screens.end(), screen) == screens.end())
            screens.push_back(screen);
    }
    return screens;
}
Json ScreenCommands::screens() {
    Json names = Json::list();
    for (const Node* screen : shownScreens(game.canvas))
        names.add(screen->name);
    return Json::object().with("screens", names);
}

static Json listOf(std::initializer_list<float> values) {
    Json list = Json::list();
    for (const float value : values)
        list.add(int(std::lround(value)));
    return list;
}
// What is seen of a widget, on the canvas. Of a text, only its letters count.
static Area boxOf(const Canvas& canvas, const Canvas::Shown& shown) {
    Area area = shown.widget->area();
    if (shown.widget->is(typeOf<Label>)) {
        const Label& label = static_cast<const Label&>(*shown.widget);
        Vec2 side = placeOf(label.pivot);
        if (label.align != Label::Align::AsPivot)
            side.x = float(int(label.align) - 1) / 2;
        const Vec2 spare = area.size() - label.printed();
        area.low = area.low + Vec2{spare.x * side.x, spare.y * side.y};
        area.high = area.low + label.printed();
    }
    const Placement& placement = shown.widget->node().placement();
    const Vec2 low = canvas.fromWorld(placement.point({area.low.x, area.low.y, 0}));
    const Vec2 high = canvas.fromWorld(placement.point({area.high.x, area.high.y, 0}));
    return Area{{min(low.x, high.x), min(low.y, high.y)}, {max(low.x, high.x), max(low.y, high.y)}} & shown.clip;
}
static Json describe(Canvas& canvas, const Node& screen, const Canvas::Shown& shown) {
    Node& node = shown.widget->node();
    const Ref<Label> label = node.component<Label>();
    const Ref<Sprite> sprite = node.component<Sprite>();
    const Ref<TouchArea> area = node.component<TouchArea>();
    Json json = Json::object().with("path", pathBelow(screen, node)).with("name", node.name);
    if (label)
        json.set("text", label->text());
    if (sprite)
        json.set("picture", sprite->picture());
    const Vec2 at = canvas.fromWorld(node.worldPosition());
    const Area box = boxOf(canvas, shown);
    json.set("at", listOf({at.x, at.y}));
    json.set("box", listOf({box.low.x, box.low.y, box.high.x, box.high.y}));
    if (area)
        json.set("enabled", area->on());
    return json;
}
Json ScreenCommands::widgets(const Driver::Arguments& given) {
    const std::vector<Node*> screens = shownScreens(game.canvas);
    Node* wanted = screens.empty() ? nullptr : screens.back();
    if (given.count()) {
        wanted = nullptr;
        for (Node* screen : screens)
            if (screen->name == given.text(0))
                wanted = screen;
        require(wanted, "no shown panel %s", given.text(0).c_str());
    }
    Json list = Json::list();
    std::vector<Node*> listed;
    for (const Canvas::Shown& shown : game.canvas.arrange()) {
        Node& node = shown.widget->node();
        if (&screenOf(node) != wanted || &node == wanted || shown.fade.a <= 0 || std::find(listed.begin(), listed.end(), &node) != listed.end())
            continue;
        listed.push_back(&node);
        list.add(describe(game.canvas, *wanted, shown));
    }
    return Json::object().with("widgets", list);
}
Json ScreenCommands::until(const Driver::Arguments& given) {
    const std::string& kind = given.text(0);
    require(kind == "panel" || kind == "text", "until panel NAME S, or until text TEXT S");
    const std::string& wanted = given.text(1);
    auto shows = [&] {
        for (const Canvas::Shown& shown : game.canvas.arrange()) {
            const Ref<Label> label = shown.widget->node().component<Label>();
            if (kind == "panel" ? screenOf(shown.widget->node()).name == wanted
                                : label && shown.fade.a > 0 && label->text().find(wanted) != std::string::npos)
                return true;
        }
        return false;
    };
    return Driver::ok(driver.until(shows, given.number(2)));
}
Json ScreenCommands::shot(const Driver::Arguments& given, bool smooth) {
    require(game.picture(smooth).toFile(given.rest(0)), "%s can't be written", given.rest(0).c_str());
    return Driver::ok();
}

// --- What a player does ---

Vec2 ScreenCommands::pixel(Vec2 point) const { return game.window.screen.toPixel(point); }

Vec2 ScreenCommands::placeOf(const std::string& name) {
    TouchArea* found = nullptr;
    Vec2 place;
    for (const Canvas::Shown& shown : game.canvas.arrange()) {
        if (!shown.widget->is(typeOf<TouchArea>) || shown.fade.a <= 0)
            continue;
        Node& node = shown.widget->node();
        const std::string path = "/" + pathOf(node);
        if (node.name != name && !path.ends_with("/" + name))
            continue;
        require(!found, "several things are called %s; say more of the path", name.c_str());
        found = static_cast<TouchArea*>(shown.widget);
        const Vec2 middle = found->touched().centre();
        place = game.canvas.fromWorld(node.placement().point({middle.x, middle.y, 0}));
    }
    require(found, "nothing to tap is called %s", name.c_str());
    require(found->on(), "%s is switched off", name.c_str());
    const Ref<TouchArea> reached = game.fingers.under(place);
    const std::string by = reached ? " by " + pathOf(reached->node()) : "";
    require(reached == Ref<TouchArea>(found), "%s", (name + " is covered" + by).c_str());
    return place;
}
Json ScreenCommands::tap(const Driver::Arguments& given) {
    const Vec2 at = pixel(given.count() == 0                        ? game.fingers.lastPoint()
                          : given.count() == 2 && given.isNumber(0) ? Vec2{float(given.number(0)), float(given.number(1))}
                                                                    : placeOf(given.rest(0)));
    game.input.pushDown(0, at);
    driver.frames(TAP_FRAMES);
    game.input.pushUp(0, at);
    driver.frames(AFTER_TAP);
    return Driver::ok();
}
void ScreenCommands::slide(Vec2 from, Vec2 to, double seconds) {
    const int frames = max(int(seconds / Driver::FRAME + 0.5), 1);
    game.input.pushDown(0, pixel(from));
    driver.frames(1, !game.window.offscreen());
    for (int i = 1; i <= frames; ++i) {
        game.input.pushMove(0, pixel(from + (to - from) * (float(i) / float(frames))));
        driver.frames(1, !game.window.offscreen());
    }
    game.input.pushUp(0, pixel(to));
    driver.frames(AFTER_TAP, !game.window.offscreen());
}
Json ScreenCommands::drag(const Driver::Arguments& given) {
    slide({float(given.number(0)), float(given.number(1))}, {float(given.number(2)), float(given.number(3))}, given.number(4, 0.3));
    return Driver::ok();
}
Json ScreenCommands::touch(const Driver::Arguments& given) {
    const std::string& phase = given.text(0);
    require(phase == "down" || phase == "move" || phase == "up", "touch down, move or up");
    const Vec2 at = pixel({float(given.number(1)), float(given.number(2))});
    if (phase == "down")
        game.input.pushDown(0, at);
    else if (phase == "move")
        game.input.pushMove(0, at);
    else
        game.input.pushUp(0, at);
    driver.frames(1);
    return Driver::ok();
}
Json ScreenCommands::wheel(const Driver::Arguments& given) {
    game.input.pushMove(Input::MOUSE, pixel({float(given.number(0)), float(given.number(1))}));
    game.input.pushWheel(float(given.number(2)));
    driver.frames(1);
    return Driver::ok();
}
Json ScreenCommands::swipe(const Driver::Arguments& given) {
    const std::string& way = given.text(0);
    const Vec2 by = way == "left" ? Vec2{-200, 0} : way == "right" ? Vec2{200, 0} : way == "up" ? Vec2{0, 200} : Vec2{0, -200};
    require(way == "down" || by.y >= 0, "swipe left, right, up or down");
    slide(by * -0.5f, by * 0.5f, 0.1);
    return Driver::ok();
}
Json ScreenCommands::key(const Driver::Arguments& given) {
    const Key key = keyNamed(given.text(0));
    require(key != Key::None, "no key %s", given.text(0).c_str());
    game.input.pushKey(key, true);
    driver.frames(AFTER_TAP, !game.window.offscreen());
    game.input.pushKey(key, false);
    driver.frames(1, !game.window.offscreen());
    return Driver::ok();
}
Json ScreenCommands::type(const Driver::Arguments& given) {
    game.input.pushText(given.rest(0));
    driver.frames(AFTER_TAP, !game.window.offscreen());
    return Driver::ok();
}
