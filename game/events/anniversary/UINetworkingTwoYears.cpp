#include "game/events/anniversary/UINetworkingTwoYears.h"
#include "engine/scene/Description.h"
#include "game/sdk/DeviceServices.h"

static constexpr float CONNECTS_IN = 3;  // seconds

void UINetworkingTwoYears::Show(CallBack_Void_B callback) {
    if (open())
        instance->init(std::move(callback));
}

void UINetworkingTwoYears::OnClickOpenNet() {
    DeviceServices::SetMobileNet(true);
    cancel(&UINetworkingTwoYears::checkNetwork);
    after(CONNECTS_IN, &UINetworkingTwoYears::checkNetwork);
}
void UINetworkingTwoYears::checkNetwork() {
    if (DeviceServices::isHaveInternet())
        answer(true);
}
void UINetworkingTwoYears::answer(bool online) {
    close();
    std::exchange(m_callback, {})(online);
}

void UINetworkingTwoYears::describe(Description<UINetworkingTwoYears>& d) { MESSAGES(d, OnClickOpenNet); }
