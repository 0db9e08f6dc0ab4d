/*
 * Keeps the payment config and answers questions about it by index, currency or lowest price.
 * `loadConfig` replaces it as a whole, so everything returned afterwards refers to the new one.
 * Processors are looked up by option and cached; as `createProcessor` yields null,
 * `isProcessorAvailable` gives false and `show` does nothing.
 */
#include "login/VoxPaymentManager.h"

#include "Classes/configs/Currency.h"

#include <algorithm>

namespace {

struct Symbol {
    const Currency* currency;
    const char* text;
};

constexpr Symbol kSymbols[] = {
    {&Currency::usd, "$"},
    {&Currency::rmb, "¥"},
    {&Currency::rub, "руб"},
};

template <class T>
T elementOrEmpty(const std::vector<T>& list, int index) {
    // `std::ssize` is signed, so a negative index is compared properly. The result is a copy, and
    // `T()` makes it null or empty when the index is out of range.
    return index >= 0 && index < std::ssize(list) ? list[static_cast<std::size_t>(index)] : T();
}

}  // namespace

VoxPaymentManager& VoxPaymentManager::getInstance() {
    static VoxPaymentManager only;
    return only;
}

void VoxPaymentManager::loadConfig(const Json::Value& pay) {
    m_config.parse(pay);
    // The cache is keyed by the address of an option, so entries made under the former config must
    // go with it.
    m_processors.clear();
}

Option* VoxPaymentManager::getOption(int index) const {
    return elementOrEmpty(m_config.ways, index).option;
}

std::string VoxPaymentManager::getCbUrl(int index) const {
    return elementOrEmpty(m_config.ways, index).callbackUrl;
}

std::shared_ptr<const DiamondPack> VoxPaymentManager::getDiamondPack(int index) const {
    return elementOrEmpty(m_config.packs, index);
}

std::string VoxPaymentManager::getCurrencySymbol() const {
    // Finds the currency by address, not by its text, so the config has to point to one of the
    // shared `Currency` objects.
    const auto* found = std::ranges::find(kSymbols, m_config.currency, &Symbol::currency);
    return found == std::end(kSymbols) ? "" : found->text;
}

DiamondPack VoxPaymentManager::findCheapest() const {
    // The test for no packs is needed because the end iterator must not be dereferenced. Of the
    // two stars, one is for the iterator and one for the shared pointer.
    return m_config.packs.empty() ? DiamondPack()
                                  : **std::ranges::min_element(m_config.packs, {}, &DiamondPack::money);
}

std::shared_ptr<PaymentProcessor> VoxPaymentManager::getProcessor(Option* option) {
    // Creates an empty entry for a new option. While the entry is null, each further call tries to
    // create the processor again.
    std::shared_ptr<PaymentProcessor>& processor = m_processors[option];
    if (!processor) processor = createProcessor(option);
    return processor;
}

bool VoxPaymentManager::isProcessorAvailable(Option* option) {
    const auto processor = getProcessor(option);
    return processor && processor->isAvailable();
}

void VoxPaymentManager::show(Option* option) {
    if (const auto processor = getProcessor(option)) processor->show();
}
