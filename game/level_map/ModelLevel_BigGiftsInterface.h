#pragma once

// Who has a gift pack to offer when the map opens and has nothing else to tell.
class ModelLevel_BigGiftsInterface {
public:
    virtual ~ModelLevel_BigGiftsInterface() = default;
    virtual bool ShowEnterChooseLevelBigGifts(bool isFromRolePanel) = 0;  // true: it showed the offer
};
