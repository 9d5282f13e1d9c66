#pragma once
#include "engine/data/Table.h"
#include "engine/scene/Component.h"
#include "game/battle_screens/lobby/UIPrefabInfoShow.h"
class Button;
class CentredRow;
class Label;
class PipRow;
class Sprite;
struct PayConfigItem;

// One card in a list of the battle lobby. A tap chooses its hero or pet, or buys one that isn't owned.
// During the first visit's guide only the card with the finger answers.
class PVEUIPrefabInfo : public Component {
public:
    static constexpr int teachHeroPetIndex = 32;  // the pet that the guide lends

    struct PayType {
        int type = 0;  // the currency's item; 0: money, or no price
        std::string text;
    };
    static PayType GetPayType(Row<PayConfigItem> payConfig);

    void Show(const UIPrefabInfoShow& record, bool isTeach);
    void ReFalshUI();
    void SetPrice();
    void SetStarGroup(int num);
    void OnUnlockClick();

    static void describe(Description<PVEUIPrefabInfo>& d);

private:
    bool isHero() const { return mySelf.type == PveUIPrefabType::HERO; }
    bool isLent() const;

    UIPrefabInfoShow mySelf;
    bool isNeedShowFinger = false;
    Ref<Sprite> icon, frame, priceIcon;
    Ref<Label> labelName, labelState, fight, labelPrice;
    Ref<PipRow> starContains;
    Ref<Button> btnChoose;
    Ref<CentredRow> price;
    Ref<Node> teachFinger;
};
