/*
 * Opens the dialog if one can be made, and clears the marks.
 */
#include "guidance/Suggestion.h"

#include "guidance/SuggestionDialog.h"

void Suggestion::show() {
    if (SuggestionDialog* dialog = createUI()) dialog->open();
}

void Suggestion::reset() {
    m_shown.clear();
    m_delayShow = false;
}
