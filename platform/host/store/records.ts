import type { EditorConfig } from 'configurations'
import type {
  Account,
  AgentActivity,
  AttachmentIntent,
  DesignMode,
  DesignVariant,
  Experiment,
  FreshStart,
  Generation,
  Message,
  PackSheet,
  PackSource,
  PageStage,
  PermissionRequest,
  Preferences,
  PreviewRequest,
  ProviderConnection,
  Questionnaire,
  Review,
  Seed,
  SetupChoice,
  StyleDocument,
  StyleProgress,
  Time,
  UserServer,
} from 'renderer/bridge'
import type { Turn } from '../agent/Turn'
import type { DesignPlan } from '../design/plan/DesignPlan'
import type { RecordedStep } from '../recordings/RecordedStep'

/** Everything that the host keeps. A record is never changed, only replaced, so whatever is derived from one can be kept beside it. */
export interface Records {
  readonly settings: StoredSettings
  readonly library: StoredLibrary
  readonly designs: ReadonlyMap<string, StoredDesign>
  readonly styles: ReadonlyMap<string, StoredStyle>
}

export interface StoredSettings {
  readonly preferences: Preferences
  readonly account: Account
  readonly connections: Readonly<Record<string, ProviderConnection>>
  readonly experiments: Readonly<Record<string, Pick<Experiment, 'state' | 'value'>>>
  readonly userServers: readonly StoredServer[]
  readonly updateChannel: string
  readonly activeId?: string
  readonly seed?: Seed
  readonly freshStart?: FreshStart
  readonly appUpdate?: { readonly name: string }
  readonly packSheets: readonly PackSheet[]
  /** Events that came while no window listened. */
  readonly openedDesigns: readonly string[]
  readonly setupChoices: readonly SetupChoice[]
  /** Files behind setup choices and pack sheets that wait for an answer, by their ids. */
  readonly openedFiles: Readonly<Record<string, string>>
}

/** Whether a server is ready follows from these, so that one which was off comes back as it was. */
export interface StoredServer extends Omit<UserServer, 'state'> {
  readonly needsSignIn?: boolean
}

/** Saved files without a conversation, and installed packs. Files with one are told by their tabs. */
export interface StoredLibrary {
  readonly files: readonly LibraryFile[]
  readonly packs: readonly StoredPack[]
}

/** One document of the person: what a tab shows, without the conversation around it. */
export interface DesignDocument {
  readonly documentName?: string
  readonly config?: EditorConfig
  readonly designType?: string
  readonly jobId?: string
  /** Raised by everything that brings a new scene, never by anything else. */
  readonly revision: number
  /** Name of the scene text's file. */
  readonly scene?: string
  readonly thumbnail?: { readonly file: string; readonly revision: number }
  /** What the scripted agent makes it from, and as much of that as the scene holds already. */
  readonly plan?: DesignPlan
  readonly scenePlan?: DesignPlan
}

export interface LibraryFile extends DesignDocument {
  readonly uri: string
  readonly title: string
  readonly savedAt: Time
  readonly unsaved: boolean
}

export interface StoredPack {
  readonly id: string
  readonly title: string
  readonly version: string
  readonly templates: readonly PackTemplateFile[]
  readonly sources: readonly PackSource[]
}

export interface PackTemplateFile extends DesignDocument {
  readonly id: string
  readonly title: string
  /** A data address, since the picture belongs to no design. */
  readonly preview: string | null
}

export interface StoredDesign {
  readonly id: string
  readonly title: string
  /** The person gave the title, so the agent leaves it alone. */
  readonly isNamed?: boolean
  readonly pinned: boolean
  readonly createdAt: Time
  readonly updatedAt: Time
  readonly lastMessageAt?: Time
  readonly designMode: DesignMode
  readonly modelKey?: string
  /** At least one. */
  readonly tabs: readonly StoredTab[]
  readonly selectedTabId: string
  readonly workingTabId: string
  readonly messages: readonly Message[]
  readonly questionnaire?: Questionnaire
  readonly error?: string
  readonly attachedFolders: readonly string[]
  readonly attachments: readonly StoredAttachment[]
  /** The agent's work on this design, while it runs or waits for the person. */
  readonly turn?: Turn
  readonly brokenOff?: BrokenOff
  /** All that the agent did here, step by step. */
  readonly recording: readonly RecordedStep[]
  readonly activity: readonly AgentActivity[]
  readonly generation?: Generation
  readonly pageStage?: PageStage
  readonly permissions: readonly PermissionRequest[]
  readonly previewRequest?: PreviewRequest
  /** Files from elsewhere that its scenes show, by their addresses. Styles change and packs go, so it has copies of its own. */
  readonly copies?: Readonly<Record<string, string>>
  /** By content key: the picture's file and when it was last asked for. */
  readonly pageThumbnails: Readonly<Record<string, { readonly file: string; readonly usedAt: Time }>>
}

/** Work of the agent that was stopped or failed in the middle, with what showed it, for when the person says to go on. */
export interface BrokenOff
  extends Pick<StoredDesign, 'generation' | 'pageStage'>,
    Pick<StoredTab, 'styleProgress' | 'variants'> {
  readonly turn: Turn
}

export interface StoredTab extends DesignDocument {
  readonly id: string
  readonly kind: 'style' | 'design'
  readonly name?: string
  readonly styleId?: string
  readonly designBrandId?: string
  /** The style that it wore until that was deleted. */
  readonly missedBrandId?: string
  readonly designUri?: string
  readonly designTrashedAt?: Time
  readonly from?: { readonly tabId: string; readonly name: string }
  readonly openedBy: 'agent' | 'user'
  readonly handover?: boolean
  readonly unseen?: boolean
  /** The design before the agent last changed it, with what came of that, and what the person had asked for. */
  readonly beforeAgent?: {
    readonly scene: string
    readonly plan?: DesignPlan
    readonly result: string
    readonly asked?: string
  }
  /** What the agent changed last, in the person's words. */
  readonly subject?: { readonly thing: string; readonly wish: string }
  readonly review?: Review
  readonly approvals?: { readonly images?: boolean; readonly first_page?: boolean }
  /** The newest batch first. The person's edits of each lie here, so they go wherever the tab goes. */
  readonly variants?: readonly DesignVariant[]
  readonly styleProgress?: StyleProgress
  readonly updatedAt: Time
  readonly closedAt?: Time
}

export interface StoredAttachment {
  readonly id: string
  readonly name: string
  readonly ext: string
  readonly kind: 'file' | 'folder'
  readonly intent: AttachmentIntent
  /** The design's own copy of a file. */
  readonly file?: string
  /** Where a folder lies: it is read in place. */
  readonly path?: string
  readonly sent: boolean
  /** Of pictures that nobody can see. */
  readonly isDamaged?: true
  /** Of a film or a sound. */
  readonly medium?: MediumFacts
  /** The design's own pictures of what is none itself: a film's still, the pages of a PDF, the photos in a folder. */
  readonly pictures?: readonly string[]
}

export interface MediumFacts {
  readonly seconds: number
  /** Width by height, as it is to be seen; sounds have none. */
  readonly ratio?: number
  readonly hasSound: boolean
  /** Of films whose sound nobody can play. */
  readonly isMute?: true
}

export interface StoredStyle {
  readonly id: string
  readonly name: string
  /** The read-only style's pack. */
  readonly pack?: string
  readonly createdAt: Time
  readonly updatedAt: Time
  readonly document: StyleDocument
}
