#pragma once

#include "VariableContainerBase.h"

/// The keys of the start-up configuration with the values that hold where the file is silent.
class ConfigVariableContainer : public VariableContainerBase
{
public:
    using VariableContainerBase::VariableContainerBase;

    // Web pages, opened outside the app
    Key<QString> linkRequestSWF{this, "linkRequestSWF", QStringLiteral("RequestSWF.aspx")};
    Key<QString> linkBrindleCheck{this, "linkBrindleCheck",
                                  QStringLiteral("https://www.brindlecheck.example")};
    /// Has the pages "oauth" for log-ins and "share". Without it there is no social network.
    Key<QString> linkSocialNetwork{this, "linkSocialNetwork"};

    // Logging
    Key<bool> infoLogEnabled{this, "infoLogEnabled", true};
    Key<bool> warningLogEnabled{this, "warningLogEnabled", true};
    Key<bool> errorLogEnabled{this, "errorLogEnabled", true};
    Key<bool> preventDefaultUncaughtErrorHandling{this, "preventDefaultUncaughtErrorHandling", true};

    // Platform and edition
    Key<QString> applicationKey{this, "applicationKey"};
    Key<bool> mobile{this, "mobile"};
    Key<bool> desktop{this, "desktop"};
    Key<bool> euBkfApp{this, "euBkfApp"};
    Key<bool> offlineDisc{this, "offline"};
    Key<bool> useExternalInterface{this, "useExternalInterface"};
    Key<bool> onlineSystem{this, "onlineSystem"};
    Key<bool> pretestSystem{this, "pretestSystem"};
    Key<bool> allowStudentCreatePreTestAccount{this, "allowStudentCreatePreTestAccount", true};
    Key<bool> startWithRegister{this, "startWithRegister"};
    /// True shuffles the answers: the key's name says the opposite of what it does.
    Key<bool> answerShuffle{this, "disableAnswerShuffle", true};

    // Themes and pictures
    Key<bool> preview{this, "preview"};
    Key<QString> previewUrl{this, "previewUrl"};
    Key<QString> votingImageURL{this, "votingImageURL",
                                QStringLiteral("https://voting.tarnwick.example/images/")};

    /// Stands for the log-in in requests that come before there is an account.
    Key<QString> registrationMarker{this, "registrationMarker", QStringLiteral("$REGISTER$")};

    // Handed over at launch
    Key<QString> username{this, "username"};
    Key<QString> encryptedPassword{this, "encryptedPassword"};
    Key<QString> token{this, "token"};

    // The presentation mode, steered by a presenting host
    Key<QString> syncDataProviderUrl{this, "useTcpDataProvider"};
    Key<QString> syncLanguageKey{this, "languageKey"};
    Key<QString> syncPresentationSystemMode{this, "presentationSystemMode"};
    Key<QString> syncTitle{this, "title"};
    Key<double> syncQMV{this, "QMV", qQNaN()};
    Key<QString> syncShowQuestions{this, "showQuestions"};
    Key<QString> syncShowTopic{this, "showTopic"};
    Key<QString> syncShowBookPage{this, "showBookPage"};
    Key<QString> syncShowSmartQuestionHelp{this, "showSmartQuestionHelp"};
    Key<QString> syncShowEbook{this, "showEbook"};
    Key<QString> syncSearchTerm{this, "searchTerm"};
    Key<QString> syncOpenEbookPage{this, "openEbookPage"};

protected:
    // Read through the accessors of the container: each edition has pages of its own
    Key<QString> m_linkTarnwick{this, "linkTarnwick"};
    Key<QString> m_linkRegistration{this, "linkRegistration"};
    Key<QString> m_linkPasswordLost{this, "linkPasswordLost"};
    Key<QString> m_linkMyProfile{this, "linkMyProfile"};
    Key<QString> m_linkFAQ{this, "linkFAQ"};
    Key<QString> m_linkSupport{this, "linkSupport"};

    // Read through the accessors of the container that combine them with the markers of the log-in
    Key<QString> m_httpServiceUrl{this, "httpServiceUrl", QStringLiteral("Service.asmx?WSDL")};
    Key<QString> m_httpEvalServiceUrl{
        this, "httpEvalServiceUrl", QStringLiteral("https://evaluation.tarnwick.example/Service.asmx?WSDL")};
    Key<QString> m_httpVotingServiceUrl{this, "httpVotingServiceUrl",
                                        QStringLiteral("https://voting.tarnwick.example/Service.asmx?WSDL")};
    Key<bool> m_messageBoxLoggerEnabled{this, "messageBoxLoggerEnabled"};
    Key<bool> m_rfMode{this, "rfMode"};
    Key<bool> m_betaFeatures{this, "betaFeatures"};
    Key<QString> m_ebookLanguages{this, "ebookLanguages"};
    /// Accepted so that it raises no warning: there are no theme packages to load.
    Key<bool> m_themeLoadingEnabled{this, "themeLoadingEnabled", true};
};
