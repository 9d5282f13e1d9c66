#pragma once
#include "game/ui/GameScreen.h"
class Label;
class ScrollView;

// A page of text that the local service shows over the game: mail, help, agreements.
class ServicePage : public GameScreen<ServicePage> {
public:
    static constexpr const char* Name = "ServicePage";
    static void Show(const std::string& title, const std::string& text);
    static void describe(Description<ServicePage>& d);

private:
    Ref<Label> labTitle, labText;
};
