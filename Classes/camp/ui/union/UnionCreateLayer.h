#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class MyTextField;
class UnionSign;

/// The page on which a union gets its name and its logo, and is paid for.
class UnionCreateLayer : public MyWidgetLayer {
public:
    [[nodiscard]] static UnionCreateLayer* create() { return engine::make<UnionCreateLayer>(); }
    bool init();
    void setLogo(int logo);
    [[nodiscard]] MyTextField* getTalkTextField() const { return m_name; }
    /// The union is founded, but the reply that says so was lost.
    [[nodiscard]] bool hasFoundedUnheard() const;

private:
    void addCaption(const std::string& name, const std::string& key);
    void addLogos();
    void addCost();

    void createUnionCallback();
    void createUnionNetCallback(NetResponse* reply);

    MyTextField* m_name = nullptr;
    UnionSign* m_sign = nullptr;
    int m_logo = 0;
    NetRequest m_request;
};
