/*
 * Lists the request channels of the host with what each one takes and gives back, so that callers
 * are checked against a single table at compile time. `Channels` itself stays private: other code
 * names a channel through `Channel`, gets its payload from `PayloadOf` and its result from
 * `AnswerOf`. Where a channel's operations answer differently, its entry is a union of `Call`s,
 * and `AnswerOf` picks the members whose payload fits the one sent. Nothing here exists at run
 * time, so neither side's data is validated by it.
 */
import type { EditorConfig, SafeZoneSettings } from 'configurations'
import type {
  AgentOverviewResult,
  AnalyticsStatus,
  AttachmentPick,
  AttachmentPreview,
  AttachmentRow,
  AttachmentSource,
  CatalogueFont,
  Experiment,
  ExperimentState,
  FlowReplay,
  ImportResult,
  LibraryDesign,
  PackPlan,
  PackRequest,
  SavedPack,
  SetupChoice,
  StyleFontRequest,
  StyleFontResult,
  SystemFont,
  UpdateChannelState,
  UserServer,
  UserServerRequest,
} from './channelRecords'
import type { AttachmentIntent, Design, DesignMode, DesignSummary, DesignTab, YesNo } from './Design'
import type { Preferences, Snapshot } from './Snapshot'
import type { StyleDocument } from './StyleDocument'
import type { StyleEdit } from './StyleEdit'

interface OfDesign {
  readonly id: string
}
interface OfTab extends OfDesign {
  readonly tabId: string
}

/** Nothing is sent back, or nothing that a caller reads. */
type Done = unknown

/** A request to the host: what is sent and what comes back. */
interface Call<Payload, Answer> {
  /**
   * Both type parameters have to appear as fields. Types are compared by structure, so `AnswerOf`
   * could infer nothing from a parameter that no field uses.
   */
  readonly payload: Payload
  readonly answer: Answer
}

export type AccountAction = 'login' | 'logout' | 'cancel' | 'retry' | 'switch' | 'dashboard'

interface SavePayload extends OfTab {
  /** The latest that the window knew when it began to save. */
  readonly revision: number
  /**
   * This and `version` are literal types, so a payload with any other format or version number
   * doesn't compile.
   */
  readonly format: 'brisel-playground'
  readonly version: 1
  readonly config: EditorConfig
  readonly scene: string
  readonly documentName?: string | null
  /** The person has seen that there is a newer version, and wants their own. */
  readonly keepMine?: true
  /**
   * As with `keepMine`, the type is `true` and not boolean: the flag is either set or left out,
   * and passing `false` is an error.
   */
  readonly unchanged?: true
}

export interface ExportFacts {
  readonly pageCount: number
  readonly sizeCount: number
  readonly mediaType: 'video' | 'image'
  /** Of the shown page, where there is one. */
  readonly width?: number
  readonly height?: number
  readonly seconds?: number
}

/** What is drawn around the pages of a PDF. Only the editor knows of it. Lengths are in units of the design, the width in points. */
export interface PrintMarks {
  readonly exportPdfWithCropMarks?: boolean
  readonly exportPdfWithRegistrationMarks?: boolean
  readonly printMarkOffset?: number
  readonly cropMarkLength?: number
  readonly printMarkWidth?: number
}

export type ExportFormat = 'png' | 'pdf' | 'pdfx1a' | 'pdfx3' | 'pdfx4' | 'zelvan' | 'mp4'

/**
 * A union of calls and not one call with a union payload, because the answers differ: `{
 * operation: 'chooseFolder' }` gives a string or null, while `{ id, operation: 'remove',
 * attachmentId }` gives rows. Listing is the call without an operation; declaring it there as
 * `undefined` lets code read and narrow `operation` on the whole union. `add` takes a tuple of
 * exactly one path, so several files need several calls, whereas `classify` takes a list.
 */
