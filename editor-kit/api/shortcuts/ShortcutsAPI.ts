import { array, boolean, nonempty, object, string, union } from 'superstruct'
import type { ActionsAPI } from '../actions/ActionsAPI'
import { checkArgument } from '../frame/checkArgument'
import { activatesControl, focusedElement, isInDialog, isTextField, scopesAround, takesLetters } from './focus'
import { eventShortcutCombos, normalizeShortcutSequence } from './keyCombo'
import {
  keyTexts,
  matchesEnd,
  matchesPattern,
  type ShortcutDefinition,
  type ShortcutRule,
  scopeRank,
  shortcutDefinition,
  toDefinition,
  toRule,
  toSteps,
  yieldsToTyping,
} from './ShortcutRule'

type Patterns = string | readonly string[]

const someText = nonempty(string())
const patterns = union([someText, nonempty(array(someText))])
const selection = object({ keys: patterns, scopes: patterns })

/** How long a sequence waits for its next key, in milliseconds. */
const sequencePause = 1000

interface EngineWithActions {
  readonly actions: Pick<ActionsAPI, 'run'>
  /** The canvas element that the engine made, where it did. */
  readonly element?: unknown
}

/** Keyboard shortcuts below one root element: what a key press means where the focus is. */
export class ShortcutsAPI<Engine extends EngineWithActions = EngineWithActions> {
  /** By their first step, in the order in which those came. */
  private readonly rules = new Map<string, ShortcutRule<Engine>[]>()
  private readonly knownScopes = new Set(['zv.zelvan.scope.canvas'])
  private enabled = true
  private root: Element | Document | undefined
  private attachedTo: Element | Document | undefined
  /** The combos of each of the latest key presses. */
  private presses: string[][] = []
  private pause: ReturnType<typeof setTimeout> | undefined

  constructor(private readonly engine: Engine) {}

  /** A definition replaces one of the same keys and scopes. Answers the function that removes what was stored here. */
  set(definitions: ShortcutDefinition<Engine> | readonly ShortcutDefinition<Engine>[]): () => void {
    const stored = ([definitions].flat() as ShortcutDefinition<Engine>[]).map((definition) => {
      checkArgument('set (shortcut)', definition, shortcutDefinition)
      const rule = toRule(definition)
      this.drop((old) => isSame(old, rule))
      this.rules.set(rule.steps[0], [...(this.rules.get(rule.steps[0]) ?? []), rule])
      return rule
    })
    return () => this.drop((rule) => stored.includes(rule))
  }

  /** Keys and scopes are patterns with `*`. Rules without a scope match every one. */
  remove(options: { readonly keys: Patterns; readonly scopes: Patterns }): void {
    checkArgument('remove options', options, selection)
    this.drop(matching(options))
  }

  has(keys: Patterns): boolean {
    checkArgument('has', keys, keyTexts)
    const steps = toSteps(keys).join(' ')
    return this.all().some((rule) => rule.steps.join(' ') === steps)
  }

  get(options: { readonly keys: Patterns; readonly scopes: Patterns }): ShortcutDefinition<Engine> | undefined {
    checkArgument('get options', options, selection)
    const rule = this.all().find(matching(options))
    return rule && toDefinition(rule)
  }

  list(options: { readonly scopes: Patterns }): ShortcutDefinition<Engine>[] {
    checkArgument('list options', options, object({ scopes: patterns }))
    return this.all()
      .filter((rule) => isInScopes(rule, options.scopes))
      .map(toDefinition)
  }

  clear(): void {
    this.rules.clear()
    this.forgetPresses()
  }

  setEnabled(enabled: boolean): void {
    checkArgument('setEnabled', enabled, boolean())
    this.enabled = enabled
  }

  /** Makes a scope known by name; what fires doesn't depend on it. */
  addScope(scope: string): () => void {
    checkArgument('addScope', scope, someText)
    this.knownScopes.add(scope)
    return () => this.knownScopes.delete(scope)
  }

  /** Listens below this root, and no longer below the one before. */
  setRoot(target?: Element | Document): () => void {
    const { element } = this.engine
    const ownElement = typeof HTMLElement !== 'undefined' && element instanceof HTMLElement ? element : undefined
    const root = target ?? this.root ?? ownElement
    if (!root) {
      throw new Error(
        'ShortcutsAPI.setRoot: no DOM root available. Pass a target, or use an engine with a managed canvas element.',
      )
    }
    this.detach()
    this.root = root
    this.attachedTo = root
    root.addEventListener('keydown', this.handleKey as EventListener, { capture: true })
    return () => {
      if (this.attachedTo === root) this.detach()
    }
  }

