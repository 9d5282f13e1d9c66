#pragma once
#include "engine/scene/Node.h"
#include <memory>

class IUser;
class SDKCallbackInf;

// The publishing SDK's account part. It owns the platform's implementation and the node to which the platform answers.
class User {
public:
    User();
    ~User();

    void Init(Node& parent);
    Ref<SDKCallbackInf> getInf() const { return receiver; }  // null until Init()
    int getNeverReadMailNum() const;
    std::string getCountry() const;

private:
    const std::unique_ptr<IUser> mUser;
    Ref<SDKCallbackInf> receiver;
};
