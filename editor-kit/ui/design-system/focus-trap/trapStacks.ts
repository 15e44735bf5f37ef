import type { FocusTrap } from 'focus-trap'
import { publicThemeElement } from '../theme/readTheme'

/**
 * The traps of each editor, the innermost last: a trap rests while one above it is at work. Editors on one page have stacks of their
 * own, since a dialog that closes in one would otherwise call the focus back into another.
 */
const stacks = new Map<Element | null, FocusTrap[]>()

export function trapStackAround(element: Element): FocusTrap[] {
  const editor = publicThemeElement(element)
  const stack = stacks.get(editor) ?? []
  stacks.set(editor, stack)
  return stack
}

/** Those that hold the focus at present, in the editor around an element or in all. */
export function trapsAtWork(within?: Element | null): readonly FocusTrap[] {
  const asked = within ? [stacks.get(publicThemeElement(within)) ?? []] : [...stacks.values()]
  return asked.flat().filter((trap) => trap.active && !trap.paused)
}

export function dropEmptyStacks() {
  for (const [editor, stack] of stacks) if (stack.length === 0) stacks.delete(editor)
}
