import type { EditorConfig } from 'configurations'
import type { Design, ExportFacts, PrintMarks } from 'renderer/bridge'

/** A revision as an editor shows it: a scene text, a scene archive, or neither yet. */
export type ShownRevision = Pick<Design, 'scene' | 'archiveUrl'>

/** What is stored of an editor's content. */
export interface EditorSaveEnvelope {
  readonly format: 'brisel-playground'
  readonly version: 1
  readonly title?: string
  readonly config: EditorConfig
  readonly scene: string
}

/** What the editor of a design tab offers the window around it. */
export interface EditorSurfaceHandle {
  /** Resolves once the window has been told of all that the person has done so far. */
  caughtUp(): Promise<void>
  save(): Promise<EditorSaveEnvelope>
  /** What a save would store now, also while the host is away. */
  copy(): Promise<EditorSaveEnvelope>
  archive(): Promise<Uint8Array>
  /** The page that the editor shows, -1 when there is none. */
  pageIndex(): number
  exportFacts?(): ExportFacts
  /** Nothing while none are switched on. */
  printMarks?(): PrintMarks | undefined
  /** A PNG data address of the first page, 480 pixels on its longer side. */
  thumbnail(): Promise<string>
  undo(): void
  redo(): void
  setMode(mode: EditorConfig['mode']): void
}
