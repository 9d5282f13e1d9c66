#include "game/ui/UIManager.h"
#include "engine/app/Input.h"
#include "engine/base/Allocations.h"
#include "engine/base/Fault.h"
#include "engine/base/Logging.h"
#include "engine/data/Preferences.h"
#include "engine/draw/Models.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Type.h"
#include "engine/widgets/Atlases.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Canvas.h"
#include "engine/widgets/Fingers.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/TextureWidget.h"
#include "game/core/FileUtil.h"
#include "game/core/StrayTaps.h"
#include "game/ui/GameScreen.h"
#include "game/ui/PanelChanges.h"
#include "game/ui/PanelRoot.h"
#include "game/ui/UIAlertItem.h"
#include "game/ui/animations/NimAnimation.h"
#include <algorithm>

static constexpr float BURST = 0.2f;         // seconds without another change until they are reported
static constexpr float ASKED = 0.1f;         // seconds in which a panel opens that the player has asked for: some take a frame or two
static constexpr float TIP_INTERVAL = 0.2f;  // seconds between tips raised together
static constexpr float TIP_DRIFT = 30;       // units that a tip moves if its height was given
static constexpr float TIPS_EDGE = 12;       // below the canvas's upper edge
static constexpr float TIPS_Z = -9000;       // in front of every panel

Ref<UIManager> UIManager::instance;

UIManager::~UIManager() { delete changes; }

void UIManager::created() {
    instance = this;
    changes = new PanelChanges;
    prepareUsualPictures();
    if (!UIRoot)
        UIRoot = &Canvas::current().root();
    AlertTipPanel = new Node("AlertTip");
    AlertTipPanel->setLocalPosition({0, 0, TIPS_Z});
    AlertTipPanel->add<Panel>();
    AlertTipPanel->setActive(false);  // active only while there are tips
    AlertTipPanel->setParent(*UIRoot);
    if (Fingers::present())
        Fingers::current().clicked.add(this, &UIManager::onButton);
}

// --- Queries ---

static std::string layoutOf(std::string_view panelName) { return Templates::current().screenNamed(panelName); }

Ref<Node> UIManager::find(const std::vector<Entry>& entries, std::string_view name) {
    for (const Entry& entry : entries)
        if (entry.panel && entry.name == name)
            return entry.panel;
    return nullptr;
}
Ref<Node> UIManager::GetPanel(std::string_view panelName) const { return find(PanelsPool, panelName); }
bool UIManager::IsShown(std::string_view panelName) const {
    const Ref<Node> panel = GetPanel(panelName);
    return panel && std::find(showUIList.begin(), showUIList.end(), panel) != showUIList.end();
}
// A panel that has deactivated itself without HidePanel() is still on the stack, but the player can't see it.
Ref<Node> UIManager::GetTopPanel() const {
    for (std::size_t i = showUIList.size(); i-- > 0;)
        if (showUIList[i] && showUIList[i]->shown())
            return showUIList[i];
    return nullptr;
}
int UIManager::GetTopPanelZ() const {
    const Ref<Node> top = GetTopPanel();
    return top ? int(std::abs(top->localPosition().z)) : 0;
}
Ref<Node> UIManager::GetContainerPanel(Node& obj) const {
    for (Ref<Node> at = &obj; at; at = at->parent())
        if (at->parent() == UIRoot)
            return at;
    return nullptr;
}
void UIManager::CallPanelFunction(std::string_view panelName, std::string_view function) {
    if (const Ref<Node> panel = receiverOf(panelName, function))
        panel->send(function);
}
Ref<Node> UIManager::receiverOf(std::string_view panelName, std::string_view function) const {
    const Ref<Node> panel = GetPanel(panelName);
    const auto answers = [&](const Component* component) { return Type::named(component->className())->operation(function); };
    if (!panel || std::ranges::any_of(panel->parts(), answers))
        return panel;
    logDetail("no component answers {}.{}", panelName, function);
    return {};
}

std::any& UIManager::registeredInterface() {
    if (!implType)
        logWarning("You Must call <RegisterInterface> Before Get!");
    else if (!uiInterface.has_value())
        uiInterface = implType();
    return uiInterface;
}

// --- What screens show of the saved game and the tables ---

