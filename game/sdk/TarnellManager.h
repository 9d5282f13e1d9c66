#pragma once
#include "engine/scene/Component.h"

class LogSender;
class TarnellSDK;
class UIInf;

// Starts the publisher's services once per process, and owns their interface to the screens. It shares the node
// "SDKLinkUI" (content/world/services.xml) with TarnellSDK and LogSender; the services send their answers there.
class TarnellManager : public Component {
public:
    static Ref<TarnellManager> instance;
    Ref<TarnellSDK> tarnellSDK;
    Ref<LogSender> logSender;

    void InitTarnellManager(UIInf* inf);    // starts the services; takes ownership of `inf`, and uses it unless one is registered
    static UIInf& ui();                     // shows nothing until the screens have registered theirs
    static void RegisterUIInf(UIInf* inf);  // takes ownership
    static bool isLandscape();              // the window is wider than it is high

    ~TarnellManager() override;
    void created() override;
    void inputStep() override;  // delivers the services' answers
    static void describe(Description<TarnellManager>& d);

private:
    UIInf* mUIInf = nullptr;
};
