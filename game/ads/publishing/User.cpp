#include "game/ads/publishing/User.h"
#include "engine/base/Logging.h"
#include "game/ads/publishing/IUser.h"
#include "game/ads/publishing/SDKCallbackInf.h"
#include "game/sdk/ServiceBridge.h"

static std::unique_ptr<IUser> userOfPlatform() {
    if (Platform::isTestMode())
        return std::make_unique<User_Editor>();
    return std::make_unique<User_CN>();
}

User::User() : mUser(userOfPlatform()) {}
User::~User() = default;

void User::Init(Node& parent) {
    Node& messages = *new Node("JavaCallback11");
    messages.setParent(parent);
    receiver = messages.add<SDKCallbackInf>();
    try {
        mUser->doInit();
    } catch (const std::exception& error) {  // Logs and adverts work without an account.
        logInfo("the account service didn't start: {}", error.what());
    }
}

int User::getNeverReadMailNum() const { return mUser->getNeverReadMailNum(); }
std::string User::getCountry() const { return mUser->getCountry(); }