type AttachmentsCall =
  | Call<OfDesign & { readonly operation?: undefined }, readonly AttachmentRow[]>
  | Call<OfDesign & { readonly operation: 'add'; readonly paths: readonly [string] }, readonly AttachmentRow[]>
  | Call<OfDesign & { readonly operation: 'addFolder'; readonly path?: string }, readonly AttachmentRow[]>
  | Call<OfDesign & { readonly operation: 'remove'; readonly attachmentId: string }, readonly AttachmentRow[]>
  | Call<
      OfDesign & { readonly operation: 'intent'; readonly attachmentId: string; readonly intent: AttachmentIntent },
      readonly AttachmentRow[]
    >
  | Call<{ readonly operation: 'choose' }, readonly AttachmentPick[]>
  | Call<{ readonly operation: 'classify'; readonly paths: readonly string[] }, readonly AttachmentPick[]>
  | Call<{ readonly operation: 'chooseFolder' }, string | null>

/**
 * One call is enough here, since both operations answer with the same list; after `set`, the
 * caller gets the experiments back without asking again.
 */
type ExperimentsCall = Call<
  | { readonly op: 'list' }
  | { readonly op: 'set'; readonly id: string; readonly state: ExperimentState; readonly value?: number },
  readonly Experiment[]
>

/**
 * Both operations take the same request, so what was planned can be saved by changing only `op`.
 * For `op: 'plan'`, `AnswerOf` tests both members: the first fits and gives `PackPlan`, the second
 * gives `never` and drops out of the union. Without a payload argument the result is `PackPlan |
 * SavedPack`.
 */
type PackCreateCall =
  Call<{ readonly op: 'plan' } & PackRequest, PackPlan> | Call<{ readonly op: 'save' } & PackRequest, SavedPack>

/** Every request channel of the host process. */
interface Channels {
  // The window, the person and their settings
  snapshot: Call<undefined, Snapshot>
  /**
   * Partial, so a caller can send the one setting that changed.
   */
  preferences: Call<Partial<Preferences>, Done>
  account: Call<{ readonly action: AccountAction }, Done>
  connect: Call<{ readonly provider: string; readonly action: 'reopen' }, Done>
  auth: Call<
    | { readonly provider: string; readonly action: 'reopen' | 'cancel' | 'codePage' }
    | { readonly provider: string; readonly action: 'code'; readonly code: string },
    Done
  >
  experiments: ExperimentsCall
  updateChannel: Call<{ readonly op: 'get' } | { readonly op: 'set'; readonly channel: string }, UpdateChannelState>
  analyticsStatus: Call<undefined, AnalyticsStatus>
  userServers: Call<UserServerRequest, readonly UserServer[]>
  copyText: Call<{ readonly text: string }, Done>
  openPrivacyPolicy: Call<undefined, Done>
  openPlayground: Call<undefined, Done>
  closePlayground: Call<undefined, Done>
  installUpdate: Call<undefined, Done>
  /**
   * The coordinates are required in every phase, `end` and `zoom` included.
   */
  windowDrag: Call<{ readonly phase: WindowDragPhase; readonly x: number; readonly y: number }, Done>
  /** With an error the window stays open and shows it. */
  closeAfterSave: Call<undefined | { readonly error: string }, Done>

  // Designs
  takeOpenedDesigns: Call<undefined, readonly Design[]>
  open: Call<OfDesign, Design>
  styleOpen: Call<{ readonly id: string }, Design>
  leaveChat: Call<undefined, Done>
  create: Call<
    {
      readonly title: string
      readonly kind?: 'brand'
      readonly designBrandId?: string
      readonly designMode?: 'manual'
    },
    Design
  >
  /**
   * Null is a normal answer here, so check for it before reading the summary.
   */
  import: Call<undefined, DesignSummary | null>
  packTemplate: Call<{ readonly source: string; readonly item: string }, DesignSummary | null>
  seedStyleTaken: Call<{ readonly style: string }, Done>
  renameDesign: Call<OfDesign & { readonly title: string }, Design>
  pinDesign: Call<OfDesign & { readonly pinned: boolean }, Done>
  duplicateDesign: Call<OfDesign, Done>
  deleteDesign: Call<OfDesign, Done>

