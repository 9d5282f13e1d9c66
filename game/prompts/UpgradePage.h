#pragma once
#include "game/prompts/ResurrectParams.h"
#include "game/shop/NoticeItem.h"
#include "game/weapons/rules/WeaponUpgradeController.h"

// Which thing the upgrade prompt speaks of, with which notice, and what follows from that for its buttons.
// It knows nothing of widgets.
struct UpgradePage {
    NoteUIType curNoteType = NoteUIType::Normal;
    int curNoteId = -1;  // the item
    NoticeItem mNotice;

    void choose(NoteUIType type, int itemId, ShowReason reason);
    // News of the item store. True: they concern this page, which may have moved on to a later weapon or another notice.
    bool itemAdded(int itemId);
    bool itemUpgraded(int itemId);
    void petEquipped(int petId);

    struct Look {
        std::string left, right;  // words of the buttons. Empty: the right one is hidden, the left one as the reason says
        std::string share;        // the line above them; "{}" stands for a share of all players
        int counter = 0;          // levels to come, on the right button
    };
    Look look() const;
    Look skillLook() const;  // here an empty left button is hidden, too
    WeaponUpgradeStep skillStep() const;

private:
    void chooseByNotice(ShowReason reason);
    NoticeType noticeForItem() const;
    bool moveToWeapon(int itemId);
    void setNotice(NoticeType type);
};
