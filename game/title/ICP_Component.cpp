#include "game/title/ICP_Component.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/sdk/VexCommonAPI.h"

void ICP_Component::started() {
    const std::string number = VexCommonAPI::GetGameLicense();
    logInfo("icpNumber: {}", number);
    icpLabel->setText(number);
    node().setActive(!number.empty());
}
void ICP_Component::OnClickICP() {
    logInfo("点击备案号");
    VexCommonAPI::OpenBeianWebPage([] { logInfo("页面关闭"); });
}
void ICP_Component::describe(Description<ICP_Component>& d) {
    CHILDREN(d, icpLabel);
    MESSAGES(d, OnClickICP);
}
