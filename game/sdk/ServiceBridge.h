#pragma once
#include "engine/base/Current.h"
#include "engine/data/Json.h"
#include "game/core/Callback.h"
#include <initializer_list>

// The only way to everything outside the game: the publisher's services, the device, the advert
// networks. Calls go by name to a class of the platform. Some return their answer; others answer later, with a
// message of one string to a named node. The game doesn't know the implementation: LocalService needs
// no server, and another one can take its place.
class ServiceBridge : public Current<ServiceBridge> {
public:
    using Arguments = std::initializer_list<Json>;
    virtual ~ServiceBridge();
    virtual bool has(std::string_view className) const = 0;
    // Returns null where there is no answer. The implementation adds what else the platform needs,
    // such as its current window.
    virtual Json callStatic(std::string_view className, std::string_view method, Arguments arguments) = 0;
    void deliver();  // sends the answers that are due; TarnellManager calls it at the start of each frame
protected:
    ServiceBridge() = default;
    // Sends the message `method` to the shown node of that name at the start of a later frame. `write` makes its text
    // only then, so that what it saves and what the game saves in response belong to one frame's transaction.
    using Writer = Callback<std::string&>;
    void answer(std::string_view node, std::string_view method, Writer write, float seconds = 0);

private:
    struct Answer {
        double due;
        std::string node, method;
        Writer write;
    };
    std::vector<Answer> answers;
};

// A class of the platform. If it is missing, each call does nothing and returns an empty value.
class PlatformClass {
public:
    static constexpr const char* Game = "com.tarn.gamecenter.sdk.offline.api.SdkAPI";
    static constexpr const char* Log = "com.tarn.gamecenter.sdk.offline.api.LogAPI";
    static constexpr const char* Device = "com.tarn.gamecenter.sdk.offline.api.DeviceAPI";
    static constexpr const char* Share = "com.tarn.lunetsdk.api.LunetApi";
    static constexpr const char* Adverts = "com.games.ruvo.sdks.AdAPIV2";

    PlatformClass() = default;
    explicit PlatformClass(const char* name);  // null without a phone, with the setting service=off, and where the platform lacks the class
    // Ignores the setting "service", for the pages that the law requires.
    static PlatformClass always(const char* name);
    explicit operator bool() const { return name; }
    Json call(std::string_view method, ServiceBridge::Arguments arguments = {}) const;
    Json tryCall(std::string_view method) const;  // a failure is logged and returns null

private:
    const char* name = nullptr;
};

// What the game runs on, by the setting "platform".
struct Platform {
    static bool isAndroid();   // a device whose services answer
    static bool isIos();       // one whose screens offer videos in place of some purchases
    static bool isTestMode();  // for developers: gift codes and adverts succeed at once, without any service
};