  // Saved files, the earlier workspace, packs
  libraryDesigns: Call<undefined, readonly LibraryDesign[]>
  /**
   * Takes a whole row as `libraryDesigns` returned it, while revealing needs only the `uri`.
   */
  openLibraryDesign: Call<LibraryDesign, DesignSummary | null>
  libraryDesignReveal: Call<{ readonly uri: string }, Done>
  libraryDesignDelete: Call<{ readonly uri: string; readonly title: string }, Done>
  freshStartImport: Call<undefined, ImportResult>
  freshStartDismiss: Call<undefined, Done>
  packCreate: PackCreateCall
  openDroppedFiles: Call<{ readonly paths: readonly string[] }, Done>
  packConfirm: Call<{ readonly id: string }, Done>
  packDismiss: Call<{ readonly id: string }, Done>
  packRemove: Call<{ readonly id: string }, Done>
  takeSetupChoices: Call<undefined, readonly SetupChoice[]>
  chooseSetup: Call<{ readonly id: string; readonly setup: string }, Done>
  cancelSetup: Call<{ readonly id: string }, Done>

  // Tabs
  tabSelect: Call<OfTab, Design>
  /**
   * Like the other tab calls down to `tabReorder`, this answers with the design and not with the
   * tab alone, so a caller can take the new state from the answer.
   */
  tabOpen: Call<OfTab, Design>
  tabClose: Call<OfTab, Design>
  tabReopen: Call<OfTab, Design>
  tabDuplicate: Call<OfTab, Design>
  /** `like`: with the style and of the kind of a design that was there before, instead of the tab's. */
  tabDesignWithStyle: Call<
    OfTab & { readonly like?: Pick<DesignTab, 'designBrandId' | 'designType' | 'jobId'> },
    Design
  >
  tabDuplicateStyle: Call<OfTab, Design>
  tabDelete: Call<OfTab, Design>
  tabRename: Call<OfTab & { readonly name: string }, Design>
  tabReorder: Call<OfDesign & { readonly order: readonly string[] }, Design>

  // The editor
  save: Call<SavePayload, Design>
  updateThumbnail: Call<OfTab & { readonly revision: number; readonly thumbnail: string }, Done>
  tabSafeZones: Call<OfTab & { readonly safeZones: SafeZoneSettings }, Done>
  designReveal: Call<OfTab, Done>
  export: Call<
    OfTab & {
      readonly format: ExportFormat
      readonly page: number
      readonly facts?: ExportFacts
      readonly marks?: PrintMarks
    },
    string | null
  >
  /**
   * Unlike `export`, this can't answer null, so the string can be used without a check.
   */
  persistSceneResource: Call<OfDesign & { readonly resource: string }, string>
  persistGeneratedMedia: Call<OfDesign & { readonly url: string }, string>
  /**
   * The answer is a plain record, and its type doesn't promise an entry for every key that was
   * asked for. With `keys: ['a', 'b']`, an answer with only `a` is valid, so check each lookup.
   */
  pageThumbnails: Call<
    OfDesign & { readonly tabId?: string; readonly keys: readonly string[] },
    Readonly<Record<string, string>>
  >
  storePageThumbnail: Call<
    OfDesign & {
      readonly tabId?: string
      readonly key: string
      readonly image: string
      readonly keep: readonly string[]
    },
    Done
  >
  keepVariantEdits: Call<
    OfDesign & {
      /** The one on the screen without it. */
      readonly tabId?: string | null
      /**
       * Required although it may be null: a caller has to state that there is no variant and can't
       * just forget the field.
       */
      readonly variant: string | null
      readonly pages: readonly {
        readonly scene: string
        readonly purpose: string | null
        readonly width: number
        readonly height: number
      }[]
      readonly thumbs: readonly string[]
    },
    Done
  >

