import type { NavigatorScreenParams } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { LoginMethod } from '@/records/LoginMethod';
import type { TenantRecord } from '@/records/TenantRecord';
import type { ServerConfig } from '../Servers';
import type { BoardRecord } from '../store/appSlice';
import type { AuthScreenType } from './authScreens';

/** Why the user signs in: to use the app, or to confirm their identity before deleting the account. */
export type LoginMode = 'auth' | 'accountDeletion';

type WebPageParams = {
  uri: string;
  title?: string;
  page?: string;
  isPreview?: boolean;
  canGoForward?: boolean;
  backgroundColor?: string;
};

type ProviderParams = { loginMode?: LoginMode; title?: string };

export type DevMenuParams = {
  DevMenuScreen: undefined;
  ConnectionConfigScreen:
    { customServer?: ServerConfig; requireConfirmation?: boolean } | undefined;
  CustomServerScreen: { currentServerInfo?: ServerConfig } | undefined;
  CustomizeCapabilitiesScreen: undefined;
  QueryClientCacheDebugScreen: undefined;
  QueryClientCacheInspectScreen: { queryHash: string };
  LocaleConfigScreen: undefined;
};

/**
 * The phone layout's screens for accounts, folders and boards. They need no params, because the dashboard's navigation
 * state contains the selected account and folder.
 */
export type CorkelsStackParams = {
  AccountListScreen: undefined;
  FolderListScreen: undefined;
  CorkelListScreen: undefined;
};

export type DashboardTabParams = {
  CorkelsStack: NavigatorScreenParams<CorkelsStackParams> | undefined;
  SearchScreen: undefined;
  CreateScreen: undefined;
  JoinScreen: undefined;
  MoreScreen: undefined;
};

type DashboardParams = {
  initialLibrarySlug?: string;
  animationDisabled?: boolean;
};

export type RootStackParams = {
  DashboardContainer: DashboardParams | undefined;
  SettingsScreen: undefined;
  SettingsOptionsScreen: { uri?: string; panel?: string; title?: string } | undefined;
  DiagnosticScreen: undefined;
  WhatsNewScreen: undefined;
  DeleteAccountScreen: { token?: string } | undefined;
  DeleteAccountSettings: undefined;
  ProfileScreen: { username?: string } | undefined;

  WelcomeScreen: { saveTenantedHost?: boolean } | undefined;
  LoginEmailScreen:
    { loginMode?: LoginMode; saveTenantedHost?: boolean; type?: AuthScreenType } | undefined;
  LoginPasswordScreen:
    | { loginMode?: LoginMode; email?: string; authServices?: LoginMethod[]; type?: AuthScreenType }
    | undefined;
  SignupEmailScreen: { type?: AuthScreenType } | undefined;
  SignupPasswordScreen: { signupEmail?: string; type?: AuthScreenType } | undefined;
  SatchelonDomainScreen:
    | {
        loginMode?: LoginMode;
        saveTenantedHost?: boolean;
        type?: AuthScreenType;
        tenantData?: TenantRecord;
      }
    | undefined;
  SatchelonLoginScreen:
    { loginMode?: LoginMode; saveTenantedHost?: boolean; tenantData?: TenantRecord } | undefined;
  LegacyLoginScreen:
    | {
        /** A number from the older login screen's own `LoginMode`, not the type with the same name. */
        loginMode?: number;
        /** A `Type` of the older login screen, not an `AuthScreenType`. */
        type?: number;
        tenantData?: TenantRecord;
        saveTenantedHost?: boolean;
        forgotPasswordEmail?: string;
      }
    | undefined;

  OutdatedScreen: undefined;
  ContactSupportScreen: { category?: string; messageSuffix?: string } | undefined;
  CorkelScreen: {
    corkel: BoardRecord;
    /** The link that opened the board, if there was one. */
    url?: string;
    sentCorkelIsFullWall?: boolean;
    oauthToken?: string;
    shouldOpenPostComposerOnMount?: boolean;
    /** The section for the new post. Defaults to the board's first section. */
    sectionId?: number | null;
    /** Whether leaving the board returns to the app's first screen instead of the previous one. */
    hardBack?: boolean;
    /** The ID of a post to open in full screen. */
    postToExpand?: number;
  };
  SurfaceScreen: {
    id: number;
    namespace: string;
    name: string;
    token?: string;
    previewMetadata?: unknown;
  };
  ScanScreen: { guest?: boolean } | undefined;
  BlankScreen: WebPageParams;

  AppleScreen: { tenantId?: number; loginMode?: LoginMode; title?: string } | undefined;
  SkoletubeLoginScreen: ProviderParams | undefined;
  SAMLLoginScreen: { url: string; title?: string };
  MicrosoftLoginScreen: (ProviderParams & { tenantId?: number }) | undefined;
  OfflineScreen: { servicesStatus?: number } | undefined;
  BlankModal: WebPageParams;
  ShareScreen: { corkel: BoardRecord; uri?: string; ext?: string; type?: 'share' | 'print' };
  AccessibilityWebScreen: { title?: string; uri: string };
  DevMenuNavigator: NavigatorScreenParams<DevMenuParams> | undefined;
};

export type RouteName = keyof RootStackParams;

export type ScreenProps<Name extends RouteName> = NativeStackScreenProps<RootStackParams, Name>;
