/*
 * Tells the observers of a change while they may come and go during the round.
 */
#include "Classes/map/DataSubject.h"

#include <algorithm>

void DataSubject::notifyAll() {
    // Walking over a copy keeps the loop valid when an observer changes the list. One removed in
    // this round is no longer called, and one added has to wait for the next.
    const std::vector<DataObserver*> observers = m_observers;
    for (DataObserver* observer : observers)
        if (std::ranges::find(m_observers, observer) != m_observers.end()) observer->onDataChange(this);
}
