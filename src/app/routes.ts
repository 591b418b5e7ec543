import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { ActionTab } from '@/features/member/actionTabs';
import type { DecryptResponse, EntityRoleRecord } from '@/Store/records';
import type { NewFamilyEligibilityRecord } from '@/screens/beneficiary/newFamily';
import type { FirstClaim } from '@/screens/hospital/case/claim/claimRequest';
import type { PreAuthPayload } from '@/screens/hospital/case/request';
import type { CasePerson, PastHistoryEntry } from '@/services/replies/caseReplies';
import type { DynamicForm } from '@/services/replies/formReplies';
import type { Agency, CaseRecord, StatusCountRow } from '@/services/replies/hospitalReplies';
import type { ActiveTabs } from '@/services/replies/searchReplies';
import type { GrievanceLookupRow } from '@/services/replies/zelvoReplies';
import type { ActivityLogEntry, BenMemberRecord, FileAttachment } from '@/settings/records';

/** Of views that no control of the app leads to, for trying them. */
export type SandboxRoutes = {
  WidgetsScreen: { requests?: number } | undefined;
  NotificationScreen: undefined;
  LoginHistory: undefined;
};

interface FileToView {
  fileUri: string;
  isImage?: boolean;
  isAudioVideo?: boolean;
  fileType?: string;
}

/** Fixed for as long as it shows: what is read there is what is sent. */
export interface CasePreview<Payload> {
  previewDetails: { preAuthPayload: Payload; dynamicForms: { forms: DynamicForm[] } };
  beneficiaryInfoFromAPI: CasePerson;
  /** In Base64. */
  beneficiaryImage: FileAttachment;
  selectedBeneficiaryData: CaseRecord;
  isenhancedorresubmitted: string;
  /** "Y": the patient may pay what the wallet does not. */
  patientLiabilityFlag?: string;
  isGstApplicable: boolean;
}

/**
 * Every screen of the app with what it is given to start with. Where a screen takes records from a server,
 * they are handed on whole; the screen's own types say what it reads of them.
 * A type alias, since the navigator takes no interface.
 */
export type Routes = {
  SplashScreen: undefined;
  /** A PDF, in Base64 and without a data address in front. */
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
  /** The step that a grievance has reached, from 0 to 3. */
  Status: { index: number };
  /** An address of the sandbox's build alone opens it, and starts its search with `refreshSearch`. */
  Home: { refreshSearch?: boolean } | undefined;
  /** An address brings no record, and there is nothing to show without one. */
  AddressForms: { Beninfo?: NewFamilyEligibilityRecord };
  DashboardScreen: undefined;
  OperatorActionView: {
    Beninfo: BenMemberRecord;
    /** The members for whom something can still be done. */
    familyMember: BenMemberRecord[];
    currentTab: ActionTab;
    /** The place of `Beninfo` among them. */
    BenIndex: number;
    schemecode: string | undefined;
    activeTabList: ActiveTabs;
  };
  FeedbackFileViewer: FileToView;
  SignUpScreen: undefined;
  /** No row of the menu opens the form for a new password; an address of the sandbox's build does. */
  SideMenu: { showChangePassword?: boolean } | undefined;
  FileViewer: FileToView;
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
  /** All of it first values. An address brings none. */
  PreAuthSearchList:
    | {
        data: CaseRecord[];
        /** Of `gridList`, at the place `selectedGridLabel`. */
        mode: StatusCountRow;
        selectedGridLabel: number;
        currentUserRole: EntityRoleRecord;
        gridList: StatusCountRow[];
      }
    | undefined;
  SearchResult: {
    /** `mode`: the agency to search, if one is known. */
    data: {
      searchText: string;
      mode: Agency | undefined;
      participantdetails: readonly Agency[];
    };
  };
  /** The patient stands in the state: proven by `selectedAuth`, or not at all. */
  RegisterPatient:
    | { selectedAuth: { value: string; label: string } }
    | { proceedWithoutAuth: true };
  PreAuth: undefined;
  UnderTreatment: undefined;
  Resubmission: undefined;
  Enhancement: undefined;
  InitiateClaim: undefined;
  PreAuthQueried: undefined;
  ClaimQueried: undefined;
  CaseView: { status: number };
  PreviewScreen: CasePreview<PreAuthPayload>;
  PreviewClaim: CasePreview<FirstClaim>;
  PastHistoryView: { selectedPastHistoryDetail: PastHistoryEntry };
  WorkFlowStatus: Record<
    'registeredList' | 'preAuthList' | 'dischargeList' | 'claimList',
    ActivityLogEntry[]
  >;
  ScannerView: undefined;
  DemoDoctorSearch: undefined;
  DemoPluqContainer: undefined;
  DemoHmMap: undefined;
  DemoSos: undefined;
  OtherServices: { Beninfo: BenMemberRecord };
  OtherServicesUsers: undefined;
  /** For a member whose services are open; from elsewhere without all of it. */
  RegisterGrievance:
    | {
        selectedMasterScheme?: GrievanceLookupRow;
        /** The code of the scheme under it, which names the force of a "CAPF" member. */
        selectedScheme?: string;
        Beninfo?: BenMemberRecord;
      }
    | undefined;
  WalletBal: { BeninfoItem: BenMemberRecord };
  PersonalHealthRecord: { BeninfoItem: BenMemberRecord };
  TrackClaim: undefined;
  Discharge: undefined;
  FeedbackView: undefined;
  RaiseClaims: undefined;
  BeneficiaryProfile: { Beninfo: BenMemberRecord };
  PastHistoryDetails: {
    selectedPastHistoryDetail: PastHistoryEntry;
    /** Whose case it is. */
    BeninfoItem: BenMemberRecord;
  };
  SearchView: undefined;
  EnrollmentForExistingBen: { Beninfo: BenMemberRecord };
  /** `selectedState`: a code; `aadhaar`: the number that was searched for, in the clear. */
  NewSenvoriaEnrollment: { selectedState: string; aadhaar: string };
  YexaDirectCardDownload: { Beninfo: BenMemberRecord };
} & SandboxRoutes;

declare global {
  namespace ReactNavigation {
    /** What `useNavigation()` goes by. */
    interface RootParamList extends Routes {}
  }
}

export type RouteName = keyof Routes;
export type ScreenProps<Name extends RouteName> = NativeStackScreenProps<Routes, Name>;
