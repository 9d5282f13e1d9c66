#include "game/older/UITipShow.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/facade/UIconfig.h"
#include "game/older/Older.h"
#include "game/older/heroes/UIUpdateHero.h"
#include "game/older/menu/UIMainMenu.h"
#include "game/older/run/UIGameRun.h"
#include "game/sdk/DeviceServices.h"
#include <iterator>
#include <utility>

static constexpr int DEPTH = 1250;
static constexpr const char* TEXTS[] = {"当前英雄未解锁，请先解锁当前英雄！",
                                        "前一任务尚未完成，请先完成上一任务！",
                                        "是否确定退出游戏？",
                                        "敌方Boss异常强大，防护罩可有效抵挡敌方进攻，现在使用？",
                                        "当前网络连接失败，请重试！",
                                        "当前装备需要的条件尚未达成，请在游戏中完成！",
                                        "升级人物可开启英雄技能"};

void UITipShow::Show(int index) {
    if (!isOpen())
        Older::ui().setState(GS_GAME_TIPSHOW);
    open(DEPTH)->showIndex = index;
    instance->FlushAll(index);
}
void UITipShow::FlushAll(int index) {
    tipshowLable->setText(index >= 0 && index < int(std::size(TEXTS)) ? TEXTS[index] : "");
    switch (index) {
    case SHOWINDEX_HEROLOCK: return logDetail("人物解锁!");
    case SHOWINDEX_MISSIONLOCK:
    case SHOWINDEX_MISSIONUNCOMPLETE: return logDetail("任务!");
    case SHOWINDEX_GAMEQUIT: return logDetail("退出!");
    }
}

void UITipShow::answer(bool sure) {
    const int index = std::exchange(showIndex, -1);
    hide();
    Older::ui().setState(Older::ui().getPreState());
    switch (index) {
    case SHOWINDEX_HEROLOCK: return UIUpdateHero::Show();  // the tip names no price, so only that screen sells him
    case SHOWINDEX_GAMEQUIT:
        if (!sure)
            return UIMainMenu::Show();
        close();
        return DeviceServices::quit();
    case SHOWINDEX_BOSS_SO_STRONG: return sure ? Older::pause(false) : UIGameRun::resume();
    case SHOWINDEX_HEROSKILLLOCK:
        UIUpdateHero::Show();
        if (sure)
            UIUpdateHero::instance->onClickToRoleUpdate();
    }
}

void UITipShow::describe(Description<UITipShow>& d) {
    CHILDREN(d, tipshowLable);
    MESSAGES(d, onSureClick, onCancleClick);
}
