#include "game/activities/centre/InputCodeUI.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "engine/widgets/InputField.h"
#include "game/core/Tips.h"
#include "game/sdk/TarnellSDK.h"

void InputCodeUI::enabled() { inputText->setText(""); }

void InputCodeUI::OnSure() {
    if (inputText->text().empty())
        return Tips::show("请输入兑换码！");
    logDetail("a gift code was entered");  // the code itself is worth something and stays out of the log
    TarnellSDK::getCDKeyData(inputText->text());
    close();
}

void InputCodeUI::describe(Description<InputCodeUI>& d) {
    CHILDREN(d, inputText);
    MESSAGES(d, OnSure);
}
