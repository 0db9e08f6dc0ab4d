#pragma once

#include "login/NationDiamondPack.h"

#include <map>

/// Takes a payment inside the game. There is none so far: all go through `AppChannel::pay`.
class PaymentProcessor {
public:
    virtual ~PaymentProcessor() = default;
    [[nodiscard]] virtual bool isAvailable() const = 0;
    virtual void show() = 0;
};

/// How diamonds are bought, as the last login has told. Before that there are no packs and no options.
class VoxPaymentManager {
public:
    [[nodiscard]] static VoxPaymentManager& getInstance();

    void loadConfig(const Json::Value& pay);
    [[nodiscard]] const NationDiamondPack& getConfig() const { return m_config; }

    // --- An index that there is not gives null or an empty text ---
    [[nodiscard]] int getOptionCount() const { return static_cast<int>(m_config.ways.size()); }
    [[nodiscard]] Option* getOption(int index) const;
    [[nodiscard]] std::string getCbUrl(int index) const;
    [[nodiscard]] std::shared_ptr<const DiamondPack> getDiamondPack(int index) const;

    /// Empty for a currency without one.
    [[nodiscard]] std::string getCurrencySymbol() const;
    /// Diamonds and price of the cheapest pack, the first of equals; 0 without any.
    [[nodiscard]] int getMinPackCount() const { return findCheapest().count; }
    [[nodiscard]] float getMinPackMoney() const { return findCheapest().money; }

    // --- Processors; null when the option has none ---
    [[nodiscard]] std::shared_ptr<PaymentProcessor> createProcessor(Option* /*option*/) const {
        return nullptr;
    }
    [[nodiscard]] std::shared_ptr<PaymentProcessor> getProcessor(Option* option);
    [[nodiscard]] bool isProcessorAvailable(Option* option);
    void show(Option* option);

private:
    VoxPaymentManager() = default;
    [[nodiscard]] DiamondPack findCheapest() const;

    NationDiamondPack m_config;
    std::map<Option*, std::shared_ptr<PaymentProcessor>> m_processors;
};
