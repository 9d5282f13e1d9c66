#include "game/events/anniversary/UIRegisteredTwoYears.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/InputField.h"
#include "game/core/Tips.h"
#include "game/events/anniversary/UINetworkingTwoYears.h"
#include "game/events/rules/UIDataSever.h"
#include "game/sdk/TarnellSDK.h"

// The proposed nicknames: each family name with each given name, and a few handles.
static constexpr const char* FAMILY_NAMES[] = {"林", "苏", "叶", "江", "白", "陆",   "沈",   "夏",   "顾",   "唐",  "许",
                                               "周", "秦", "宋", "程", "温", "慕容", "欧阳", "上官", "司马", "诸葛"};
static constexpr const char* GIVEN_NAMES[] = {"子轩", "星辰", "小满", "一诺", "清风", "若溪", "浩然", "雨桐", "飞扬", "知秋",
                                              "思远", "晓月", "天佑", "安然", "乐瑶", "云帆", "千寻", "景行", "念初", "小北",
                                              "向阳", "可欣", "逸尘", "长歌", "初夏", "无忧", "亦辰", "青禾", "明轩", "悠悠"};
static constexpr const char* HANDLES[] = {"Runner", "Lucky", "Sunny", "Dash"};
static constexpr int GIVEN = int(std::size(GIVEN_NAMES)), FULL_NAMES = int(std::size(FAMILY_NAMES)) * GIVEN;
static constexpr int NICKNAMES = FULL_NAMES + int(std::size(HANDLES));
static_assert(NICKNAMES == 634);

static std::string nickname(int index) {
    return index < FULL_NAMES ? std::string(FAMILY_NAMES[index / GIVEN]) + GIVEN_NAMES[index % GIVEN] : HANDLES[index - FULL_NAMES];
}

void UIRegisteredTwoYears::Show(CallBack_Void_B callback) {
    if (open())
        instance->init(std::move(callback));
}
void UIRegisteredTwoYears::init(CallBack_Void_B callback) {
    m_callback = std::move(callback);
    OnClickRandom();
}
void UIRegisteredTwoYears::OnClickRandom() { m_input->setText(nickname(Random::current().range(0, NICKNAMES))); }

void UIRegisteredTwoYears::OnClickSure() {
    if (!TarnellSDK::IsHaveInternet())
        return UINetworkingTwoYears::Show({this, &UIRegisteredTwoYears::onNetwork});
    sent = trimmed(m_input->text());
    if (sent.empty())
        return Tips::show("昵称不能为空!");
    TarnellSDK::UpdateNickName(sent, "", {this, &UIRegisteredTwoYears::onNameChecked});
}
void UIRegisteredTwoYears::onNetwork(bool online) {
    if (online)
        OnClickSure();
    else
        std::exchange(m_callback, {})(false);
}
void UIRegisteredTwoYears::onNameChecked(bool accepted) {
    if (!accepted)
        return;
    UIDataSever::setFirstName(sent);
    close();
    std::exchange(m_callback, {})(true);
}

void UIRegisteredTwoYears::OnClose() {
    close();
    std::exchange(m_callback, {})(false);
}

void UIRegisteredTwoYears::describe(Description<UIRegisteredTwoYears>& d) {
    CHILDREN(d, m_input);
    MESSAGES(d, OnClickRandom, OnClickSure);
}
