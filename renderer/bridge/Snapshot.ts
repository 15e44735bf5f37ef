import type { Design, DesignSummary, Time } from './Design'

/** The whole application state as the host pushes it. The window replaces it with each push and never changes it. */
export interface Snapshot {
  readonly account: Account
  /** The host has read the stored consent answer. */
  readonly analyticsConsentChecked: boolean
  readonly preferences: Preferences
  readonly welcomeIntro?: WelcomeIntro | null
  readonly providers: {
    /** In the picker's order. */
    readonly models: readonly ModelEntry[]
    readonly connections: ByProvider<ProviderConnection>
  }
  readonly documents: readonly DesignSummary[]
  readonly active?: Design | null
  /** The agent works on the active design and does not wait for the person. */
  readonly busy: boolean
  readonly status?: string | null
  readonly runningJobs: readonly { readonly id: string }[]
  readonly handedOver: readonly string[]
  readonly signingIn: readonly string[]
  readonly agentActivity: ByDesign<readonly AgentActivity[]>
  readonly generation?: Generation | null
  readonly pageStage: ByDesign<PageStage>
  /** By design, then by tab; the empty text stands for a design without tabs. */
  readonly styleProgress: ByDesign<Readonly<Record<string, StyleProgress>>>
  readonly permissions: ByDesign<readonly PermissionRequest[]>
  readonly variants: ByDesign<readonly DesignVariant[]>
  readonly previewRequests: ByDesign<PreviewRequest>
  readonly brands: readonly StyleSummary[]
  readonly packs: readonly PackSummary[]
  readonly seed?: Seed | null
  readonly freshStart?: FreshStart | null
  readonly appUpdate?: { readonly name: string } | null
  readonly packSheets: readonly PackSheet[]
  /** Why nothing new can be stored at present, for the person. */
  readonly storingFault?: string | null
  /** What the host could not read to its end when it started, for the person. */
  readonly damage?: string | null
  /**
   * Whose records these are: a browser may meet several at one address, and keeps something for each. Null where it should keep
   * nothing.
   */
  readonly dataFolder?: string | null
}

type ByDesign<Value> = Readonly<Record<string, Value>>
type ByProvider<Value> = Readonly<Record<string, Value>>

export interface Account {
  readonly signedIn: boolean
  /** The host has asked the account service. */
  readonly checked: boolean
  readonly error?: string | null
  /** A sign-in is under way in the browser. */
  readonly pending?: boolean | null
  readonly email?: string | null
  readonly name?: string | null
  readonly credits?: number | null
}

export interface Preferences {
  readonly theme: ThemePreference
  readonly onboarded: boolean
  /** Exactly null while unanswered. */
  readonly analyticsConsent: 'granted' | 'denied' | null
  /** Provider id and model id joined by ":". */
  readonly modelKey?: string | null
  readonly effort?: string | null
  readonly useCases?: readonly string[] | null
  readonly heardFrom?: string | null
  /** Absent counts as on. */
  readonly liveCanvas?: boolean | null
  readonly showOutsidePage?: boolean | null
  readonly jobSound?: boolean | null
}

export type ThemePreference = 'system' | 'light' | 'dark'
export type WelcomeIntro = 'auto' | 'on' | 'off'

export interface ModelEntry {
  readonly key: string
  readonly provider: string
  readonly label: string
  readonly description?: string | null
  readonly effortLevels?: readonly string[] | null
}

export interface ProviderConnection {
  readonly phase: ConnectionPhase
  readonly detail?: string | null
  readonly url?: string | null
  readonly code?: string | boolean | null
}

export type ConnectionPhase =
  'idle' | 'starting' | 'installing' | 'opening' | 'waiting' | 'checking' | 'cancelling' | 'ready' | 'error'

/** What the agent looks at or works on now. */
export interface AgentActivity {
  readonly kind: string
  readonly id: string
  readonly pages?: readonly number[] | null
  readonly creates?: boolean | null
}

/** The media being made for the active design. */
export interface Generation {
  readonly phase: string
  readonly items: readonly GenerationItem[]
  readonly startedAt?: Time | null
  readonly settledAt?: Time | null
  readonly waitedAt?: Time | null
  readonly waiting?: boolean | null
}

