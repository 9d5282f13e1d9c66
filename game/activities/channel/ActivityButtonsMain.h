#pragma once
#include "engine/scene/Component.h"

class ActivityButton;
class RowList;
class Sprite;

// The title's button for the distribution channel. With one entry available it is that entry, with several it folds
// their list out, and without any it is hidden.
class ActivityButtonsMain : public Component {
public:
    static inline Ref<ActivityButtonsMain> instance;

    void RefreshButtons();  // after a login, too
    void OnClick();

    void created() override;
    void enabled() override { RefreshButtons(); }
    static void describe(Description<ActivityButtonsMain>& d);

private:
    Ref<ActivityButton> home;
    Ref<RowList> ButtonListObj;
    Ref<Sprite> ButtonListDiKuang;
    bool foldsOut = false;
};
