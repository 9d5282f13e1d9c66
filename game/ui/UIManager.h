#pragma once
#include "engine/scene/Component.h"
#include "game/core/Tips.h"
#include "game/ui/Depth.h"
#include "game/ui/Listeners.h"
#include <any>
class Button;
class PanelChanges;
class Sprite;
class UIAlertItem;

// Opens and closes every screen ("panel") by its name, which is that of its layout, content/screens/SUBJECT/NAME.xml.
//
//     UIManager::instance->ShowPanel(Name, 200);             // in a screen's own Show(), through which all others open it
//     instance->OnClickRight();                              // It has been created and enabled.
//
// A panel is at z = −priority: the greater the priority, the nearer it is. It is created when it is first shown, and kept
// for the next time unless it is hidden with `isDestroy`. Panels outlive scene changes. A name without a layout shows
// nothing, because the publisher's pages may name any screen.
//
// The panel shown last is the top one. It gets the message "OnClose" when the player presses the back key. README.md
// beside this file shows how to write a panel.
class UIManager : public Component, Tips {
public:
    static Ref<UIManager> instance;

    void ShowPanel(std::string_view panelName, int priority = 0);
    // A panel may hide and destroy itself, continue to the end of its method, and even be shown again in it. One with a
    // NimAnimation on its root plays its outro first, and takes no touches meanwhile.
    void HidePanel(std::string_view panelName, bool isDestroy = false);
    void closeOthers(std::string_view panelName);  // all visible panels but this one, for good and without their outros
    // Creates the panel in advance, hidden, so that it opens at once later. None of its code runs until then. For a panel
    // that exists already, it reloads the textures that were released.
    void Prepare(std::string_view panelName);
    void prepareUsualPictures() const;  // the textures that every menu needs

    Ref<Node> GetPanel(std::string_view panelName) const;  // null if it was never shown, or destroyed
    bool IsShown(std::string_view panelName) const;        // whether it is on the stack of shown panels
    Ref<Node> GetTopPanel() const;
    int GetTopPanelZ() const;                      // its priority; 0 without a panel
    Ref<Node> GetContainerPanel(Node& obj) const;  // the panel that contains this node
    // For callers that can't include the screen's header. Does nothing if the panel doesn't exist or lacks the method.
    void CallPanelFunction(std::string_view panelName, std::string_view function);
    template <class A> void CallPanelFunction(std::string_view panelName, std::string_view function, const A& param) {
        if (const Ref<Node> panel = receiverOf(panelName, function))
            panel->send(function, param);
    }

    // A short text that rises over all screens and fades out. Code below this layer uses Tips::show().
    void showAlertTip(const std::string& tip) override;
    void showAlertTipAt(const std::string& tip, float y);  // at this height, where it hardly moves
    // About what happens on this panel, with which it leaves. All others stay on over whatever comes next.
    void showAlertTipOf(std::string_view panelName, const std::string& tip);
    void ShowAlertTip(const std::string& tip, float delayTime, float time, Vec3 fromPos, Vec3 toPos, Vec3 endPos, std::string_view panelName = {});

    void tipBegins(const UIAlertItem& item);  // called by a tip when it starts to rise: the visible ones make room

    // Called with (from, to, "") 0.2 s after the last of a burst of changes. Only panels in the table "uiNamesMap" are
    // reported.
    Listeners<const std::string&, const std::string&, const std::string&>& mOnPageChangeEvt();
    auto& _OnPanelChangeEvt() { return mOnPageChangeEvt(); }
    static void CreateDefaultCfg();  // writes a sample of that table into the persistent folder

    // Raises the depths of all widgets below `tran` by depthFrom, or lowers them again. With `ignoreIfOutFrom`, widgets
    // that are raised already are skipped, and so are those that weren't raised when lowering.
    static void SetDepth(int depthFrom, Node& tran, bool add, bool ignoreIfOutFrom);
    static void SetButtonSprite(Button& button, Sprite& sprite, std::string_view spriteName);

    // An object that one module registers for another. The first GetInterface() creates it; it returns null unless
    // exactly that class was registered.
    template <class T> void RegisterInterface() {
        implType = []() -> std::any { return T(); };
    }
    template <class T> T* GetInterface() { return std::any_cast<T>(&registeredInterface()); }

    bool UseCustomTipAni = false;  // each tip is a new copy of `AlertTip`, which animates itself (UIAlertTipItem)

    ~UIManager() override;
    void created() override;
    void inputStep() override;
    void animationStep(float) override;
    static void describe(Description<UIManager>& d);

private:
    struct Entry {
        std::string name;
        Ref<Node> panel;
    };
    static Ref<Node> find(const std::vector<Entry>& entries, std::string_view name);
    Ref<Node> receiverOf(std::string_view panelName, std::string_view function) const;
    Ref<Node> make(std::string_view panelName);
    void open(Node& panel, int priority, bool fresh);
    void push(Node& panel);
    void reportChanges();
    std::any& registeredInterface();
    void tipEnds(UIAlertItem& item, bool isHalf);
    void onButton(Button& button);
    bool isAskedFor() const;  // the panel that is shown now
    void clearPage();         // moves lists of gains off the middle of the page that opens now

    Ref<Node> UIRoot, AlertTipPanel;
    std::string AlertTip = "screens/kit/alert_tip";
    std::vector<std::string> usualPictures;  // pages="interface marks": loaded in advance, since every panel needs them
    std::vector<Entry> PanelsPool, prepared;
    std::vector<Ref<Node>> showUIList;
    std::vector<Ref<UIAlertItem>> cache, showing;  // ready for reuse; not yet past their half point
    std::any uiInterface;
    std::any (*implType)() = nullptr;
    int tipsAlive = 0;
    static constexpr double NEVER = -1, AT_ANY_TIME = 1e9;
    double asked = AT_ANY_TIME;  // when the player asked for the next panel, as Stage::interfaceTime. Starting the game asks for the first
    int changesShown = 0;        // of the saved game and the tables, when all screens were last refreshed
    PanelChanges* changes = nullptr;
};
