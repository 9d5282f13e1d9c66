#include "game/boot/settings.h"

const std::vector<Setting> SETTINGS = {
    {"config_server", "", "where newer tables come from, an address that ends with /qel/; nothing: no updates"},
    {"payments", "grant", "what costs real money: grant gives it at once, refuse never does"},
};
