#pragma once
#include "engine/scene/Component.h"
class Label;
struct OnMailCountChangeEvent;

// The button that opens the mail. Its badge shows the number of unread letters.
class MailManager : public Component {
public:
    void RefreshMessage();
    void OnClickOpenMail();
    static void GetItems();  // for testers: grants five pets, some props and coins, as a letter would
    void created() override;
    void enabled() override;
    static void describe(Description<MailManager>& d);

private:
    void OnMessageCountChange(OnMailCountChangeEvent&) { RefreshMessage(); }
    Ref<Label> neverReadNum;
    Ref<Node> neverReadTip;
    int curNeverReadNum = 0;
};
