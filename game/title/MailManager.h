#pragma once
#include "engine/scene/Component.h"
class Label;
struct OnMailCountChangeEvent;

// The way to the mail, with a badge that counts what wasn't read.
class MailManager : public Component {
public:
    void RefreshMessage();
    void OnClickOpenMail();
    static void GetItems();  // for testers: five pets, some props and coins, as a letter would bring them
    void created() override;
    void enabled() override { RefreshMessage(); }
    static void describe(Description<MailManager>& d);

private:
    void OnMessageCountChange(OnMailCountChangeEvent&) { RefreshMessage(); }
    Ref<Label> neverReadNum;
    Ref<Node> neverReadTip;
    int curNeverReadNum = 0;
};
