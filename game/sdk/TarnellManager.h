#pragma once
#include "engine/scene/Component.h"

class LogSender;
class TarnellSDK;
class UIInf;

// Starts the publisher's services, once for the process, and keeps the way to the screens. It stands
// with TarnellSDK and LogSender on the node "SDKLinkUI" (content/world/services.xml), to which the
// services send their answers.
class TarnellManager : public Component {
public:
    static Ref<TarnellManager> instance;
    Ref<TarnellSDK> tarnellSDK;
    Ref<LogSender> logSender;

    void InitTarnellManager(UIInf* inf);    // starts the services; takes `inf` over, and uses it unless one is registered
    static UIInf& ui();                     // never missing: before the screens register theirs it shows nothing
    static void RegisterUIInf(UIInf* inf);  // takes it over
    static bool isLandscape();              // the window is wider than it is high

    ~TarnellManager() override;
    void created() override;
    void inputStep() override;  // answers of the services come in
    static void describe(Description<TarnellManager>& d);

private:
    UIInf* mUIInf = nullptr;
};
