import { itemAt } from 'basics/lists'
import { escaped } from 'basics/words'
import { array, func, nonempty, number, object, optional, string, union } from 'superstruct'
import { normalizeShortcutSequence } from './keyCombo'
import { isCharacterCombo, isHistoryCombo, isNavigationEditingCombo, isTextEditingCombo } from './textEditing'

export interface ShortcutContext<Engine> {
  readonly engine: Engine
}

export interface ShortcutDefinition<Engine = unknown> {
  /** One combo such as `Mod+Shift+z`, or the steps of a sequence. */
  readonly keys: string | readonly string[]
  /** An action's id, or a function; one that answers false lets the key do what it usually does. */
  readonly run: string | ((context: ShortcutContext<Engine>) => unknown)
  readonly when?: (context: ShortcutContext<Engine>) => unknown
  /** Regions in which it fires; everywhere when there are none. */
  readonly scope?: readonly string[]
  readonly description?: string
  readonly category?: string
  /** How long a sequence waits for its next key, in milliseconds, when longer than a second. */
  readonly sequenceTimeout?: number
}

const someText = nonempty(string())
export const keyTexts = union([someText, nonempty(array(someText))])

export const shortcutDefinition = object({
  keys: keyTexts,
  run: union([someText, func()]),
  when: optional(func()),
  scope: optional(array(someText)),
  description: optional(string()),
  category: optional(string()),
  sequenceTimeout: optional(number()),
})

export interface ShortcutRule<Engine> extends Omit<ShortcutDefinition<Engine>, 'keys'> {
  readonly steps: readonly [first: string, ...string[]]
}

export const toSteps = (keys: string | readonly string[]) =>
  [keys].flat().map(normalizeShortcutSequence) as [first: string, ...string[]]

export function toRule<Engine>({ keys, scope, ...rest }: ShortcutDefinition<Engine>): ShortcutRule<Engine> {
  return { ...rest, steps: toSteps(keys), scope: scope && [...scope].sort() }
}

export function toDefinition<Engine>({ steps, ...rest }: ShortcutRule<Engine>): ShortcutDefinition<Engine> {
  return { ...rest, keys: steps.length === 1 ? steps[0] : steps }
}

const globalScope = 'zv.zelvan.scope.global'

const isGlobal = ({ scope = [] }: ShortcutRule<never>) => scope.length === 0 || scope.includes(globalScope)

/** How near the rule is to the focus: 0 for the innermost scope, after all of them when it is global, −1 when it can't fire. */
export function scopeRank(rule: ShortcutRule<never>, activeScopes: readonly string[]): number {
  return isGlobal(rule) ? activeScopes.length : activeScopes.findIndex((active) => rule.scope?.includes(active))
}

/** Every step is one of the combos of its key press, the last step of the latest one. */
export function matchesEnd(steps: readonly string[], presses: readonly (readonly string[])[]): boolean {
  const latest = presses.slice(-steps.length)
  return latest.length === steps.length && steps.every((step, index) => latest[index]?.includes(step))
}

/**
 * In a text field, typing comes first: letters go into it, and only a shortcut of the field's own scope may take another key
 * that it uses.
 */
export function yieldsToTyping(rule: ShortcutRule<never>, rank: number, takesLetters: boolean): boolean {
  const combo = itemAt(rule.steps, -1)
  if (takesLetters && isCharacterCombo(combo)) return true
  // A slider or box has no text to undo: what it has changed is the design.
  if (!takesLetters && isHistoryCombo(combo)) return false
  const isOwn = !isGlobal(rule) && rank === 0
  return isTextEditingCombo(combo) && !(isOwn && !isNavigationEditingCombo(combo))
}

/** With `*` for any run of characters. */
export function matchesPattern(text: string, pattern: string): boolean {
  if (!pattern.includes('*')) return text === pattern
  return new RegExp(`^${pattern.split('*').map(escaped).join('.*')}$`, 's').test(text)
}
