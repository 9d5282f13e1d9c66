#pragma once
#include "engine/base/Current.h"
#include "game/core/ItemManager.h"
#include <map>

class Json;

// What the publisher's server can tune without a new release: switches and values by name, and the tables
// of the treasure box and of the lottery. It arrives a moment after the start, or never; until then every getter
// returns the default that it is given, and the tables are empty. Single values may change later.
//
//     if (ServerData::GetBoolParam("isPVEBtnShow", true)) …
class ServerData : public Current<ServerData> {
public:
    static bool GetBoolParam(std::string_view key, bool defaultVal);  // true for an integer above 0; anything but an integer gives the default
    static int GetIntParam(std::string_view key, int defaultVal);
    static std::string GetStringParam(std::string_view key, std::string_view defaultVal);
    static const std::vector<float>& lotteryProperties();  // odds in percent

    // The parameter "islotteryopen" holds six percentages: how often the game skips an offer at each place. Each call draws anew.
    enum class Skipped { TenDraw, TitleOffer, HeroScreenOffer };
    static bool skips(Skipped what);

    // The treasure box: three prizes, one by each table. A row belongs to a box level and holds a percentage
    // for each slot of the items; a slot without an item gives nothing.
    using DropTable = std::vector<std::vector<int>>;
    static const DropTable& TresureBoxDropTable1() { return treasureBox().TresureBoxDropTable1; }
    static const DropTable& TresureBoxDropTable2() { return treasureBox().TresureBoxDropTable2; }
    static const DropTable& TresureBoxDropTable3() { return treasureBox().TresureBoxDropTable3; }
    static const std::vector<int>& TresureBoxNumTable() { return treasureBox().TresureBoxNumTable; }  // up to how many boxes each level goes
    static const std::vector<ItemStack>& TresureBoxItemTable() { return treasureBox().TresureBoxItemTable; }

    // Applies the server's answer. A later answer replaces only the values that it names. A damaged one is applied up to
    // the damage.
    enum Outcome { Refused, Damaged, Applied };
    Outcome apply(const std::string& answer);
    // Replaces the values of these parameters, without what an answer sets off: no update begins, and no price table is read.
    void change(const std::string& parameters);
    bool withdrawn = false;  // the server has switched its services off for this process
private:
    struct TreasureBox {
        DropTable TresureBoxDropTable1, TresureBoxDropTable2, TresureBoxDropTable3;
        std::vector<int> TresureBoxNumTable;
        std::vector<ItemStack> TresureBoxItemTable;
    };
    static const TreasureBox& treasureBox();
    void applyDropList(const Json& list);
    void applyParameters(const Json& answer);
    void store(const Json& param);
    const std::string* find(std::string_view key) const;
    std::map<std::string, std::string, std::less<>> Dynamicparams;
    std::vector<float> lottery;
    TreasureBox box;
};

// The callbacks of a screen that opens a treasure box.
class IOpenTresureBox {
public:
    virtual void SendCardToServer() = 0;
    virtual void GetItems(const std::vector<ItemStack>& itemArr) = 0;  // three; item 0: this table gave nothing
protected:
    ~IOpenTresureBox() = default;
};
