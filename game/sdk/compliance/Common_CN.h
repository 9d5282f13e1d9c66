#pragma once
#include "game/sdk/compliance/ICommon.h"

// The pages on a device. It ignores the setting "service" and the server's switch, so these pages are always available.
class Common_CN : public ICommon {
public:
    bool AccountCancellation(const std::string& objectName, const std::string& methodName) const override;
    bool OpenWebPagePort(const std::string& url, const std::string& objectName, const std::string& methodName) const override;
    std::string getGameLicense() const override;
    void ShowPersionInfo(const std::string& nickname) const override;
    void ShowSDKInfo() const override;
};
