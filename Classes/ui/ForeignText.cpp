/*
 * Makes one short line of a text from elsewhere.
 */
#include "Classes/ui/ForeignText.h"

#include "Classes/ui/UIHelper.h"

#include <algorithm>

namespace {

constexpr int kNameBytes = 36;

}  // namespace

std::string oneLine(const std::string& text, int maxBytes) {
    std::string line = UIHelper::getLimitString(text, maxBytes);
    // Compared as signed, the bytes of letters beyond ASCII could be negative and would become
    // blanks too.
    std::ranges::replace_if(
        line, [](unsigned char byte) { return byte < ' '; }, ' ');
    return line;
}

std::string playerName(const std::string& name) {
    return oneLine(name, kNameBytes);
}
