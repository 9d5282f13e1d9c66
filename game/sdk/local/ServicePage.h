#pragma once
#include "game/ui/GameScreen.h"
class Label;
class Sprite;

// A page of text that the local service shows over the game: mail, help, agreements.
class ServicePage : public GameScreen<ServicePage> {
public:
    static constexpr const char* Name = "ServicePage";
    // `host` is the sprite of who presents the page, and `greeting` what he says.
    static void Show(const std::string& title, const std::string& text, const std::string& host = {}, const std::string& greeting = {});
    static void describe(Description<ServicePage>& d);

private:
    Ref<Label> labTitle, labText, labGreeting;
    Ref<Sprite> spHost;
    Ref<Node> seal;  // fills the paper below a short text
};
