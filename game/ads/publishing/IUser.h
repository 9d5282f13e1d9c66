#pragma once
#include <string>

// The platform's side of the player's account.
class IUser {
public:
    virtual ~IUser() = default;
    virtual void doInit() = 0;
    virtual int getNeverReadMailNum() = 0;
    virtual std::string getCountry() = 0;

protected:
    static void printNotImpl(const char* method);
};

// On a device: it starts the publisher's service library.
class User_CN : public IUser {
public:
    void doInit() override;
    int getNeverReadMailNum() override;
    std::string getCountry() override;  // of the device's locale; empty if it doesn't tell
};

// With platform=test.
class User_Editor : public IUser {
public:
    void doInit() override {}
    int getNeverReadMailNum() override { return 1; }
    std::string getCountry() override { return "CN"; }
};
