#pragma once
#include "game/ui/GameScreen.h"

// Leads to the services' page on which toy cards are exchanged. A carrier's edition shows a notice instead.
class ToyExchangeUI : public GameScreen<ToyExchangeUI> {
public:
    static constexpr const char* Name = "ToyExchangePanel";

    void OnExchange();
    void enabled() override;
    static void describe(Description<ToyExchangeUI>& d);

private:
    Ref<Node> exchangeLabel, exchageButton;
};
