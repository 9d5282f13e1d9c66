#pragma once
#include "engine/scene/Node.h"

class IUser;
class SDKCallbackInf;

// The publishing SDK's account part. It starts the platform's implementation and makes the node to which the platform answers.
class User {
public:
    explicit User(IUser& platform) : platform(platform) {}

    void Init(Node& parent);
    Ref<SDKCallbackInf> getInf() const { return receiver; }  // null until Init()
    int getNeverReadMailNum() const;
    std::string getCountry() const;

private:
    IUser& platform;
    Ref<SDKCallbackInf> receiver;
};
