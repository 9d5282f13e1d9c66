#include "game/older/levels/LevelNode.h"
#include "engine/app/Input.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Canvas.h"
#include "engine/widgets/Fingers.h"
#include "engine/widgets/TouchArea.h"
#include "game/level_map/ModelLevelPosition.h"

Ref<Node> LevelNode::levelUnder(Vec2 ofCanvas) {
    const Ref<TouchArea> area = Fingers::current().under(ofCanvas);
    return area && area->node().name.starts_with("Level") ? &area->node() : nullptr;
}
static void writeBack(const Ref<Node>& parent, std::vector<Vec2>& places) {
    if (!parent)
        return;
    places.resize(max(places.size(), std::size_t(parent->children().count())));
    auto place = places.begin();
    for (Node& child : parent->children())
        *place++ = {child.localPosition().x, child.localPosition().y};
}
void LevelNode::inputStep() {
    if (Input::current().touches().empty())
        return;
    const Touch& touch = Input::current().touches().front();
    const Vec2 at = Screen::current().toCanvas(touch.at);
    if (touch.phase == Touch::Began)
        selectedNode = levelUnder(at);
    if (touch.phase == Touch::Ended)
        selectedNode = nullptr;
    if (!selectedNode)
        return;
    const Point place = Canvas::current().toWorld(at);
    selectedNode->setWorldPosition({place.x, place.y, selectedNode->worldPosition().z});
    writeBack(layout->parent, layout->levelNodesPos);
    writeBack(layout->specialParent, layout->specialPos);
    layout->refreshLine();
}

void LevelNode::describe(Description<LevelNode>& d) { FIELDS(d, layout); }
