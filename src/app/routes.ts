import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { DecryptResponse, ServerRecord } from '../Store/records';
import type { ActiveTabs } from '../services/searchReplies';
import type { BenMemberRecord } from '../settings/records';

/** Of views that no control of the app leads to, for trying them. */
export type SandboxRoutes = {
  WidgetsScreen: { form?: number; requests?: number } | undefined;
  NotificationScreen: undefined;
  LoginHistory: undefined;
};

/**
 * Every screen of the app with what it is given to start with. Where a screen takes records from a server,
 * they are handed on whole; the screen's own types say what it reads of them.
 * A type alias, since the navigator takes no interface.
 */
export type Routes = {
  SplashScreen: undefined;
  PdfViewer: { file: string };
  FileShow: { file: string };
  LandingScreen: undefined;
  LoginView: undefined;
  OperatorEKYCView: {
    /** Who has logged in. */
    res: DecryptResponse;
    /** Of the login's start. */
    transactionid: string;
  };
  Status: { index: number };
  Home: undefined;
  AddressForms: { Beninfo: ServerRecord };
  DashboardScreen: undefined;
  OperatorActionView: {
    Beninfo: BenMemberRecord;
    /** The members for whom something can still be done. */
    familyMember: BenMemberRecord[];
    currentTab: 'e-KYC' | 'Link Aadhaar' | 'Download Card' | 'Card Delivery';
    /** The place of `Beninfo` among them. */
    BenIndex: number;
    schemecode: string | undefined;
    activeTabList: ActiveTabs;
  };
  FeedbackFileViewer: {
    fileUri: string;
    isImage?: boolean;
    isAudioVideo?: boolean;
    fileType?: string;
    showInWeb?: boolean;
  };
  SignUpScreen: undefined;
  CaseLog: undefined;
  /** No row of the menu opens the form for a new password; an address of the sandbox's build does. */
  SideMenu: { showChangePassword?: boolean } | undefined;
  FileViewer: {
    fileUri: string;
    isImage?: boolean;
    isAudioVideo?: boolean;
    fileType?: string;
  };
  ForgotPassword: undefined;
  WebContentView: undefined;
  PrivacyPolicyView: undefined;
  FeedbackComponent: undefined;
  OldFeedback: undefined;
  AboutUs: undefined;
  ContactUs: undefined;
  FAQs: undefined;
  DashboardScreenPro: undefined;
  SearchPatient: undefined;
  PreAuthSearchList: {
    data: ServerRecord[];
    mode: string;
    selectedGridLabel: string;
    currentUserRole: ServerRecord;
    gridList: ServerRecord[];
  };
  SearchResult: { data: ServerRecord[] };
  RegisterPatient: { selectedAuth: string; proceedWithoutAuth: boolean };
  PreAuth: undefined;
  UnderTreatment: undefined;
  Resubmission: undefined;
  Enhancement: undefined;
  InitiateClaim: undefined;
  PreAuthQueried: undefined;
  ClaimQueried: undefined;
  CaseView: { status: string | number };
  PreviewScreen: {
    previewDetails: ServerRecord;
    beneficiaryInfoFromAPI: ServerRecord;
    beneficiaryImage: string;
    selectedBeneficiaryData: ServerRecord;
    isenhancedorresubmitted: string;
    patientLiabilityFlag: string;
  };
  PastHistoryView: { selectedPastHistoryDetail: ServerRecord; status: string | number };
  WorkFlowStatus: {
    registeredList: ServerRecord[];
    preAuthList: ServerRecord[];
    dischargeList: ServerRecord[];
    claimList: ServerRecord[];
  };
  ScannerView: undefined;
  DemoDoctorSearch: undefined;
  DemoPluqContainer: undefined;
  DemoHmMap: undefined;
  DemoSos: undefined;
  OtherServices: { Beninfo: BenMemberRecord };
  OtherServicesUsers: undefined;
  RegisterGrievance: {
    Beninfo: ServerRecord;
    selectedScheme: string;
    selectedMasterScheme: string;
  };
  WalletBal: { BeninfoItem: ServerRecord };
  PersonalHealthRecord: { BeninfoItem: ServerRecord };
  TrackClaim: undefined;
  Discharge: undefined;
  FeedbackView: undefined;
  RaiseClaims: undefined;
  BeneficiaryProfile: { Beninfo: ServerRecord; BenWalletInfo: ServerRecord };
  PastHistoryDetails: { selectedPastHistoryDetail: ServerRecord; status: string | number };
  SearchView: undefined;
  EnrollmentForExistingBen: { Beninfo: ServerRecord };
  NewSenvoriaEnrollment: { aadhaar: string };
  YexaDirectCardDownload: { Beninfo: ServerRecord };
} & SandboxRoutes;

export type RouteName = keyof Routes;
export type ScreenProps<Name extends RouteName> = NativeStackScreenProps<Routes, Name>;
