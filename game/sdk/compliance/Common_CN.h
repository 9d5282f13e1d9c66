#pragma once
#include "game/sdk/compliance/ICommon.h"

// The pages of a device. It opens a handle of its own, so they stay readable when the game does without the
// publisher's services or the server has withdrawn them.
class Common_CN : public ICommon {
public:
    bool AccountCancellation(const std::string& objectName, const std::string& methodName) const override;
    bool OpenWebPagePort(const std::string& url, const std::string& objectName, const std::string& methodName) const override;
    std::string getGameLicense() const override;
    void ShowPersionInfo(const std::string& nickname) const override;
    void ShowSDKInfo() const override;
};
