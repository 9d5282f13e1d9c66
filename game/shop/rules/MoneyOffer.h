#pragma once
#include "game/core/Callback.h"
#include "game/core/PayLogInfo.h"

// What is sold for money alone. It goes through the one purchase rule, so a refused payment ends with a tip and grants nothing.
//
//     MoneyOffer::sell(MoneyOffer::Mech, PayPos::商店界面, Goods::ownMech);
struct MoneyOffer {
    enum Id : int { Mech = 5001, MonthCard, AllPets, AllHeroes, WarriorGift, SuperCheap, Privilege };  // rows of the price table

    static float yuan(int priceId);  // 0 if the price table doesn't sell it for money
    static bool isForSale(int priceId);
    // Both call `grant` in the frame of the payment and return whether they did.
    static bool sell(int priceId, PayPos pos, const CallBack_Void& grant);
    static bool sellAt(float yuan, const PayLogInfo& intent, const CallBack_Void& grant);  // for tables that hold prices of their own
};
