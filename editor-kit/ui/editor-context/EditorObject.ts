import type { ActionsAPI } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { I18nAPI } from 'editor-kit/ui/translations'

/**
 * The editor object as the parts of the interface reach it. Folders above declare here, by merging, what they add to it (`ui`,
 * `feature`, `utils`, …), so that the object is known whole without anyone below knowing its class.
 */
export interface EditorObject {
  readonly engine: TrelvoEngine
  readonly actions: Pick<ActionsAPI, 'run' | 'get' | 'register'>
  readonly i18n: I18nAPI
  /** The release of the kit. */
  readonly version: string
  /** Where the editor's own files lie; ends in a slash. */
  getBaseURL(): string
  /** The callback runs at the end of every reset. Gives what takes it away again. */
  onReset(callback: (trelvo: EditorObject) => void): () => void
}

/** What the render functions of components and panels get. The builders, which lie above, declare the rest by merging. */
export interface RenderContext<Payload> {
  /** What the place hands to the component. */
  readonly payload: Payload
}
