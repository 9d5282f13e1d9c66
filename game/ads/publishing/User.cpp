#include "game/ads/publishing/User.h"
#include "engine/base/Logging.h"
#include "game/ads/publishing/IUser.h"
#include "game/ads/publishing/SDKCallbackInf.h"

void User::Init(Node& parent) {
    Node& messages = *new Node("JavaCallback11");
    messages.setParent(parent);
    receiver = messages.add<SDKCallbackInf>();
    try {
        platform.doInit();
    } catch (const std::exception& error) {  // Logs and adverts work without an account.
        logInfo("the account service didn't start: {}", error.what());
    }
}

int User::getNeverReadMailNum() const { return platform.getNeverReadMailNum(); }
std::string User::getCountry() const { return platform.getCountry(); }
