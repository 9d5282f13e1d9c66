#pragma once

// A screen that opened the notice dialog and hears what the player chose. `requestCode` is the number
// it gave the dialog.
class OnNoticeEvent {
public:
    virtual void OnConfirm(int) {}
    virtual void OnClosePanel(int) {}

protected:
    ~OnNoticeEvent() = default;
};
