import type { ShortcutDefinition, ShortcutsAPI } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { EditorObject } from 'editor-kit/ui/editor-context'

interface EditorShortcutContext {
  readonly trelvo: EditorObject
}

export interface EditorShortcut extends Omit<ShortcutDefinition, 'run' | 'when'> {
  /** An action's id, or a function; one that answers false lets the key do what it usually does. */
  readonly run: string | ((context: EditorShortcutContext) => unknown)
  readonly when?: (context: EditorShortcutContext) => boolean
}

type Shortcuts = ShortcutsAPI<TrelvoEngine>
type Selection = Parameters<Shortcuts['remove']>[0]

/** The editor's keyboard shortcuts: those of its engine, whose functions get the editor object. */
export class EditorShortcutsAPI {
  readonly #editor: EditorObject

  constructor(trelvo: EditorObject) {
    this.#editor = trelvo
  }

  get #shortcuts(): Shortcuts {
    return this.#editor.engine.shortcuts
  }

  set(shortcuts: EditorShortcut | readonly EditorShortcut[]): () => void {
    const context = { trelvo: this.#editor }
    return this.#shortcuts.set(
      ([shortcuts].flat() as EditorShortcut[]).map(({ run, when, ...rest }) => ({
        ...rest,
        run: typeof run === 'function' ? () => run(context) : run,
        ...(when && { when: () => when(context) }),
      })),
    )
  }

  /** What is listed tells which shortcuts there are. The functions behind them stay with those who set them. */
  list(options: { readonly scopes: Selection['scopes'] }): EditorShortcut[] {
    return this.#shortcuts.list(options).map(describe)
  }

  get(options: Selection): EditorShortcut | undefined {
    const found = this.#shortcuts.get(options)
    return found && describe(found)
  }

  remove(options: Selection): void {
    this.#shortcuts.remove(options)
  }

  has(keys: string | readonly string[]): boolean {
    return this.#shortcuts.has(keys)
  }

  clear(): void {
    this.#shortcuts.clear()
  }

  setEnabled(enabled: boolean): void {
    this.#shortcuts.setEnabled(enabled)
  }

  addScope(scope: string): () => void {
    return this.#shortcuts.addScope(scope)
  }

  setRoot(element?: Element | Document): () => void {
    return this.#shortcuts.setRoot(element)
  }
}

const describe = ({ run, when, description = '', ...rest }: ShortcutDefinition<TrelvoEngine>): EditorShortcut => ({
  ...rest,
  description,
  run: typeof run === 'function' ? () => {} : run,
  ...(when && { when: () => true }),
})
