#pragma once

// Is called once when the hero's lane change ends. The caller of SetPlayerShiftListener keeps it alive.
class IPlayerShiftListener {
public:
    virtual void callback() = 0;

protected:
    ~IPlayerShiftListener() = default;
};

// Chains one more lane change to the one under way. The caller has set `roadIndex` already.
class PlayerShiftListener final : public IPlayerShiftListener {
public:
    bool isLeft = false;
    void callback() override;
};