static int changesOfSave() { return Preferences::present() ? Preferences::current().changes() : 0; }
static int changesOfFacts() { return changesOfSave() + (FileUtil::instance ? FileUtil::instance->reloads : 0); }

static void refresh(Node& panel) {
    const Ref<AnyScreen> screen = panel.component<AnyScreen>();
    if (!screen)
        return;
    guarded(screen.get(), [&] {
        const int before = changesOfSave();
        screen->refresh();
        require(changesOfSave() == before, "refresh() may only read the saved game, and has changed it");
    });
}
// After all rules of the frame, so that no picture shows the facts before a change beside those after it.
void UIManager::animationStep(float) {
    if (changesOfFacts() == changesShown)
        return;
    Allocations::noteUnsteady();
    for (std::size_t i = 0; i < showUIList.size(); ++i)  // also one that hides itself under another for a while
        if (const Ref<Node> panel = showUIList[i])
            refresh(*panel);
    changesShown = changesOfFacts();
}

// --- Showing ---

// Starts to load the panel's textures in the background: the large ones, and the atlases of what it shows first.
static void prepareAtlases(const Node& node) {
    if (const Ref<Sprite> sprite = node.component<Sprite>(); sprite && sprite->atlas().empty())
        Atlases::current().prepare(sprite->picture());
    for (const Node& child : node.children())
        if (child.active())
            prepareAtlases(child);
}
static void preparePictures(Node& panel) {
    if (!Pictures::present())
        return;
    panel.eachBelow<TextureWidget>([](TextureWidget& widget) {
        if (!widget.picture().empty())
            Pictures::current().prepare(widget.picture());
    });
    if (Atlases::present())
        prepareAtlases(panel);
}
void UIManager::prepareUsualPictures() const {
    if (Pictures::present())
        for (const std::string& page : usualPictures)
            Pictures::current().prepare("pictures/" + page);
}

// A button or the back key asks for one panel. Any other comes by itself: the player may still be tapping on what was there
// before, and would press what he hasn't seen. Targets are tapped all the time, and ask for none.
void UIManager::onButton(Button& button) {
    if (!button.quick)
        asked = Stage::current().interfaceTime;
}
bool UIManager::isAskedFor() const { return Stage::current().interfaceTime - asked <= ASKED; }

void UIManager::ShowPanel(std::string_view panelName, int priority) {
    Ref<Node> panel = GetPanel(panelName);
    const bool fresh = !panel;
    if (fresh) {
        panel = find(prepared, panelName);
        if (!panel)
            panel = make(panelName);
        if (!panel)
            return;
        std::erase_if(PanelsPool, [](const Entry& entry) { return !entry.panel; });
        std::erase_if(prepared, [&](const Entry& entry) { return !entry.panel || entry.panel == panel; });
        PanelsPool.push_back({std::string(panelName), panel});  // before it is activated, because it may hide itself at once
    }
    clearPage();
    if (!IsShown(panelName)) {
        if (!isAskedFor()) {
            if (GetTopPanel())
                StrayTaps::ignoreUntilSeen(*panel);
            else  // Another scene has been loaded, and he may have waited for it.
                StrayTaps::ignoreImpatient(*panel);
        }
        asked = NEVER;
    }
    push(*panel);
    open(*panel, priority, fresh);
    if (const Ref<Node> publisher = Stage::current().find("SDKLinkUI"))
        publisher->send("CheckEvent", *UIRoot);
}
Ref<Node> UIManager::make(std::string_view panelName) {
    Ref<Node> panel;
    if (const std::string layout = layoutOf(panelName); !layout.empty())
        panel = Templates::current().copy(layout, *UIRoot, false);
    else if (const Ref<Node> placed = UIRoot->child(panelName)) {  // the scene's own stays hidden, as the template
        placed->setActive(false);
        panel = Templates::current().copy(*placed, *UIRoot, false);
    }
    if (!panel)
        return nullptr;
    panel->setActive(false);
    panel->name = panelName;
    preparePictures(*panel);
    if (!panel->component<Panel>())
        panel->add<PanelRoot>();
    return panel;
}
void UIManager::Prepare(std::string_view panelName) {
    for (const Ref<Node>& kept : {GetPanel(panelName), find(prepared, panelName)})
        if (kept)
            return preparePictures(*kept);
    const Ref<Node> panel = make(panelName);
    if (!panel)
        return;
    prepared.push_back({std::string(panelName), panel});
    if (!Models::present())
        return;
    for (const std::string& model : Templates::current().modelsOf(layoutOf(panelName)))
        Models::current().preload(model);
}
// A panel with an animation keeps the depth at which it was first shown, since the animation controls its position.
void UIManager::open(Node& panel, int priority, bool fresh) {
    const Ref<NimAnimation> anima = panel.component<NimAnimation>();
    const Vec3 at = panel.localPosition();
    if (!anima || fresh)
        panel.setLocalPosition({anima ? at.x : 0, anima ? at.y : 0, float(-priority)});
    panel.component<Panel>()->answers = true;
    if (anima) {
        anima->hideAfterFinish = true;
        anima->startIntro(false);
    } else
        panel.setActive(true);
    if (panel.shown())  // it may have closed itself at once
        refresh(panel);
}

