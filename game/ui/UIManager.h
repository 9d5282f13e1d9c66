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

// Opens and closes every screen ("panel") by its name, the file content/screens/SUBJECT/NAME.xml.
//
//     UIManager::instance->ShowPanel("StoreUI", 200);        // created and enabled when this returns
//     StoreUI::instance->Select(2);
//
// A panel lies at z = −priority: the greater the priority, the nearer. It is made at its first showing
// and kept for the next one, unless it is hidden with `isDestroy`. Panels outlive scene changes. A name
// without a layout shows nothing: the publisher's pages may name any screen.
//
// The panel shown last is the top one and gets the message "OnClose" when the player presses the back key.
// README.md beside this file tells how to write a panel.
class UIManager : public Component, Tips {
public:
    static Ref<UIManager> instance;

    void ShowPanel(std::string_view panelName, int priority = 0);
    // A panel may hide and destroy itself, go on to the end of its method, and be shown anew in it.
    // One with a NimAnimation on its root plays its outro first and takes no touches meanwhile.
    void HidePanel(std::string_view panelName, bool isDestroy = false);
    // Makes the panel ahead of its first showing, hidden, so that it then opens at once. Nothing of it runs before.
    // Of one that is kept, the pictures are read again which have given their memory back.
    void Prepare(std::string_view panelName);
    void prepareUsualPictures() const;  // those that every menu needs

    Ref<Node> GetPanel(std::string_view panelName) const;  // shown or kept; null: never shown, or destroyed
    bool IsShown(std::string_view panelName) const;        // on the stack of shown panels
    Ref<Node> GetTopPanel() const;
    int GetTopPanelZ() const;                      // the priority at which the top panel lies; 0 without one
    Ref<Node> GetContainerPanel(Node& obj) const;  // the panel that holds it
    // For callers that can't include the screen's header. A panel that isn't there hears nothing; one that
    // lacks the method is logged as a Fault, and the caller goes on.
    void CallPanelFunction(std::string_view panelName, std::string_view function);
    template <class A> void CallPanelFunction(std::string_view panelName, std::string_view function, const A& param) {
        if (const Ref<Node> panel = receiverOf(panelName, function))
            panel->send(function, param);
    }

    // A short text that rises over all screens and fades. Rules below the screens use Tips::show.
    void showAlertTip(const std::string& tip) override;
    void showAlertTipAt(const std::string& tip, float y);  // it stays at this height, and hardly moves
    void ShowAlertTip(const std::string& tip, float delayTime, float time, Vec3 fromPos, Vec3 toPos, Vec3 endPos);

    void tipBegins(const UIAlertItem& item);  // for the tips: those that are up make room

    // Told 0.2 s after the last of a burst of changes: from, to, "". Only panels in the table "uiNamesMap" count.
    Listeners<const std::string&, const std::string&, const std::string&>& mOnPageChangeEvt();
    auto& _OnPanelChangeEvt() { return mOnPageChangeEvt(); }
    static void CreateDefaultCfg();  // writes a sample of that table into the persistent folder

    // Depths of all widgets below `tran`: raised by depthFrom, or lowered again. With `ignoreIfOutFrom`
    // those that are up there already are left alone.
    static void SetDepth(int depthFrom, Node& tran, bool add, bool ignoreIfOutFrom);
    static void SetButtonSprite(Button& button, Sprite& sprite, std::string_view spriteName);

    // One object that a module leaves for another. It is made at the first GetInterface, which returns null
    // unless that very class was registered.
    template <class T> void RegisterInterface() {
        implType = []() -> std::any { return T(); };
    }
    template <class T> T* GetInterface() { return std::any_cast<T>(&registeredInterface()); }

    bool UseCustomTipAni = false;  // tips are brief copies of `AlertTip` that move by their own UIAlertTipItem

    ~UIManager() override;
    void created() override;
    void inputStep() override;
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
    void tellChanges();
    std::any& registeredInterface();
    void tipEnds(UIAlertItem& item, bool isHalf);

    Ref<Node> UIRoot, AlertTipPanel;
    std::string AlertTip = "screens/kit/alert_tip";
    std::vector<std::string> usualPictures;  // pages="interface marks": read ahead, since every panel needs them
    std::vector<Entry> PanelsPool, prepared;
    std::vector<Ref<Node>> showUIList;
    std::vector<Ref<UIAlertItem>> cache, showing;  // ready for another tip; before their half point
    std::any uiInterface;
    std::any (*implType)() = nullptr;
    int tipsAlive = 0;
    PanelChanges* changes = nullptr;
};
