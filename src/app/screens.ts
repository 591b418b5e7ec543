/*
 * Builds the list of screens that the navigator can show, as pairs of a route name and a
 * component. `SplashScreen` is imported directly because it is drawn at once. Every other route
 * has a loader that imports its module on demand, and `loadWhenShown` wraps that loader into a
 * component. The loaders of the sandbox are merged in after the ordinary ones. The order of the
 * result is the order in which the keys are written, with the splash screen put in front.
 */
import type { ComponentType, ReactNode } from 'react';
import { loadWhenShown } from '@/components/loadWhenShown';
import type { RouteName, SandboxRoutes, ScreenProps } from './routes';
import { SplashScreen } from './SplashScreen';

/** Gets a screen's code when it is first opened, so that the app starts as fast with sixty screens as with six. */
type Loader<Name extends RouteName> = () => Promise<(props: ScreenProps<Name>) => ReactNode>;

/**
 * Several routes share this loader, such as `TrackClaim` and `Discharge`. Each of them still gets
 * a component of its own, because `loadWhenShown` is called once per entry of the table and not
 * once per loader.
 */
const worklist = async () => (await import('@/screens/hospital/worklists/Worklist')).Worklist;

/**
 * This loader and the next one import the same module and pick different exports. The module is
 * evaluated only once, so whichever viewer opens second finds the code already there. `fileViewer`
 * serves the routes that take a `fileUri`, and `pdfViewer` those that take the content itself in
 * `file`.
 */
const fileViewer = async () => (await import('@/screens/FileViewer')).FileViewer;
const pdfViewer = async () => (await import('@/screens/FileViewer')).PdfViewer;

/**
 * The mapped type makes the compiler ask for an entry for each route in `Routes`, except the
 * splash screen and the sandbox's screens. A new route without a loader is therefore a type error
 * here, and not a missing screen at run time. `Loader<Name>` also ties each component to the
 * parameters of its own route.
 */