  dispose(): void {
    this.detach()
    this.root = undefined
    this.knownScopes.clear()
    this.clear()
  }

  private readonly handleKey = (event: KeyboardEvent): void => {
    // An input method sends 229 for keys that it takes itself.
    if (!this.enabled || event.isComposing || event.keyCode === 229 || !this.root) return
    const combos = eventShortcutCombos(event)
    if (combos.length === 0) return
    this.remember(combos)
    const rule = this.choose(event, this.root)
    if (!rule) return
    this.forgetPresses()
    // The browser's own answer to the key isn't wanted in a dialog either.
    if (isInDialog(event) || this.runRule(rule) !== false) event.preventDefault()
  }

  /** The longest sequence wins, then the scope nearest to the focus, then the one stored first. */
  private choose(event: KeyboardEvent, root: Element | Document): ShortcutRule<Engine> | undefined {
    const pressed = this.all().filter(({ steps }) => matchesEnd(steps, this.presses))
    if (pressed.length === 0) return undefined
    const focused = focusedElement(root instanceof Document ? root : root.ownerDocument)
    if (activatesControl(focused, event)) return undefined
    const scopes = scopesAround(focused, root)
    const typing = isTextField(focused)
    const letters = takesLetters(focused)
    return pressed
      .map((rule) => ({ rule, rank: scopeRank(rule, scopes) }))
      .filter(({ rule, rank }) => rank >= 0 && !(typing && yieldsToTyping(rule, rank, letters)))
      .filter(({ rule }) => this.isMeant(rule))
      .sort((a, b) => b.rule.steps.length - a.rule.steps.length || a.rank - b.rank)[0]?.rule
  }

  /** A rule that can't say whether it is meant leaves the key to the others. */
  private isMeant({ when }: ShortcutRule<Engine>): boolean {
    try {
      return !when || !!when({ engine: this.engine })
    } catch (error) {
      console.error(error)
      return false
    }
  }

  /** Answers what the function answers. A failure is the action's own affair. */
  private runRule({ run }: ShortcutRule<Engine>): unknown {
    try {
      if (typeof run === 'function') return run({ engine: this.engine })
      this.engine.actions.run(run).catch(() => {})
    } catch {
      return undefined
    }
    return undefined
  }

  private remember(combos: string[]): void {
    const sequences = this.all().filter(({ steps }) => steps.length > 1)
    const longest = Math.max(1, ...sequences.map(({ steps }) => steps.length))
    this.presses = [...this.presses, combos].slice(-longest)
    if (sequences.length === 0) return
    const begun = sequences.filter(
      ({ steps }) =>
        steps.length > this.presses.length && matchesEnd(steps.slice(0, this.presses.length), this.presses),
    )
    const pause = Math.max(sequencePause, ...begun.map(({ sequenceTimeout = 0 }) => sequenceTimeout))
    clearTimeout(this.pause)
    this.pause = setTimeout(() => this.forgetPresses(), pause)
  }

  private forgetPresses(): void {
    clearTimeout(this.pause)
    this.presses = []
  }

  private all(): ShortcutRule<Engine>[] {
    return [...this.rules.values()].flat()
  }

  private drop(isDropped: (rule: ShortcutRule<Engine>) => boolean): void {
    for (const [firstStep, group] of this.rules) {
      const kept = group.filter((rule) => !isDropped(rule))
      if (kept.length > 0) this.rules.set(firstStep, kept)
      else this.rules.delete(firstStep)
    }
  }

  private detach(): void {
    this.attachedTo?.removeEventListener('keydown', this.handleKey as EventListener, { capture: true })
    this.attachedTo = undefined
  }
}

const isSame = <Engine>(a: ShortcutRule<Engine>, b: ShortcutRule<Engine>): boolean =>
  a.steps.join(' ') === b.steps.join(' ') && JSON.stringify(a.scope ?? []) === JSON.stringify(b.scope ?? [])

const isInScopes = <Engine>({ scope = [] }: ShortcutRule<Engine>, scopes: Patterns): boolean =>
  scope.length === 0 || scope.some((name) => [scopes].flat().some((pattern) => matchesPattern(name, pattern)))

function matching({ keys, scopes }: { readonly keys: Patterns; readonly scopes: Patterns }) {
  const sequences = [keys].flat().map(normalizeShortcutSequence)
  return <Engine>(rule: ShortcutRule<Engine>): boolean =>
    sequences.some((pattern) => matchesPattern(rule.steps.join(' '), pattern)) && isInScopes(rule, scopes)
}
