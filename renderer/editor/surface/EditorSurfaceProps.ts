import type { EditorConfig, SafeZoneSettings } from 'configurations'
import type { DesignVariant, ExportFormat, PackSummary, PreviewRequest } from 'renderer/bridge'
import type { EditorWork } from '../sessions/WorkUnderWay'
import type { ShownRevision } from './EditorSurfaceHandle'

type SaveState = 'saving' | 'dirty' | 'saved'

/** The style that a tab applies; `version` changes whenever the style does. */
export interface TabStyleRef {
  readonly id: string
  readonly name: string
  readonly version: string
}

/** The editor host of one design tab. The window mounts one for each cached session and keeps its handle. */
export interface EditorSurfaceProps extends ShownRevision {
  readonly config: EditorConfig
  readonly theme?: 'light' | 'dark'
  /** While true the person cannot edit. */
  readonly readOnly?: boolean
  /** Whether this editor is the one on screen. */
  readonly visible?: boolean
  /** For what the editor has to tell; without one that lies over the canvas. */
  readonly noticesPlace?: HTMLElement | null
  readonly firstPageOnly?: boolean
  readonly showOutsidePage?: boolean
  /** The agent works on this design: edits that arrive now are not the person's. */
  readonly held?: boolean
  readonly safeZones?: SafeZoneSettings | null
  /** Build sample content when nothing is stored. */
  readonly sample?: boolean
  /** The design whose resources the editor reads and writes. */
  readonly resourceScope?: string
  readonly tabId?: string | null
  readonly title?: string
  readonly jobId?: string | null
  readonly designType?: string | null
  readonly saveState?: SaveState
  /** What failed in the design last. It may have lost files. */
  readonly failure?: string | null
  readonly anyPlacement?: boolean
  readonly previewRequest?: PreviewRequest | null
  readonly variants?: readonly DesignVariant[]
  readonly style?: TabStyleRef | null
  readonly packs?: readonly PackSummary[]
  /** The generation stage covers the canvas. */
  readonly covered?: boolean
  readonly zelvanConnected?: boolean
  /** Orders the building of editors: latest viewed first. */
  readonly viewedAt?: number
  onSave?(): Promise<void>
  /** `onProgress` is told how much of a film is ready, from 0 to 1. */
  onExport?(format: ExportFormat, onProgress: (part: number) => void): Promise<void>
  onReveal?(): void
  /** The person has done something, which may be the tenth since the last save. */
  onEdit?(): void
  /** There is something to store. */
  onChange?(): void
  onUnchanged?(): void
  onReady?(): void
  onError?(message: string): void
  onRevisionShown?(): void
  /** A revision could not be shown; given is the one that is still on screen. */
  onRevisionFailed?(shown: ShownRevision): void
  /** The editor has to stay for what is on its way into it. */
  onWork?(work: EditorWork): void
  onSafeZones?(zones: SafeZoneSettings): void
}