const loaders: {
  [Name in Exclude<RouteName, 'SplashScreen' | keyof SandboxRoutes>]: Loader<Name>;
} = {
  PdfViewer: pdfViewer,
  FileShow: pdfViewer,
  // The path is written out in each entry because the bundler has to find it when the app is
  // built. It can't be put together from the route's name. Each loader resolves to the component
  // itself, and not to a module with a default export as `React.lazy` expects.
  LandingScreen: async () =>
    (await import('@/screens/access/LandingScreen/LandingScreen')).LandingScreen,
  LoginView: async () => (await import('@/screens/access/LoginView/LoginView')).LoginView,
  OperatorEKYCView: async () =>
    (await import('@/screens/access/OperatorEKYCView')).OperatorEKYCView,
  Status: async () => (await import('@/screens/grievance/Status')).Status,
  Home: async () => (await import('@/screens/beneficiary/Home/Home')).Home,
  AddressForms: async () =>
    (await import('@/screens/beneficiary/AddressForms/AddressForms')).AddressForms,
  DashboardScreen: async () =>
    (await import('@/screens/access/DashboardScreen/DashboardScreen')).DashboardScreen,
  OperatorActionView: async () =>
    (await import('@/screens/beneficiary/OperatorActionView/OperatorActionView'))
      .OperatorActionView,
  FeedbackFileViewer: fileViewer,
  SignUpScreen: async () =>
    (await import('@/screens/access/SignUpScreen/SignUpScreen')).SignUpScreen,
  SideMenu: async () => (await import('@/screens/access/SideMenu/SideMenu')).SideMenu,
  FileViewer: fileViewer,
  ForgotPassword: async () => (await import('@/screens/access/ForgotPassword')).ForgotPassword,
  WebContentView: async () => (await import('@/screens/WebContentView')).WebContentView,
  PrivacyPolicyView: async () =>
    (await import('@/screens/access/PrivacyPolicyView')).PrivacyPolicyView,
  FeedbackComponent: async () =>
    (await import('@/screens/grievance/FeedbackComponent')).FeedbackComponent,
  OldFeedback: async () => (await import('@/screens/grievance/OldFeedback')).OldFeedback,
  AboutUs: async () => (await import('@/screens/access/InformationPages/AboutUs')).AboutUs,
  ContactUs: async () => (await import('@/screens/access/InformationPages/ContactUs')).ContactUs,
  FAQs: async () => (await import('@/screens/access/InformationPages/FAQs')).FAQs,
  DashboardScreenPro: worklist,
  SearchPatient: async () =>
    (await import('@/screens/hospital/registration/SearchPatient')).SearchPatient,
  PreAuthSearchList: worklist,
  SearchResult: async () =>
    (await import('@/screens/hospital/registration/SearchResult')).SearchResult,
  RegisterPatient: async () =>
    (await import('@/screens/hospital/registration/RegisterPatient/RegisterPatient'))
      .RegisterPatient,
  PreAuth: async () => (await import('@/screens/hospital/case/PreAuth')).PreAuth,
  UnderTreatment: async () =>
    (await import('@/screens/hospital/case/UnderTreatment')).UnderTreatment,
  Resubmission: async () => (await import('@/screens/hospital/case/Resubmission')).Resubmission,
  Enhancement: async () => (await import('@/screens/hospital/case/Enhancement')).Enhancement,
  InitiateClaim: async () => (await import('@/screens/hospital/case/InitiateClaim')).InitiateClaim,
  PreAuthQueried: async () =>
    (await import('@/screens/hospital/case/PreAuthQueried')).PreAuthQueried,
  ClaimQueried: async () => (await import('@/screens/hospital/case/ClaimQueried')).ClaimQueried,
  CaseView: async () => (await import('@/screens/hospital/case/CaseView')).CaseView,
  // Both previews come from one module. They differ in the payload that their route carries:
  // `PreAuthPayload` here, and `FirstClaim` for `PreviewClaim`.
  PreviewScreen: async () =>
    (await import('@/screens/hospital/case/preview/PreviewScreen')).PreviewScreen,
  PreviewClaim: async () =>
    (await import('@/screens/hospital/case/preview/PreviewScreen')).PreviewClaim,
  PastHistoryView: async () =>
    (await import('@/screens/hospital/case/past/PastHistoryView')).PastHistoryView,
  WorkFlowStatus: async () =>
    (await import('@/screens/hospital/WorkFlowStatus/WorkFlowStatus')).WorkFlowStatus,
  ScannerView: async () => (await import('@/screens/services/ScannerView/ScannerView')).ScannerView,
  DemoDoctorSearch: async () =>
    (await import('@/screens/services/nearby/DemoDoctorSearch')).DemoDoctorSearch,
  DemoPluqContainer: async () =>
    (await import('@/screens/services/nearby/DemoPluqContainer')).DemoPluqContainer,
  DemoHmMap: async () => (await import('@/screens/services/nearby/DemoHmMap')).DemoHmMap,
  DemoSos: async () => (await import('@/screens/services/nearby/DemoSos')).DemoSos,
  // This route needs the record of a member in `Beninfo`, while `OtherServicesUsers` opens without
  // parameters. The names are easy to confuse.
  OtherServices: async () =>
    (await import('@/screens/services/OtherServices/OtherServices')).OtherServices,
  OtherServicesUsers: async () =>
    (await import('@/screens/services/OtherServicesUsers/OtherServicesUsers')).OtherServicesUsers,
  RegisterGrievance: async () =>
    (await import('@/screens/grievance/RegisterGrievance/RegisterGrievance')).RegisterGrievance,
  WalletBal: async () => (await import('@/screens/services/WalletBal/WalletBal')).WalletBal,
  PersonalHealthRecord: async () =>
    (await import('@/screens/services/PersonalHealthRecord')).PersonalHealthRecord,
  TrackClaim: worklist,
  Discharge: worklist,
  FeedbackView: async () => (await import('@/screens/services/FeedbackView')).FeedbackView,
  RaiseClaims: worklist,
  BeneficiaryProfile: async () =>
    (await import('@/screens/services/BeneficiaryProfile/BeneficiaryProfile')).BeneficiaryProfile,
  // Unlike `PastHistoryView`, this route also needs the member in `BeninfoItem`, besides the past
  // case.
  PastHistoryDetails: async () =>
    (await import('@/screens/hospital/case/past/PastHistoryDetails')).PastHistoryDetails,
  SearchView: async () => (await import('@/screens/senior/SearchView/SearchView')).SearchView,
  EnrollmentForExistingBen: async () =>
    (await import('@/screens/senior/EnrollmentForExistingBen/EnrollmentForExistingBen'))
      .EnrollmentForExistingBen,
  NewSenvoriaEnrollment: async () =>
    (await import('@/screens/senior/NewSenvoriaEnrollment/NewSenvoriaEnrollment'))
      .NewSenvoriaEnrollment,
  YexaDirectCardDownload: async () =>
    (await import('@/screens/senior/YexaDirectCardDownload')).YexaDirectCardDownload,
};

/**
 * The condition reads the setting itself, and not `deployment.sandbox`. Only then can the bundler leave these screens
 * out of every other build.
 */
const sandboxLoaders: { [Name in keyof SandboxRoutes]?: Loader<Name> } =
  process.env.EXPO_PUBLIC_SANDBOX === '1'
    ? {
        // Only the exact text "1" leads here. An unset value, or one such as "true", gives the
        // empty object. The type accepts both results because its keys are optional.
        WidgetsScreen: async () =>
          (await import('@/screens/WidgetsScreen/WidgetsScreen')).WidgetsScreen,
        NotificationScreen: async () =>
          (await import('@/screens/access/NotificationScreen/NotificationScreen'))
            .NotificationScreen,
        LoginHistory: async () =>
          (await import('@/screens/access/LoginHistory/LoginHistory')).LoginHistory,
      }
    : {};

/** All screens, in the order of the stack. Every start of the app begins with the first one. */
export const screens: [name: RouteName, component: ComponentType][] = [
  ['SplashScreen', SplashScreen as ComponentType],
  ...Object.entries({ ...loaders, ...sandboxLoaders }).map(
    ([name, load]): [RouteName, ComponentType] => [
      name as RouteName,
      loadWhenShown(load as () => Promise<ComponentType>),
    ],
  ),
];
