import type { ActionFunction } from 'editor-kit/module'
import type { ViewportPadding } from 'editor-kit/ui/api'
import type { EngineFacade } from 'editor-kit/ui/editor-context'

type Asked =
  | 'engine'
  | 'copyPasteActions'
  | 'duplicateBlocks'
  | 'getUIEventEmitter'
  | 'getUndoManager'
  | 'requestFocus'
  | 'selectParentOrDeselectAll'
  | 'ungroupBlocks'

/** An editor's facade as the commands at the canvas know it. */
export interface EditingFacade extends Pick<EngineFacade, Asked> {
  getPageManager(): Pick<ReturnType<EngineFacade['getPageManager']>, 'getSelectedOrCurrentPage'>
  /** Ends when there is something to look at. */
  waitForCanvas(): Promise<unknown>
}

/** What the commands of a person at the canvas need. An editor has it all; a canvas without one, a little of its own. */
export interface EditingHost {
  readonly facade: EditingFacade
  isFeatureEnabled(feature: string): boolean
  /** Screen pixels that a fitted design keeps free on both sides of each axis. */
  viewportPadding(): Partial<ViewportPadding>
}

/** Actions by their ids. Their arguments come from anywhere, as each of them says. */
export type ActionTable = Readonly<Record<string, ActionFunction>>
