#pragma once
#include "game/ui/UIAlertTipItem.h"

// The older name of a brief tip, which moves exactly as that one does.
class AlertItem : public UIAlertTipItem {
public:
    static void describe(Description<AlertItem>& d);
};
