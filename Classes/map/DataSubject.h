#pragma once

#include <vector>

class DataSubject;

/// Hears of changes in the data that it shows. It must outlive the data or take itself away.
class DataObserver {
public:
    virtual void onDataChange(DataSubject* subject) = 0;

protected:
    ~DataObserver() = default;
};

/// Data that tells its observers of every change, at once and in the order in which they came.
class DataSubject {
public:
    void addObserver(DataObserver* observer) { m_observers.push_back(observer); }
    /// Also inside `onDataChange`.
    void removeObserver(DataObserver* observer) { std::erase(m_observers, observer); }

protected:
    ~DataSubject() = default;
    void notifyAll();

private:
    std::vector<DataObserver*> m_observers;
};
