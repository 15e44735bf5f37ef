import type { DesignSummary, FreshStart, FreshStartResult, LibraryDesign } from 'renderer/bridge'
import type { PackStart } from '../packs/packStart'

/** The chosen files by their addresses. */
export type LibrarySelection = ReadonlyMap<string, LibraryDesign>

export interface DesignsScreenProperties {
  /** Gives the saved files; another function loads them again. */
  readonly load: () => Promise<readonly LibraryDesign[]>
  /** What the last load came to, so that the screen's head is complete from its first frame. */
  readonly hasDesigns: boolean
  readonly onOpen: (item: LibraryDesign) => void
  readonly onReveal: (item: LibraryDesign) => Promise<unknown>
  readonly onDelete: (item: LibraryDesign) => Promise<unknown>
  readonly onCreate: () => void

  readonly freshStart: FreshStart | null | undefined
  readonly onImport: () => Promise<FreshStartResult>
  readonly onDismiss: () => Promise<unknown>

  /** Files are chosen for a pack; nothing while they aren't. */
  readonly selection: LibrarySelection | null
  readonly onSelection: (selection: LibrarySelection | null) => void
  /** The conversations, which know the styles of the chosen files. */
  readonly documents: readonly DesignSummary[]
  /** Only while packs can be made. */
  readonly onCreatePack?: (start: PackStart) => void
}

/** The saved design files. */
export function DesignsScreen(_: DesignsScreenProperties) {
  return (
    <section className="collection">
      <h1>Your designs</h1>
    </section>
  )
}
