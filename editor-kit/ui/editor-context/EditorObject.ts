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

/** The editor's controller: what parts of the interface ask of the editor beside the engine itself. Grows as the object does. */
export interface EditorController {
  /** Missing after a start that failed. */
  readonly engine?: TrelvoEngine
  readonly i18n: Translator
  log(message: string, level: 'Info' | 'Warning' | 'Error'): void
}
