#include "game/modules/ButtonRewiring.h"
#include "engine/base/Logging.h"
#include "engine/scene/Type.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Sprite.h"
#include "game/modules/NimDynamicAtlas.h"
#include <algorithm>

static constexpr const char* HOLDER = "ForceHideButtonModule";

// Below an inactive holder nothing can show it again, and its path no longer matches.
static void hideForGood(Node& target) {
    if (target.parent()->name == HOLDER)
        return;
    target.setActive(false);
    Node& holder = *new Node(HOLDER);
    holder.setActive(false);
    holder.setParent(*target.parent());
    target.setParent(holder);
}

void ButtonRewiring::apply(Node& root) {
    for (const auto& [path, config] : configs) {
        const Ref<Node> target = root.child(path);
        if (!target)
            continue;
        if (config.isHideBtnForce == 1)
            hideForGood(*target);
        else if (config.isHideBtn == 1 || config.isShowBtn == 1)
            target->setActive(config.isHideBtn != 1);
        if (const Ref<Button> button = target->component<Button>())
            rewire(config, *button);
    }
}

void ButtonRewiring::wait(const GameUIPageButtonConfig& config) {
    if (std::vector<std::string>& waiting = waitForTypes[config.newFuncMonoName]; !std::ranges::count(waiting, config.buttonPath))
        waiting.push_back(config.buttonPath);
}

void ButtonRewiring::rewire(const GameUIPageButtonConfig& config, Button& button) {
    const auto type = types.find(config.newFuncMonoName);
    if (!config.newFuncMonoName.empty() && type == types.end())
        return wait(config);
    std::erase(waitForTypes[config.newFuncMonoName], config.buttonPath);
    if (!config.buttonImgAtlas.empty())
        repaint(config, button);
    if (type == types.end() || config.newFuncMethodName.empty() || button.node().component<RewiredClick>())
        return;
    RewiredClick& click = *button.node().add<RewiredClick>();
    click.handler = &type->second(button.node());
    click.method = config.newFuncMethodName;
    click.param = config.param;
    button.clicked.clear();
    button.clicked.add(&click, &RewiredClick::OnClick);
}

void ButtonRewiring::repaint(const GameUIPageButtonConfig& config, Button& button) {
    const Ref<Node> holder = config.buttonImagePath.empty() ? Ref<Node>(&button.node()) : button.node().child(config.buttonImagePath);
    const Ref<Sprite> sprite = holder ? holder->component<Sprite>() : nullptr;
    if (!sprite)
        return;
    const Ref<NimDynamicAtlas> atlas = NimDynamicAtlas::Get(config.buttonImgAtlas);
    if (!atlas)
        return wait(config);
    atlas->SetSprite(sprite, config.buttonImagePic, false);
    if (holder.get() == &button.node())
        button.hoverPicture = button.pressedPicture = button.disabledPicture = config.buttonImagePic;
}

void RewiredClick::OnClick() {
    const Operation* operation = Type::named(handler->className())->operation(method);
    if (!operation)
        return logWarning("{} offers no {}", handler->className(), method);
    operation->call(*handler, param.empty() ? nullptr : &param, param.empty() ? nullptr : &argumentType<std::string>);
}
void RewiredClick::describe(Description<RewiredClick>& d) { d.plain(); }
