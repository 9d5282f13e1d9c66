#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"
#include "game/shop/NoticeManager.h"
class Button;
class Label;
class Skeleton2D;
class Sprite;
struct ItemCountChangeEvent;
struct ItemUpgradeEvent;
struct PetEquipeStatusChangeEvent;

// The block of a page that suggests the next improvement (screens/shop/parts/notice_block). It moves on by
// itself as the player follows it. Its button leads to the screen of that thing.
class NoticeInfoUI : public Component {
public:
    // `onBackEvt` shows the page `pageName` again, which a detour has hidden.
    void Init(const char* pageName, NoticeFrom from, const CallBack_Void& onBackEvt);
    void Refresh();
    void OnChange(int itemId);  // that item grew, or came
    void OnClick();             // calls the action of the notice that is shown
    void OnUpgradeRole();
    void OnUpgradeWeapon();
    void CollectWeapon() { OnUpgradeWeapon(); }
    void OnUpgradePet();  // the page stays open below the pet screen
    static void ShowPetSkeAniPreView(const std::vector<Ref<Node>>& objects, int index);
    static void describe(Description<NoticeInfoUI>& d);

private:
    void switchTo(NoticeType type);
    using Action = void (NoticeInfoUI::*)();
    void show(const std::string& picture, int stepsLeft, Action action);
    void showPet();
    void playSoundOnce();
    void OnItemCountChange(ItemCountChangeEvent& event);
    void OnItemUpgrade(ItemUpgradeEvent& event);
    void OnPetEquipeEvent(PetEquipeStatusChangeEvent& event);

    Ref<Button> button;
    Ref<Node> objNum;
    Ref<Label> labNum, lab1, lab2;
    Ref<Sprite> spRoleLogo;
    Ref<Skeleton2D> petSkeAnim;
    Action buttonAction = nullptr;
    NoticeItem mNoticeItem;
    int randomNum = 0;  // percent of all players, the same as long as the page lives
    int curNoteId = 0;  // the pet that a notice about pets speaks of
    bool hasAlreadyPlayedMusic = false;
    const char* Name = "";
    CallBack_Void onBackEvt;
};