  // The conversation
  send: Call<
    OfDesign & {
      readonly tabId?: string | null
      readonly revision: number
      readonly text: string
      readonly modelKey: string
      /**
       * Only ids and intents are sent, not paths or contents.
       */
      readonly attachments?: readonly { readonly id: string; readonly intent: AttachmentIntent }[]
    },
    Done
  >
  stop: Call<OfDesign, Done>
  approveCheckpoint: Call<OfDesign & { readonly tabId?: string | null; readonly note?: string }, Done>
  setDesignMode: Call<OfDesign & { readonly mode: DesignMode }, Done>
  /**
   * `brandId` must be given, if only as null, whereas `tabId` may be left out.
   */
  setDesignBrand: Call<OfDesign & { readonly tabId?: string | null; readonly brandId: string | null }, Done>
  answerQuestionnaire: Call<
    OfDesign & {
      readonly questionnaireId: string
      /**
       * One answer is a string and several are a list. A `typeof` test for a string tells them
       * apart; reading `length` would not, since both have it.
       */
      readonly answers: Readonly<Record<string, string | readonly string[]>>
      readonly skipped?: boolean
    },
    Done
  >
  answerPermission: Call<OfDesign & { readonly card: string; readonly outcome: PermissionOutcome }, Done>
  answerStyleQuestions: Call<
    OfDesign & { readonly cardId: string; readonly answers: Readonly<Record<string, YesNo>> },
    Done
  >
  attachments: AttachmentsCall
  attachmentPreview: Call<AttachmentSource, AttachmentPreview | null>
  /**
   * An answer that isn't null always has its image here, whereas a preview may come back with
   * `image` missing or null.
   */
  attachmentView: Call<AttachmentSource, { readonly image: string } | null>

  // Styles: `id` is the style's unless said otherwise
  brandOpen: Call<
    { readonly id: string },
    { readonly canvas: StyleDocument | null; readonly systemFonts: readonly SystemFont[] }
  >
  /**
   * Carries one edit at a time, and the answer holds no document, so the changed style has to be
   * read some other way, such as with `brandOpen`.
   */
  brandEdit: Call<{ readonly id: string; readonly edit: StyleEdit }, Done>
  brandAddAsset: Call<{ readonly id: string; readonly role: 'logo' | 'image'; readonly path?: string }, string | null>
  brandReveal: Call<{ readonly id: string }, Done>
  brandDuplicate: Call<{ readonly id: string }, Done>
  brandDelete: Call<{ readonly id: string }, Done>
  styleFolderRemove: Call<OfDesign & { readonly path: string }, Done>
  styleFont: Call<{ readonly id: string; readonly request: StyleFontRequest }, StyleFontResult | null>
  /**
   * Send `nextPage` back as `page` to continue, until it is null. Compare it with null, because a
   * test for truthiness would also stop at 0.
   */
  styleFonts: Call<
    OfDesign & { readonly query: string; readonly page: number },
    { readonly fonts: readonly CatalogueFont[]; readonly nextPage: number | null }
  >
  styleFontAdd: Call<
    {
      readonly id: string
      readonly font: {
        readonly family: string
        readonly weight?: number
        readonly italic?: boolean
        readonly role?: string
      }
    },
    Done
  >

  // The playground
  flowReplays: Call<undefined, readonly { readonly id: string; readonly setup?: string | null }[]>
  flowReplay: Call<OfDesign, FlowReplay>
  agentViewer: Call<OfDesign, { readonly html: string }>
  agentOverview: Call<undefined, AgentOverviewResult>
}

export type WindowDragPhase = 'start' | 'move' | 'end' | 'zoom'
export type PermissionOutcome = 'deny' | 'allow' | 'always'

/**
 * Derived from the table, so a channel added to `Channels` is known here at once, and a misspelt
 * name doesn't compile.
 */
export type Channel = keyof Channels
/**
 * For a channel that is a union of calls this is the union of their payloads, so
 * `PayloadOf<'packCreate'>` covers both `plan` and `save`.
 */
export type PayloadOf<Name extends Channel> = Channels[Name]['payload']

/** The answer that belongs to the payload: a channel with several operations answers each with its own record. */
export type AnswerOf<Name extends Channel, Payload = PayloadOf<Name>> = Channels[Name] extends infer Variant
  ? Variant extends Call<infer Sent, infer Answer>
    ? Payload extends Sent
      ? Answer
      : never
    : never
  : never
