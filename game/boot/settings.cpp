#include "game/boot/settings.h"

const std::vector<Setting> SETTINGS = {
    {"config_server", "", "where newer tables come from, an address that ends with /qel/; nothing: no updates"},
    {"about_title", "三路英雄", "the game's name on the page about it"},
    {"about_publisher", "三路工作室", "who publishes it, there"},
    {"about_phone", "400-000-0000", "and whom a player can call"},
    {"about_mail", "service@threelanes.example", "or write to"},
    {"payments", "grant", "what costs real money: grant gives it at once, refuse never does"},
};