export interface GenerationItem {
  readonly key: string
  readonly ratio?: number | null
  readonly url?: string | null
  readonly failed?: boolean | null
  readonly media?: 'video' | 'speech' | 'music' | 'sound' | null
  readonly seconds?: number | null
  readonly startedAt?: Time | null
}

export interface PageStage {
  readonly pages: readonly StagedPage[]
  readonly touched: readonly number[]
  readonly scoped?: boolean | null
}

interface StagedPage {
  readonly id: number
  readonly name?: string | null
  readonly ratio: number
  readonly render?: string | null
  readonly stale?: boolean | null
}

export interface StyleProgress {
  readonly extracting?: boolean | null
  readonly finished?: boolean | null
  readonly activity?: string | null
  readonly parts?: Readonly<Record<string, string>> | null
  readonly sources?: readonly StyleSource[] | null
}

export interface StyleSource {
  readonly id: string
  readonly kind: 'site' | 'folder' | 'file'
  readonly label: string
  readonly reading?: boolean | null
  readonly generated?: boolean | null
}

export interface PermissionRequest {
  readonly id: string
  readonly server: string
  readonly tool: string
  readonly fields: readonly { readonly name: string; readonly value: string }[]
  readonly raw: string
  readonly hints?: { readonly destructiveHint?: boolean | null; readonly readOnlyHint?: boolean | null } | null
}

export interface DesignVariant {
  readonly id: string
  readonly name: string
  readonly status: 'queued' | 'running' | 'saving' | 'ready' | 'failed' | 'stopped'
  readonly step?: string | null
  readonly thumbs?: readonly string[] | null
  readonly archive?: string | null
  readonly kept?: string | null
  readonly batch?: string | null
  readonly error?: string | null
  readonly original?: boolean | null
}

export interface PreviewRequest {
  readonly tabId: string
  /** Also the request's identity. */
  readonly at: Time
  readonly view: string
  readonly page?: number | null
}

export interface StyleSummary {
  readonly id: string
  readonly name: string
  readonly logo?: {
    readonly file: string
    readonly mono?: boolean | null
    readonly ink?: boolean | null
    /** What it stands on where its colours would be lost on paper. */
    readonly plate?: string | null
  } | null
  /** Main colours first. */
  readonly swatches?: readonly string[] | null
  /** The pack that a read-only style comes from. */
  readonly pack?: string | null
  readonly problems?: number | null
  readonly ready?: boolean | null
  readonly level?: string | null
  readonly createdAt?: Time | null
  readonly updatedAt?: Time | null
  readonly snapshot?: string | null
}

export interface PackSummary {
  readonly id: string
  readonly title: string
  readonly templates?: readonly PackTemplate[] | null
  readonly sources?: readonly PackSource[] | null
}

export interface PackTemplate {
  readonly title: string
  readonly preview?: string | null
  readonly source: string
  readonly item: string
}

export interface PackSource {
  readonly id: string
  readonly kind: 'images' | 'typefaces' | 'colors'
  /** A content file's text. */
  readonly json: string
}

export interface PackSheet {
  readonly id: string
  readonly name: string
  readonly phase: 'checking' | 'refused' | 'failed' | 'ready' | 'installing' | 'done'
  readonly host?: string | null
  readonly error?: string | null
  readonly plan?: PackInstallPlan | null
}

export interface PackInstallPlan {
  readonly id: string
  readonly title: string
  readonly version: string
  readonly previous?: string | null
  readonly outcome: string
  readonly sources?: readonly { readonly kind: string; readonly items: number }[] | null
  readonly styles?: readonly { readonly title: string }[] | null
  readonly assets?: { readonly added: number; readonly present: number } | null
}

/** The host's start-up seeding of the workspace. */
export interface Seed {
  readonly style?: string | null
  readonly round?: number | null
  readonly generation: number
  readonly seeding?: boolean | null
}

/** The offer to bring in an earlier workspace. */
export interface FreshStart {
  readonly notice: string
  readonly canDismiss?: boolean | null
}
