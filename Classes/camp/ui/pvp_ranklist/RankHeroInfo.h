#pragma once

#include "Classes/ui/CloseButtonDialog.h"

class PvpHeroInfoData;

/// Another player's hero, with what he wears, his skills and his motto. A tap on a slot names what is in it.
///
///     request(Requests::kDescribeHero, RankHeroInfo::askFor(uid), &Members::onHero);
///     void Members::onHero(NetResponse* reply) { RankHeroInfo::show(reply->json); }
class RankHeroInfo : public CloseButtonDialog {
public:
    [[nodiscard]] static Json::Value askFor(int uid);
    static void show(const Json::Value& reply);

    /// Keeps nothing of the record.
    [[nodiscard]] static RankHeroInfo* create(const PvpHeroInfoData& hero) {
        return engine::make<RankHeroInfo>(hero);
    }
    bool init(const PvpHeroInfoData& hero);

protected:
    void setContentBackground() override;

private:
    void addFigure(const PvpHeroInfoData& hero);
    void addEquipment(const PvpHeroInfoData& hero);
    void addSkills(const PvpHeroInfoData& hero);
    void addSignature(const std::string& motto);
    /// `back` may be null; a tap shows `name`.
    void fillSlot(const std::string& slot, engine::Node* back, int itemId, const std::string& name);
};
