/*
 * Picks the one constant set of traits that fits the configuration. Each edition names only what
 * differs from the defaults in Edition.h, so a changed default reaches every edition that does not
 * name that trait. The rest of the program reads the traits: Credentials builds its keychain entry
 * from the title, and LicenseClassUtility chooses its wording by classNames. A new edition needs a
 * constant here and a branch ahead of the final return.
 */
#include "Edition.h"

#include "ConfigContainer.h"
#include "StringTableSymbols.h"

using namespace Qt::StringLiterals;

namespace {

// Gives each type of symbols a plain function that fits the pointer in shippedTexts. The symbols
// are made when that function is called, not when the edition is.
template <typename Symbols>
StringTableSymbols texts()
{
    return Symbols();
}

} // namespace

// All the editions are built together at the first call, once even with several threads, and live
// until the program ends. Callers may therefore keep the reference.
const Edition &Edition::of(const ConfigContainer &config)
{
    // The traits stand in the order in which Edition.h declares them, or the compiler refuses them.
    static const Edition base{.shippedTexts = texts<BrindleCheckSymbols>};
    // Product, name and version remain those of the base edition. The title differs, and with it
    // the keychain entry, so a log-in of the base edition is not taken over here.
    static const Edition examTerminal{.title = "Tarnwick Exam"_L1,
                                      .isExamTerminal = true,
                                      .shippedTexts = texts<BrindleCheckSymbols>,
                                      .offlineMode = false,
                                      .makersPage = false};
    // The title and the name serve different ends: log-ins are kept under "Sandreef-credentials",
    // while the name belongs to the services. bookProduct does not follow product by itself, so
    // both are set. ClassNames::Grouped makes formatClasses() name groups of classes and limits
    // them to BrindleMR.
    static const Edition meridan{.title = "Sandreef"_L1,
                                 .name = "meridan"_L1,
                                 .version = "1.2.266 - 23.11.2022"_L1,
                                 .product = Enum::PRODUCT_SANDREEF,
                                 .bookProduct = Enum::PRODUCT_SANDREEF,
                                 .startBackground = "tarnwickMRBackground"_L1,
                                 .startLogo = "tarnwickMR"_L1,
                                 .ownLook = true,
                                 .commonServices = false,
                                 .mainLanguage = "AR"_L1,
                                 .multilingual = true,
                                 .demoLanguages = {u"EN"_s, u"AR"_s},
                                 .ebookLanguages = {u"AR"_s, u"EN"_s},
                                 .textFolder = "mr-stringtables"_L1,
                                 .shippedTexts = texts<MeridanSymbols>,
                                 .ownTexts = true,
                                 .classNames = ClassNames::Grouped,
                                 .accountsBySchool = true,
                                 .schoolLogoOnIOS = true,
                                 .professionalTraining = false,
                                 .offlineMode = false,
                                 .evaluations = false,
                                 .voting = false,
                                 .programHelp = false,
                                 .makersPage = false,
                                 .settingsInMenu = false,
                                 .fullSettings = false,
                                 .videoSettings = false,
                                 .interactiveBook = true,
                                 .flashCardsFirst = true,
                                 .questionSearch = false,
                                 .answersInOrder = true,
                                 .helpByFilm = true,
                                 .unmarksByTap = true,
                                 .savesWhilePractising = false,
                                 .announcesNewData = false,
                                 .ownExamQuestions = true,
                                 .finishAfterLastQuestion = true,
                                 .referenceVehicles = false,
                                 .progressByForcedExam = true};
    // ClassNames::Swiss selects partnerPiece(), the exchange of F and G and the mask BrindleCH.
    // ownExamScreen changes the result of examState(). bookProduct is not named and thus remains
    // PRODUCT_TARNWICK.
    static const Edition partner{.title = "Gearling"_L1,
                                 .name = "gearling"_L1,
                                 .version = "3.9.266 - 23.11.2022"_L1,
                                 .product = Enum::PRODUCT_GEARLING,
                                 .startLogo = "gearling"_L1,
                                 .partnerBrand = true,
                                 .filmService = "service.gearling.example"_L1,
                                 .stagingService = false,
                                 .commonServices = false,
                                 .demoLanguages = {u"DE"_s, u"EN"_s, u"FR"_s, u"IT"_s},
                                 .textFolder = "gl-stringtables"_L1,
                                 .shippedTexts = texts<GearlingSymbols>,
                                 .ownTexts = true,
                                 .swissSpelling = true,
                                 .classNames = ClassNames::Swiss,
                                 .registrationOnWeb = true,
                                 .webLinksOnIOS = false,
                                 .severalProducts = false,
                                 .professionalDrivers = false,
                                 .professionalTraining = false,
                                 .voting = false,
                                 .classChange = true,
                                 .fullSettings = false,
                                 .endsWithoutLogOff = true,
                                 .trainsByQuestionnaire = true,
                                 .buttonsOnPraxisTile = true,
                                 .questionnaires = Enum::TREETYPE_Questionnaire,
                                 .readAloud = false,
                                 .questionPoints = false,
                                 .shortHelpInBook = true,
                                 .composesExams = true,
                                 .ownExamScreen = true,
                                 .basicKnowledge = false};
    // There is no second set of string tables: the folder is null in place of the base edition's,
    // and shippedTexts keeps its null pointer, which must not be called. demoLanguages stays
    // empty, which stands for all languages. ClassNames::PlainWithMopeds makes formatClasses() put
    // the moped label behind the other classes.
    static const Edition client{.title = "Roadly"_L1,
                                .name = "corvel"_L1,
                                .version = "1.5.266"_L1,
                                .product = Enum::PRODUCT_ASK_GRID,
                                .bookProduct = Enum::PRODUCT_ASK_GRID,
                                .font = "Open Sans"_L1,
                                .rightToLeftFont = "Segoe UI"_L1,
                                .clientBrand = true,
                                .closeButtonOnPictures = false,
                                .filmService = "driving.corvel.example"_L1,
                                .commonServices = false,
                                .textFolder = {},
                                .classNames = ClassNames::PlainWithMopeds,
                                .professionalDrivers = false,
                                .professionalTraining = false,
                                .streamsOnDesktop = true,
                                .ownTopics = true,
                                .questionnaires = Enum::TREETYPE_Official,
                                .unmarksByTap = true,
                                .keepsMarks = true};
    // The first match wins, and the brands come before the application key. A configuration with
    // gearling() and the exam key, for example, gets the partner edition and not the exam
    // terminal.
    if (config.tarnwickMR())
        return meridan;
    if (config.gearling())
        return partner;
    if (config.corvelAskgrid())
        return client;
    // Any key other than the exam's ends at the base edition, so there is always a result.
    return config.applicationKey() == Enum::ApplicationKey_EXAM ? examTerminal : base;
}

QString Edition::examState() const
{
    // Of the editions above only the partner sets ownExamScreen, so the others all get
    // STATE_ExamSimulation.
    return ownExamScreen ? Enum::STATE_ExamSimulationRUZ : Enum::STATE_ExamSimulation;
}
