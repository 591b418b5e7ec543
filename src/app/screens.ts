import { type ComponentType, lazy, type ReactNode } from 'react';
import type { RouteName, SandboxRoutes, ScreenProps } from './routes';
import { SplashScreen } from './SplashScreen';

/** Gets a screen's code when it is first opened, so that the app starts as fast with sixty screens as with six. */
type Loader<Name extends RouteName> = () => Promise<(props: ScreenProps<Name>) => ReactNode>;

const notBuilt = async (): Promise<() => ReactNode> =>
  (await import('../screens/NotBuiltScreen')).NotBuiltScreen;

const loaders: {
  [Name in Exclude<RouteName, 'SplashScreen' | keyof SandboxRoutes>]: Loader<Name>;
} = {
  PdfViewer: notBuilt,
  FileShow: notBuilt,
  LandingScreen: async () =>
    (await import('../screens/access/LandingScreen/LandingScreen')).LandingScreen,
  LoginView: async () => (await import('../screens/access/LoginView/LoginView')).LoginView,
  OperatorEKYCView: async () =>
    (await import('../screens/access/OperatorEKYCView')).OperatorEKYCView,
  Status: notBuilt,
  Home: notBuilt,
  AddressForms: notBuilt,
  DashboardScreen: async () =>
    (await import('../screens/access/DashboardScreen/DashboardScreen')).DashboardScreen,
  OperatorActionView: async () =>
    (await import('../screens/beneficiary/OperatorActionView/OperatorActionView'))
      .OperatorActionView,
  FeedbackFileViewer: notBuilt,
  SignUpScreen: async () =>
    (await import('../screens/access/SignUpScreen/SignUpScreen')).SignUpScreen,
  CaseLog: notBuilt,
  SideMenu: async () => (await import('../screens/access/SideMenu/SideMenu')).SideMenu,
  FileViewer: async () => (await import('../screens/FileViewer')).FileViewer,
  ForgotPassword: async () => (await import('../screens/access/ForgotPassword')).ForgotPassword,
  WebContentView: async () => (await import('../screens/WebContentView')).WebContentView,
  PrivacyPolicyView: async () =>
    (await import('../screens/access/PrivacyPolicyView')).PrivacyPolicyView,
  FeedbackComponent: notBuilt,
  OldFeedback: notBuilt,
  AboutUs: async () => (await import('../screens/access/InformationPages/AboutUs')).AboutUs,
  ContactUs: async () => (await import('../screens/access/InformationPages/ContactUs')).ContactUs,
  FAQs: async () => (await import('../screens/access/InformationPages/FAQs')).FAQs,
  DashboardScreenPro: notBuilt,
  SearchPatient: notBuilt,
  PreAuthSearchList: notBuilt,
  SearchResult: notBuilt,
  RegisterPatient: notBuilt,
  PreAuth: notBuilt,
  UnderTreatment: notBuilt,
  Resubmission: notBuilt,
  Enhancement: notBuilt,
  InitiateClaim: notBuilt,
  PreAuthQueried: notBuilt,
  ClaimQueried: notBuilt,
  CaseView: notBuilt,
  PreviewScreen: notBuilt,
  PastHistoryView: notBuilt,
  WorkFlowStatus: notBuilt,
  ScannerView: notBuilt,
  DemoDoctorSearch: notBuilt,
  DemoPluqContainer: notBuilt,
  DemoHmMap: notBuilt,
  DemoSos: notBuilt,
  OtherServices: notBuilt,
  OtherServicesUsers: notBuilt,
  RegisterGrievance: notBuilt,
  WalletBal: notBuilt,
  PersonalHealthRecord: notBuilt,
  TrackClaim: notBuilt,
  Discharge: notBuilt,
  FeedbackView: notBuilt,
  RaiseClaims: notBuilt,
  BeneficiaryProfile: notBuilt,
  PastHistoryDetails: notBuilt,
  SearchView: notBuilt,
  EnrollmentForExistingBen: notBuilt,
  NewSenvoriaEnrollment: notBuilt,
  YexaDirectCardDownload: notBuilt,
};

/** The condition stands written out, so that the bundler leaves these screens out of every other build. */
const sandboxLoaders: { [Name in keyof SandboxRoutes]?: Loader<Name> } =
  process.env.EXPO_PUBLIC_SANDBOX === '1'
    ? {
        WidgetsScreen: async () =>
          (await import('../screens/WidgetsScreen/WidgetsScreen')).WidgetsScreen,
        NotificationScreen: async () =>
          (await import('../screens/access/NotificationScreen/NotificationScreen'))
            .NotificationScreen,
        LoginHistory: async () =>
          (await import('../screens/access/LoginHistory/LoginHistory')).LoginHistory,
      }
    : {};

/** In the order in which the stack knows them; the first is where every start begins. */
export const screens: [name: RouteName, component: ComponentType][] = [
  ['SplashScreen', SplashScreen as ComponentType],
  ...Object.entries({ ...loaders, ...sandboxLoaders }).map(
    ([name, load]): [RouteName, ComponentType] => [
      name as RouteName,
      lazy(async () => ({ default: (await load()) as ComponentType })),
    ],
  ),
];
