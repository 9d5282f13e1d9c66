#pragma once
#include "game/core/Callback.h"
#include "game/ui/GameScreen.h"
class Button;
class Label;
class Sprite;

// A page of text that the local service shows over the game: mail, help, agreements.
class ServicePage : public GameScreen<ServicePage> {
public:
    static constexpr const char* Name = "ServicePage";
    // `host` is the sprite of who presents the page, and `greeting` what he says.
    static void Show(const std::string& title, const std::string& text, const std::string& host = {}, const std::string& greeting = {});
    // A page with a question, to which the player can only agree. Closing it answers nothing.
    static void Ask(const std::string& title, const std::string& text, const std::string& button, const CallBack_Void& agreed);
    void OnAgree();
    static void describe(Description<ServicePage>& d);

private:
    CallBack_Void agreed;
    Ref<Label> labTitle, labText, labGreeting;
    Ref<Sprite> spHost;
    Ref<Button> btnAgree;
    Ref<Node> seal;  // fills the paper below a short text
};
