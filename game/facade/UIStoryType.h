#pragma once

// The beats of the stories that road pieces tell; the display has a banner for each.
enum class UIStoryType {
    Story_Null,
    Story1_Start,
    Story2_QuanJunChuJi,
    Story3_Zhengbazhan,
    Story4_DangerousField,
    Story5_YiTaGongjiZhan,
    Story6_Gank,
    Story7_ZhongLuDaHunZhan,
    Story8_WofangFanGank
};
