#pragma once
#include "engine/data/Downloads.h"
#include "engine/scene/Component.h"

// Posts one start-up step to the device log of the setting "device_log_server", then removes its node.
class NetLoader : public Component {
public:
    void startSendLog(int step);
    float getLoadPecent() const;  // 0 to 1; 0 before a request and after a failed one
    void destroyThis() { node().destroy(); }
    static void describe(Description<NetLoader>& d);

private:
    Routine send(int step);

    Download request;
};
