import type { AttachmentIntent, Time } from './Design'

/** Ways to edit that a design file without a setup may be opened with. */
export interface SetupChoice {
  readonly id: string
  readonly title: string
  readonly setups: readonly {
    readonly id: string
    readonly label: string
    readonly useWhen: string
    readonly problem?: string | null
  }[]
  readonly suggested?: string | null
}

export interface Experiment {
  readonly id: string
  readonly title?: string | null
  readonly description?: string | null
  readonly on: boolean
  readonly state?: ExperimentState | null
  readonly default?: boolean | null
  /** Bytes; 0 means no limit. */
  readonly value?: number | null
  readonly defaultValue?: number | null
}

export type ExperimentState = 'default' | 'enabled' | 'disabled'

export interface UpdateChannelState {
  readonly unavailable?: string | null
  readonly appVersion?: string | null
  readonly runtimeVersion?: string | null
  readonly settable?: boolean | null
  readonly overriddenBy?: string | null
  readonly feed?: string | null
  readonly appUpdates?: boolean | null
  readonly channel?: string | null
  readonly channels?: readonly { readonly id: string; readonly available: boolean }[] | null
}

export interface AnalyticsStatus {
  readonly consent?: 'granted' | 'denied' | null
  readonly keyed: boolean
  readonly sent: number
  readonly dropped: number
  readonly failed: number
}

/** A tool server that the person added. Its secrets never come back to the window. */
export interface UserServer {
  readonly id: string
  readonly name: string
  readonly server: UserServerConfig
  /** Ready means that it answered. */
  readonly state: 'ready' | 'disabled' | 'needs_signin' | 'unreachable'
  /** "always" lets a tool run without asking. */
  readonly tools?: Readonly<Record<string, string>> | null
  readonly approvals?: UserServerApprovals | null
  readonly enabled: boolean
}

export type UserServerConfig =
  | { readonly type: 'stdio'; readonly command: string; readonly args?: readonly string[] }
  | { readonly type: 'http'; readonly url: string }

export type UserServerApprovals = 'every-call' | 'changes-only'

export type UserServerRequest =
  | { readonly op: 'list' }
  | {
      readonly op: 'add'
      readonly name: string
      readonly server: UserServerConfig
      readonly secrets?: Readonly<Record<string, string>>
      readonly signIn?: 'none' | 'now' | 'when-needed'
      readonly oauthClient?: { readonly clientId: string; readonly clientSecret?: string }
    }
  | { readonly op: 'signin' | 'remove'; readonly name: string }
  | {
      readonly op: 'set'
      readonly name: string
      readonly enabled?: boolean
      readonly approvals?: UserServerApprovals
      readonly tools?: Readonly<Record<string, string>>
    }

/** A file or folder that waits in the composer of a design. */
export interface AttachmentRow {
  readonly id: string
  readonly name: string
  readonly ext: string
  readonly kind: 'file' | 'folder'
  readonly file?: string | null
  readonly canEdit?: boolean | null
  readonly intent?: AttachmentIntent | null
  readonly readable?: boolean | null
}

export interface AttachmentPick {
  readonly kind: 'file' | 'folder'
  readonly path: string
}

/** How an attachment is addressed for its previews: by its path, or as one of a design's attachments. */
export type AttachmentSource =
  | { readonly path: string }
  | { readonly id: string; readonly attachmentId: string; readonly ext: string; readonly folder?: boolean }

export interface AttachmentPreview {
  readonly kind?: string | null
  readonly image?: string | null
  readonly images?: readonly string[] | null
  readonly lines?: readonly string[] | null
  readonly count?: number | null
}

/** A saved design file, with or without a conversation. */
export interface LibraryDesign {
  readonly uri: string
  readonly title: string
  readonly thumbnail?: string | null
  readonly savedAt?: Time | null
  readonly unsaved?: boolean | null
  /** How many conversations have the file open. */
  readonly chats?: number | null
}

export interface ImportResult {
  readonly designs: number
  readonly styles: number
  readonly assets: number
  readonly failed: number
  readonly skipped: number
}

export interface PackRequest {
  readonly id: string
  readonly version: string
  readonly title: string
  readonly designs: readonly string[]
  readonly styles: readonly string[]
  readonly images: readonly string[]
  readonly license?: string
  readonly typefaces: boolean
  readonly colors: boolean
}

export interface PackPlan {
  readonly used: readonly string[]
  readonly styles: readonly { readonly title: string; readonly id: string }[]
  readonly sources: readonly { readonly kind: string; readonly items: number }[]
}

export interface SavedPack {
  readonly title: string
  readonly id: string
  readonly version: string
  readonly path: string
}

/** Fonts installed on this computer that a style may use. */
export interface SystemFont {
  readonly family: string
  readonly key: string
  readonly files: readonly { readonly index: number; readonly weight: number; readonly italic: boolean }[]
}

/** What the person decided about a family that a style asks for. */
export type StyleFontRequest =
  | {
      readonly action: 'upload' | 'search' | 'download' | 'useUpload' | 'removeUpload' | 'useInstalled' | 'addFound'
      readonly family: string
    }
  /** Without a family: every open one at once. */
  | { readonly action: 'match'; readonly family: string | null; readonly use: boolean }
  | { readonly action: 'drop'; readonly paths: readonly string[] }

/** What a search of this computer came to; "unsupported" where it can't be searched. */
export interface StyleFontResult {
  readonly result: 'installed' | 'file' | 'none' | 'unsupported'
  readonly family?: string | null
  readonly file?: string | null
  readonly count?: number | null
  readonly folder?: string | null
}

export interface CatalogueFont {
  readonly family: string
  readonly weights: readonly number[]
  readonly italics: boolean
}

/** What a finished build looked like, step by step, for the playground. */
export interface FlowReplay {
  readonly setup?: string | null
  readonly pages: readonly {
    readonly label: string
    readonly width: number
    readonly height: number
    readonly url?: string | null
    readonly missing?: boolean | null
  }[]
  readonly images: readonly { readonly url: string; readonly ratio: number }[]
  readonly events?: readonly FlowReplayEvent[] | null
  readonly source: 'steps' | 'diagnostics' | 'timeline'
}

export interface FlowReplayEvent {
  readonly kind: string
  readonly review?: 'images' | 'first_page' | null
  readonly pages?: readonly number[] | null
  readonly verdict?: string | null
  readonly at: number
}

export interface AgentOverviewResult {
  readonly jobs: number
  readonly models: readonly {
    readonly key: string
    readonly jobs: number
    readonly averageMs: number | null
    readonly timed: number
    readonly score: number | null
    readonly scored: number
  }[]
  readonly checks: { readonly passed: number; readonly total: number }
  readonly skills: { readonly reads: number; readonly always: readonly string[] }
  readonly toolJobs: number
  readonly tools: readonly { readonly name: string; readonly calls: number; readonly failed?: number | null }[]
  readonly generations: { readonly total: number; readonly counted: number }
  readonly images: readonly { readonly model: string; readonly count: number }[]
  readonly jobsDone: readonly { readonly id: string; readonly name: string; readonly count: number }[]
  readonly phases: readonly { readonly name: string; readonly ms: number }[]
  readonly defined: number
  readonly unassigned: number
}