void UIManager::push(Node& panel) {
    const auto place = std::find(showUIList.begin(), showUIList.end(), &panel);
    if (place != showUIList.end()) {
        if (panel.shown())
            return;  // it keeps its place on the stack
        showUIList.erase(place);
    }
    std::erase_if(showUIList, [](const Ref<Node>& shown) { return !shown; });
    const Ref<Node> top = GetTopPanel();
    if (changes->shown(panel.name, top ? top->name : "")) {
        cancel(&UIManager::reportChanges);
        after(BURST, &UIManager::reportChanges);
    }
    showUIList.push_back(&panel);
    panel.moveToEnd();  // of two panels at the same depth, the one shown last is in front
}
void UIManager::reportChanges() { changes->Combine(); }
Listeners<const std::string&, const std::string&, const std::string&>& UIManager::mOnPageChangeEvt() { return changes->event; }

void UIManager::CreateDefaultCfg() { FileUtil::writeConfigToFile("uiNamesMap", std::vector<PanelItem>(2, {"aa", "bb"}), false); }

// --- Hiding ---

void UIManager::HidePanel(std::string_view panelName, bool isDestroy) {
    Ref<Node> panel = GetPanel(panelName);
    if (!panel) {
        panel = UIRoot->child(panelName);
        if (!panel || find(prepared, panelName)) {
            logInfo("Can't HidePanel : {} Because it not exist!", panelName);
            return;
        }
        if (!panel->component<NimAnimation>())  // An animated one serves as a template: its next showing makes a copy.
            PanelsPool.push_back({std::string(panelName), panel});
        if (!panel->component<Panel>())
            panel->add<PanelRoot>();
    }
    const bool leaving = !panel->component<Panel>()->answers;
    if (std::erase(showUIList, panel))
        changes->hidden(panel->name);
    for (const Ref<UIAlertItem>& tip : showing)
        if (tip && tip->panelName == panelName)
            tip->leave();
    const Ref<PanelRoot> root = panel->component<PanelRoot>();
    if (root && panel->shown())
        root->leave();
    if (isDestroy) {
        std::erase_if(PanelsPool, [&](const Entry& entry) { return entry.panel == panel; });
        return panel->destroy();
    }
    if (leaving)  // its outro is playing already
        return;
    if (const Ref<NimAnimation> anima = panel->component<NimAnimation>(); anima && panel->shown()) {
        panel->component<Panel>()->answers = false;  // another tap must not buy anything while it disappears
        anima->startOutro();
    } else
        panel->setActive(false);
}

void UIManager::closeOthers(std::string_view panelName) {
    const std::vector<Ref<Node>> open = showUIList;
    for (const Ref<Node>& panel : open)
        if (panel && panel->shown() && panel->name != panelName) {
            logDetail("{} closes {}", panelName, panel->name);
            HidePanel(panel->name, true);
        }
}

// The back key itself closes nothing: each panel decides what its "OnClose" does.
void UIManager::inputStep() {
    if (!Input::present() || !Input::current().wentDown(Key::Escape) || Input::current().wantsText())
        return;
    asked = Stage::current().interfaceTime;
    if (const Ref<Node> top = GetTopPanel()) {
        logDetail("Close Panel:{}", top->name);
        top->send("OnClose");
    }
}

// --- Tips ---

