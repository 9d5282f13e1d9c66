#include "game/sdk/ServiceBridge.h"
#include "engine/base/Fault.h"
#include "engine/base/Logging.h"
#include "engine/base/Settings.h"
#include "engine/scene/Node.h"
#include "engine/scene/Stage.h"
#include <algorithm>

ServiceBridge::~ServiceBridge() = default;

void ServiceBridge::answer(std::string_view node, std::string_view method, Writer write, float seconds) {
    const double due = Stage::current().interfaceTime + seconds;
    const auto later = std::upper_bound(answers.begin(), answers.end(), due, [](double due, const Answer& other) { return due < other.due; });
    answers.insert(later, {due, std::string(node), std::string(method), std::move(write)});
}
void ServiceBridge::deliver() {
    const double now = Stage::current().interfaceTime;
    std::size_t due = 0;
    while (due < answers.size() && answers[due].due <= now)
        ++due;
    if (!due)
        return;
    const std::vector<Answer> ready(std::make_move_iterator(answers.begin()), std::make_move_iterator(answers.begin() + long(due)));
    answers.erase(answers.begin(), answers.begin() + long(due));  // before sending, as a receiver may make the next request
    for (const Answer& answer : ready)
        if (const Ref<Node> node = Stage::current().find(answer.node)) {
            std::string text;
            if (guarded(nullptr, [&] { answer.write(text); }))
                node->send(answer.method, text);
        }
}

PlatformClass::PlatformClass(const char* name) {
    if ((Platform::isAndroid() || Platform::isIos()) && Settings::current().flag("service") && ServiceBridge::present()
        && ServiceBridge::current().has(name))
        this->name = name;
}
PlatformClass PlatformClass::always(const char* name) {
    PlatformClass opened;
    if (ServiceBridge::present() && ServiceBridge::current().has(name))
        opened.name = name;
    return opened;
}
Json PlatformClass::tryCall(std::string_view method) const {
    try {
        return call(method);
    } catch (const std::exception& failure) {
        logWarning("{} failed: {}", method, failure.what());
        return {};
    }
}
Json PlatformClass::call(std::string_view method, ServiceBridge::Arguments arguments) const {
    return name ? ServiceBridge::current().callStatic(name, method, arguments) : Json();
}

bool Platform::isAndroid() { return Settings::current().text("platform") == "android"; }
bool Platform::isIos() { return Settings::current().text("platform") == "ios"; }
bool Platform::isTestMode() { return Settings::current().text("platform") == "test"; }
