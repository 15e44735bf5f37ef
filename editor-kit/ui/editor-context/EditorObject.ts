import type { ActionsAPI } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { Translator } from 'editor-kit/ui/translations'

/**
 * The editor object as the parts of the interface reach it. Folders above declare here, by merging, what they add to it (`ui`,
 * `feature`, `utils`, …), so that the object is known whole without anyone below knowing its class.
 */
export interface EditorObject {
  readonly engine: TrelvoEngine
  readonly actions: Pick<ActionsAPI, 'run' | 'get'>
}

/** Tells when steps are made in an editor's history, and taken back. */
export interface HistorySource {
  onHistoryChange(listener: (kind: 'step' | 'undo' | 'redo' | 'reset') => void): () => void
}

/** The editor's controller: what parts of the interface ask of the editor beside the engine itself. Grows as the object does. */
export interface EditorController {
  /** Missing after a start that failed. */
  readonly engine?: TrelvoEngine
  readonly i18n: Translator
  getUndoManager?(): HistorySource
  log(message: string, level: 'Info' | 'Warning' | 'Error'): void
}
