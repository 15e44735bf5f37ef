import type { EditorObject } from 'editor-kit/ui/editor-context'
import { matchesShortcut } from './shortcutKeys'

interface ShortcutContext {
  readonly trelvo: EditorObject
}

export interface Shortcut {
  /** A combination; a list of several is a sequence, which only documents itself here and never runs. */
  readonly keys?: string | readonly string[]
  readonly description?: string
  readonly category?: string
  readonly when?: (context: ShortcutContext) => boolean
  /** An action's id, or what to do; `false` as its result lets the key go on to the focused element. */
  readonly run?: string | ((context: ShortcutContext) => unknown)
  /** Takes the key only when no other part wants it: a layer closes by Escape once nothing inside has use for that. */
  readonly isLast?: boolean
}

export interface ShortcutEntry {
  readonly trelvo: EditorObject
  /** The element that marks the editor, by which a key pressed inside another editor is told apart. */
  readonly editor: Element | null
  readonly shortcut: Shortcut & {
    readonly when: (context: ShortcutContext) => boolean
    readonly run: (context: ShortcutContext) => unknown
  }
}

/** The shortcuts of all editors of the window. For each key press the oldest that applies runs, and no other. */
const entries = new Set<ShortcutEntry>()

/** Adds shortcuts behind all others, and answers how to take them away. */
export function registerShortcuts(added: readonly ShortcutEntry[]): () => void {
  for (const entry of added) entries.add(entry)
  // Before the focused element sees the key. Adding the same listener again changes nothing.
  if (entries.size > 0) document.addEventListener('keydown', serveKeyPress, true)
  return () => {
    for (const entry of added) entries.delete(entry)
    if (entries.size === 0) document.removeEventListener('keydown', serveKeyPress, true)
  }
}

/** The combinations of a shortcut, one after the other. */
export function shortcutKeyList({ keys = '' }: Pick<Shortcut, 'keys'>): readonly string[] {
  if (typeof keys === 'string') return [keys]
  return keys.length > 0 ? keys : ['']
}

function serveKeyPress(event: KeyboardEvent) {
  // 229 is what a browser reports while an input method works on the key.
  if (event.isComposing || event.keyCode === 229) return
  const matching = [...entries].filter(({ shortcut }) => {
    const [combination = '', ...further] = shortcutKeyList(shortcut)
    return further.length === 0 && matchesShortcut(event, combination)
  })
  const pressedIn = matching.length > 0 ? editorOf(event) : undefined
  let answering: ShortcutEntry | undefined
  for (const entry of matching) {
    const { trelvo, editor, shortcut } = entry
    if ((pressedIn && pressedIn !== editor) || (answering && shortcut.isLast) || !shortcut.when({ trelvo })) continue
    answering = entry
    if (!shortcut.isLast) break
  }
  if (!answering || answering.shortcut.run({ trelvo: answering.trelvo }) === false) return
  event.preventDefault()
  event.stopPropagation()
}

const editorOf = (event: Event) =>
  event.composedPath().find((node) => node instanceof Element && node.classList.contains('ozm-public'))
