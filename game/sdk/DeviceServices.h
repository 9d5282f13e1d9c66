#pragma once
#include "engine/base/Current.h"
#include <string>

// What the device itself does for the game. Each method may be called at any time and returns at
// once; without the device's services it returns a default.
struct DeviceServices : Current<DeviceServices> {
    static bool isHaveInternet();  // asked before every online action
    static void exitGame();        // saves, and ends the program once the player has confirmed it to the device
    static void quit();            // without a question
    static bool haveMoreGame();
    static void startMoreGame();
    static bool isMusic();            // whether the game begins with sound
    static void setMusic(bool isOn);  // what isMusic() answers from now on
    static std::string getAbout();
    static std::string getHelp();
    static bool isDalvoCard();  // the carrier of the SIM card: some texts and offers differ
    static bool IsFeldraUser();
    static bool isWessaCard();
    static std::string GetPhoneCardSymbol();  // "" without a SIM card
    static void InitOperator();
    static void SetMobileNet(bool isOpen);
    static void openAddress(const std::string& address);  // in the browser; anything but http and https is refused

private:
    std::string phoneCardSymbl;  // cached once it is known
};
