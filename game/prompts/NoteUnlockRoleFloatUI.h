#pragma once
#include "engine/scene/Component.h"
class Sprite;
struct NoteUnlockRoleStateEvent;

// A badge on a menu screen that shows while the player owns the first weapon of a hero whom he lacks, and leads to that
// hero's offer (screens/prompts/parts/unlock_badge). Its own node stays shown; the child "badge" comes and goes.
class NoteUnlockRoleFloatUI : public Component {
public:
    void CheckNeedNoteUnlockRole();
    void Show();
    void Hide(bool force);
    void OnClickToUnlockRole();
    void OnBackFromUnLockRole();

    void created() override;
    void enabled() override { CheckNeedNoteUnlockRole(); }
    static void describe(Description<NoteUnlockRoleFloatUI>& d);

private:
    std::string FindContainerPanel() const;
    void OnStateChange(NoteUnlockRoleStateEvent&) { CheckNeedNoteUnlockRole(); }

    Ref<Node> badge;
    Ref<Sprite> spLogo;
};
