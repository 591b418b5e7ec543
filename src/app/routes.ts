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

/** Screens that no button leads to. Only the sandbox's build has them, so that they can be tried. */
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

/**
 * The content of a preview. It doesn't change while the preview is open, so that the person sends exactly what they
 * have read.
 */
export interface CasePreview<Payload> {
  previewDetails: { preAuthPayload: Payload; dynamicForms: { forms: DynamicForm[] } };
  beneficiaryInfoFromAPI: CasePerson;
  /** The patient's photo, in Base64. */
  beneficiaryImage: FileAttachment;
  selectedBeneficiaryData: CaseRecord;
  /** The key under which the clerk's changes wait until the request is sent. */
  place: string;
  isenhancedorresubmitted: string;
  /** "Y" if the patient may pay what the wallet doesn't pay. */
  patientLiabilityFlag?: string;
  isGstApplicable: boolean;
}

/**
 * Every screen of the app, with the parameters that it opens with. Records from a server are passed on with all their
 * fields, and the types of the screen say which fields it reads. This is a type alias because the navigator accepts no
 * interface.
 */
export type Routes = {
  SplashScreen: undefined;
  /** The PDF in Base64, without "data:application/pdf;base64," before it. */
  PdfViewer: { file: string };
  FileShow: { file: string };
  LandingScreen: undefined;
  LoginView: undefined;
  OperatorEKYCView: {
    /** The operator who has logged in. */
    res: DecryptResponse;
    /** The transaction id that the login began with. */
    transactionid: string;
  };
  /** The step that a grievance has reached, from 0 to 3. */
  Status: { index: number };
  /** Only an address of the sandbox's build opens this screen. With `refreshSearch` it begins a search at once. */
  Home: { refreshSearch?: boolean } | undefined;
  /** If an address opens this screen, `Beninfo` is missing and the page stays empty. */
  AddressForms: { Beninfo?: NewFamilyEligibilityRecord };
  DashboardScreen: undefined;
  OperatorActionView: {
    Beninfo: BenMemberRecord;
    /**
     * The members of the family who may need another step. Members whose card is pending, rejected or expired are left
     * out.
     */
    familyMember: BenMemberRecord[];
    currentTab: ActionTab;
    /** The place of `Beninfo` in `familyMember`. */
    BenIndex: number;
    schemecode: string | undefined;
    activeTabList: ActiveTabs;
  };
  FeedbackFileViewer: FileToView;
  SignUpScreen: undefined;
  /**
   * `showChangePassword` opens the form for a new password. No row of the menu opens it, only an address of the
   * sandbox's build.
   */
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
  /** The first content of the list. It is missing if an address opens the screen. */
  PreAuthSearchList:
    | {
        data: CaseRecord[];
        /** The entry of `gridList` at the place `selectedGridLabel`. */
        mode: StatusCountRow;
        selectedGridLabel: number;
        currentUserRole: EntityRoleRecord;
        gridList: StatusCountRow[];
      }
    | undefined;
  SearchResult: {
    /** `mode` is the agency in whose list the app searches, if it is known. */
    data: {
      searchText: string;
      mode: Agency | undefined;
      participantdetails: readonly Agency[];
    };
  };
  /**
   * The patient is in the app's state. `selectedAuth` says how the patient has proved their identity, and
   * `proceedWithoutAuth` that they have not.
   */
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
  /** These parameters are given if the screen opens from the services of a member. Otherwise they are missing. */
  RegisterGrievance:
    | {
        selectedMasterScheme?: GrievanceLookupRow;
        /** The code of the sub-scheme. For a member of "CAPF" it names the armed force. */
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
    /** The member whose past case the screen shows. */
    BeninfoItem: BenMemberRecord;
  };
  SearchView: undefined;
  EnrollmentForExistingBen: { Beninfo: BenMemberRecord };
  /** `selectedState` is the code of a state. `aadhaar` is the Aadhaar number that was searched for, not enciphered. */
  NewSenvoriaEnrollment: { selectedState: string; aadhaar: string };
  YexaDirectCardDownload: { Beninfo: BenMemberRecord };
} & SandboxRoutes;

declare global {
  namespace ReactNavigation {
    /** The types of `useNavigation()` come from this interface. */
    interface RootParamList extends Routes {}
  }
}

export type RouteName = keyof Routes;
export type ScreenProps<Name extends RouteName> = NativeStackScreenProps<Routes, Name>;
