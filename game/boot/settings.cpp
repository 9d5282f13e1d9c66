/*
 * Holds the table of settings that the game adds to the engine's own. A row gives the name, the
 * value used unless another is set, and a line of help; where only a few values make sense, a
 * fourth string lists them, separated by spaces. The program hands the table to the game at the
 * start, and other code asks for a value by its name.
 */
#include "game/boot/settings.h"

// A name is also the key in the code that reads it, so the two must change together:
// ConfigUpdateManager asks for "config_server" and does nothing while it is empty, which is the
// default. Where choices are listed, the default must be one of them, as "grant" is. The table is
// built during start-up, so no global in another source file may read it in its initialiser.
const std::vector<Setting> SETTINGS = {
    {"config_server", "", "where newer tables come from, an address that ends with /qel/; nothing: no updates"},
    {"config_version", "1", "the version of the tables that the local service asks that server for"},
    {"model_server", "", "where heroes are fetched that don't come with the game, an address that ends with /225/; nothing: nowhere"},
    {"model_folder", "", "for testing heroes: a folder from which every hero's archive is read at the start; nothing: no test"},
    {"about_title", "三路英雄", "the game's name on the page about it"},
    {"about_publisher", "三路工作室", "who publishes it, there"},
    {"about_phone", "400-000-0000", "and whom a player can call"},
    {"about_mail", "service@threelanes.example", "or write to"},
    {"about_carrier", "运营商", "who declines liability there, in the edition of a phone carrier"},
    {"about_platform", "平台运营公司", "and in that of a carrier's game platform"},
    {"run_keys", "off", "in a run keypad 0 to 4 start props, 1 and 2 the hero's skills, 3 the pet's"},
    {"payments", "grant", "what costs real money: grant gives it at once, refuse never does", "grant refuse"},

    {"service", "on", "the publisher's services: lists, ranks, gift codes, adverts; off: the game does without"},
    {"platform", "android", "android; ios; desktop: a machine without services; test: codes and adverts succeed at once", "android ios desktop test"},
    {"edition", "", "the channel this game is built for: pallor, osker, hollin, dorv … ; nothing: the plain one"},
    {"channel_id", "0000001", "the channel's number at the publisher: 1000000 is a carrier, 9999999 collects errors"},
    {"app_id", "0", "the game's number at the publisher"},
    {"license_number", "", "the filing number that the law wants to be seen; nothing: none is shown"},
    {"filing_website", "https://beian.miit.gov.cn/", "where it can be looked up"},
    {"sim_carrier", "", "whose SIM card is in the phone: Dalvo, Feldra, Wessa; nothing: none"},
    {"test_server", "", "what platform=test asks instead of the services, an address that ends with /"},
    {"test_uid", "0", "the player's number there"},
    {"test_parameter", "", "KEY=VALUE among what it answers"},
};
