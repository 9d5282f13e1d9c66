#pragma once
#include <string>

// How a platform shows the pages that the law requires. The base class shows none. A method returns whether the request
// was sent; the answer goes to the named method of the named node.
class ICommon {
public:
    virtual ~ICommon() = default;
    virtual bool AccountCancellation(const std::string& /*objectName*/, const std::string& /*methodName*/) const { return false; }
    virtual bool OpenWebPagePort(const std::string& /*url*/, const std::string& /*objectName*/, const std::string& /*methodName*/) const {
        return false;
    }
    virtual std::string getGameLicense() const { return ""; }
    virtual void ShowPersionInfo(const std::string& /*nickname*/) const {}
    virtual void ShowSDKInfo() const {}
};

// In test mode
class Common_Editor : public ICommon {
public:
    std::string getGameLicense() const override { return "备案号-PC测试"; }
};
