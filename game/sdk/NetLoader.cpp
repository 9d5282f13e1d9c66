/*
 * Sends a form in a coroutine that startSendLog launches and that goes on after the call returns.
 * The coroutine keeps its download in request, which getLoadPecent reads for the progress, and the
 * component ends itself once the request is done, failed or not.
 */
#include "game/sdk/NetLoader.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/base/Settings.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "game/core/PlayerUtils.h"
#include "game/sdk/ServiceBridge.h"

static constexpr const char* KEY_DEVICE = "device_log_id";
static constexpr const char* APP_ID = "225";

// A random number instead of the device's identifier: it can distinguish installations, but not identify a device.
static std::string deviceId() {
    // The number is drawn once and saved, so later calls return the same 16 hex digits.
    if (!PlayerUtils::HasKey(KEY_DEVICE))
        PlayerUtils::Save(KEY_DEVICE, textOf("{:016x}", Random::current().bits()));
    return PlayerUtils::GetString(KEY_DEVICE);
}

void NetLoader::startSendLog(int step) { run(send(step)); }
float NetLoader::getLoadPecent() const { return request.error().empty() ? request.progress() : 0; }

Routine NetLoader::send(int step) {
    const Settings& settings = Settings::current();
    if (Platform::isAndroid())
        logDetail("pkgName : threelanes");
    DownloadRequest form{settings.text("device_log_server") + "game/addAppLog"};
    form.form = {{"type", std::to_string(step)}, {"imei", deviceId()}, {"name", settings.text("platform")}, {"app_id", APP_ID}};
    request = Downloads::current().get(std::move(form));
    AWAIT(until([this] { return request.done(); }));
    logDetail("{}", request.error().empty() ? request.bytes() : request.error());
    logDetail("sendLogOver{}", step);
    // Must stay last: the node that goes here carries this component, and with it request.
    destroyThis();
}

void NetLoader::describe(Description<NetLoader>& d) { d.plain(); }
