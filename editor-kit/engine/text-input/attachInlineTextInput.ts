import type { EditorAPI } from 'editor-kit/api'
import type { NativeEngine } from 'editor-kit/module'
import type { InternalAPI } from '../internal/InternalAPI'
import { TypingSession } from './TypingSession'

export interface TextInputHost {
  readonly target: HTMLElement
  readonly internal: Pick<InternalAPI, 'execute' | 'getSelectedText'>
  readonly engine: Pick<
    NativeEngine,
    'unstable_isTextCursorInCompositionRange' | 'unstable_getCursorPosition' | 'unstable_getCompositionRange'
  >
  readonly editor: Pick<
    EditorAPI,
    | 'onStateChanged'
    | 'getEditMode'
    | 'setEditMode'
    | 'getTextCursorPositionInScreenSpaceX'
    | 'getTextCursorPositionInScreenSpaceY'
  >
  /** One engine update without drawing. */
  readonly update: () => void
}

export interface InlineTextInput {
  readonly isTyping: () => boolean
  /**
   * Starts typing, or goes on with it. It doesn't wait for the editor to announce its new mode: keyboards of phones open only on a
   * direct tap.
   */
  focus(): void
  setLabel(label: string): void
  dispose(): void
}

/**
 * Lets the keyboard, input methods and the clipboard reach a text that is edited on the canvas: while the engine is in its text
 * mode, a hidden text area has the focus and hands over what is typed into it.
 */
export function attachInlineTextInput(host: TextInputHost): InlineTextInput {
  let label: string | undefined
  let session: TypingSession | undefined

  const attach = () => {
    session ??= new TypingSession(host, label)
  }
  const detach = () => {
    session?.end()
    session = undefined
  }
  const unsubscribe = host.editor.onStateChanged(() => {
    if (host.editor.getEditMode() !== 'Text') detach()
    else if (session) session.followCaret()
    else attach()
  })
  return {
    isTyping: () => session?.isTyping ?? false,
    focus() {
      if (session) session.focus()
      else attach()
    },
    setLabel(text) {
      label = text
      session?.setLabel(text)
    },
    dispose() {
      detach()
      unsubscribe()
    },
  }
}