void UIManager::showAlertTip(const std::string& tip) {
    if (!UseCustomTipAni)
        return ShowAlertTip(tip, -1, UIAlertItem::TIME, UIAlertItem::FROM, UIAlertItem::TO, UIAlertItem::END);
    AlertTipPanel->setActive(true);
    if (const Ref<Node> made = Templates::current().copy(AlertTip, *AlertTipPanel))
        made->send("showTip", tip);
}
void UIManager::showAlertTipAt(const std::string& tip, float y) {
    const Vec3 place{0, y, UIAlertItem::TO.z}, way{0, TIP_DRIFT, 0};
    ShowAlertTip(tip, -1, UIAlertItem::TIME, place - way, place, place + way);
}
void UIManager::showAlertTipOf(std::string_view panelName, const std::string& tip) {
    ShowAlertTip(tip, -1, UIAlertItem::TIME, UIAlertItem::FROM, UIAlertItem::TO, UIAlertItem::END, panelName);
}
void UIManager::ShowAlertTip(const std::string& tip, float delayTime, float time, Vec3 fromPos, Vec3 toPos, Vec3 endPos, std::string_view panelName) {
    std::erase_if(cache, [](const Ref<UIAlertItem>& item) { return !item; });
    Ref<UIAlertItem> item;
    if (!cache.empty()) {
        item = cache.front();
        cache.erase(cache.begin());
    } else if (const Ref<Node> made = Templates::current().copy(AlertTip, *AlertTipPanel, false)) {
        item = made->component<UIAlertItem>();
        item->mEvt.add(this, &UIManager::tipEnds);
    }
    if (!item)
        return;
    AlertTipPanel->setActive(true);
    ++tipsAlive;
    showing.push_back(item);
    if (delayTime <= 0)
        delayTime = float(showing.size()) * TIP_INTERVAL;
    item->showTip(tip, delayTime, time, fromPos, toPos, endPos);
    item->panelName = panelName;
}
void UIManager::tipBegins(const UIAlertItem& item) {
    const auto isUp = [&](const Ref<UIAlertItem>& other) { return other && other.get() != &item && other->begun(); };
    float room = 0;
    for (const Ref<UIAlertItem>& other : showing)
        if (isUp(other))
            room = std::max(room, other->distanceTo(item) - other->lift());
    for (const Ref<UIAlertItem>& other : showing)
        if (isUp(other))
            other->makeRoom(room);
}
void UIManager::clearPage() {
    std::erase_if(showing, [](const Ref<UIAlertItem>& item) { return !item; });
    if (std::ranges::none_of(showing, [](const Ref<UIAlertItem>& item) { return item->isList(); }))
        return;
    float room = Screen::HEIGHT;
    for (const Ref<UIAlertItem>& item : showing)
        room = min(room, Screen::HEIGHT / 2 - TIPS_EDGE - item->top());
    for (const Ref<UIAlertItem>& item : showing) {
        item->makeRoom(max(room, 0.0f));
        if (item->isList())
            item->freeCorners();
    }
}
void UIManager::tipEnds(UIAlertItem& item, bool isHalf) {
    if (isHalf) {
        std::erase(showing, &item);
        return;
    }
    cache.push_back(&item);
    AlertTipPanel->setActive(--tipsAlive > 0);
}

// --- Depths ---

void UIManager::SetDepth(int depthFrom, Node& tran, bool add, bool ignoreIfOutFrom) {
    for (Node& child : tran.children()) {
        for (Component* component : child.parts())
            if (component->alive() && component->is(typeOf<Widget>)) {
                int& depth = static_cast<Widget*>(component)->depth;
                if (!ignoreIfOutFrom || (add ? depth <= depthFrom : depth > depthFrom))
                    depth += add ? depthFrom : -depthFrom;
            }
        SetDepth(depthFrom, child, add, ignoreIfOutFrom);
    }
}

void UIManager::SetButtonSprite(Button& button, Sprite& sprite, std::string_view spriteName) {
    button.setPicture(spriteName);
    button.hoverPicture = button.pressedPicture = button.disabledPicture = spriteName;
    sprite.setPicture(spriteName);
}

void UIManager::describe(Description<UIManager>& d) {
    FIELDS(d, UIRoot, AlertTip, UseCustomTipAni);
    d.field("pages", &UIManager::usualPictures);
}
