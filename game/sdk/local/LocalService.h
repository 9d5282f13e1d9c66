#pragma once
#include "engine/data/Json.h"
#include "game/sdk/ServiceBridge.h"
struct ItemCountChangeEvent;
struct LevelStatueEvent;
struct NewDayEvent;

// Stands in for the publisher's services without a server: it answers from content/service/, a moment after the
// request. What it must remember, such as used gift codes, is kept in the saved game.
//
//   package.json   switches and values of the server; today's date is added
//   players.json   the other players of the rank list, new each week, with the player's own best among them;
//                  words that no name may have
//   championship.json   the rivals of the battle mode's competition
//   activities.json     the channel's activities with their wheel
//   promotions.json     other games of the publisher
//   codes.json     gift codes and what they bring, each once
//   pages.json     what the services show over the game: mail, help, agreements
//   adverts.json   the advert server's configuration, and the adverts of three seconds
class LocalService : public ServiceBridge {
public:
    LocalService();
    ~LocalService() override;
    bool has(std::string_view className) const override;
    Json callStatic(std::string_view className, std::string_view method, Arguments arguments) override;

private:
    struct Method;
    static const Method METHODS[];
    using Given = const Json*;  // the arguments, as many as the method takes
    void reply(const Json& method, Writer write);
    static Json read(const char* file);
    std::string ownUid();
    Json showPage(std::string_view name);
    void tellAdvert(const char* event, const Json& unit, float seconds);
    std::string advertsGoTo;  // the node that gets the events of adverts

    // Some of the package's values change during play: the date, and the buttons that come with the levels. The game asks
    // for it only once, so the service sends by itself what has changed.
    static Json changingParams();
    void tellChanges();
    void onNewDay(NewDayEvent&) { tellChanges(); }
    void onItemChange(ItemCountChangeEvent& event);
    void onLevel(LevelStatueEvent& event);  // a win may bring a letter
    std::string toldParams;                 // as the game knows them; empty before it has asked

    Json none(Given);
    Json yes(Given);
    Json channel(Given);
    Json initLog(Given);
    Json package(Given given);
    Json uid(Given);
    Json nickname(Given);
    Json rename(Given given);
    Json uploadScore(Given given);
    Json rate(Given given);
    Json ranks(Given given);
    Json championship(Given given);
    Json uploadBattle(Given given);
    Json activities(Given given);
    Json spinWheel(Given given);
    Json promotions(Given);
    Json browse(Given given);
    Json hasMoreGames(Given);
    Json moreGames(Given);
    Json unreadMail(Given);
    Json channelCall(std::string_view className, std::string_view method, Given given);
    Json giftCode(Given given);
    Json deliverOrders(Given given);
    Json dressBoss(Given given);
    Json dressTitle(Given given);
    Json howToPlay(Given);
    Json webPage(Given given);
    Json address(Given given);
    Json cancelAccount(Given given);
    Json license(Given);

    Json advertNode(Given given);
    Json advertConfig(Given given);
    Json loadAdverts(Given given);
    Json showAdvert(Given given);

    Json sound(Given);
    Json setSound(Given given);
    Json online(Given);
    Json country(Given);
    Json carrier(Given);
    Json isDalvo(Given);
    Json isFeldra(Given);
    Json exit(Given);
};
