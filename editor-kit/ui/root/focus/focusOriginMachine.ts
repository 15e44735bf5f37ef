/*
 * Works out in which region the current selection was made, and keeps that as `origin` in the
 * machine's context. One actor reports presses, keys and focus moves under the root, the other the
 * engine's selection changes. The states tell whether the pointer or the keyboard was used last,
 * because a focus move is read differently after each: after the pointer only a focused block
 * changes the origin, after the keyboard the focused region decides. A noted press waits in the
 * context until a selection change or a key uses it up.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { type OriginRegion, originOfFocused, originOfPress, originRegionOf, regionOf } from 'editor-kit/ui/frame'
import { assign, fromCallback, setup } from 'xstate'

/**
 * `region` is where the press fell, `block` the origin that `originOfPress` finds for it. Both are
 * kept, because a press in a tool region is judged by its region and any other by its block.
 */
interface Press {
  readonly region: string | undefined
  readonly block: OriginRegion | undefined
}

interface FocusOrigin {
  readonly root: Element | Document
  readonly engine: TrelvoEngine | undefined
  /** Where the selection was made. */
  readonly origin: OriginRegion | undefined
  /**
   * A focus move to this same element without a related target matches a transition that has
   * neither target nor actions, so it is swallowed and changes nothing.
   */
  readonly lastFocused: EventTarget | null
  readonly press: Press | undefined
}

type FocusEvent =
  | { readonly type: 'pointer.pressed'; readonly target: EventTarget | null }
  | { readonly type: 'key.pressed'; readonly navigates: boolean }
  | { readonly type: 'focus.moved'; readonly target: EventTarget | null; readonly relatedTarget: EventTarget | null }
  | { readonly type: 'selection.changed' }

type Input = Pick<FocusOrigin, 'root' | 'engine'>

const pureModifiers = ['Shift', 'Control', 'Alt', 'AltGraph', 'Meta']
const navigationKeys = [
  ...['Tab', 'F6', 'Home', 'End', 'PageUp', 'PageDown'],
  ...['ArrowUp', 'ArrowDown', 'ArrowLeft', 'ArrowRight'],
]
/**
 * The digit is told by `code`, the key's place on the keyboard, since Alt can turn `key` into
 * another character on some layouts.
 */
const navigates = ({ key, altKey, code }: KeyboardEvent) =>
  navigationKeys.includes(key) || (altKey && /^Digit[1-8]$/.test(code))

/** These work on the selection, wherever it was made. */
const toolRegions: readonly (string | undefined)[] = ['canvasMenu', 'inspectorBar']

/** Remembers whether the selection comes from the canvas or from the timeline, so that the focus can go back there. */
export const focusOriginMachine = setup({
  types: { context: {} as FocusOrigin, events: {} as FocusEvent, input: {} as Input },
  actors: {
    input: fromCallback<FocusEvent, Pick<Input, 'root'>>(({ sendBack, input: { root } }) => {
      /** Letters only make a press forgotten, so that the first one of a text tells all. */
      let isPressKnown = false
      const pressed = ({ target }: Event) => {
        isPressKnown = true
        sendBack({ type: 'pointer.pressed', target })
      }
      const keyed = (event: Event) => {
        const key = event as KeyboardEvent
        const isNavigating = navigates(key)
        // A modifier alone neither forgets the press nor uses up the flag. Navigation keys always
        // pass, other keys only once after a press: of press, "a", "b", Tab, the machine hears the
        // press, "a" and Tab.
        if (pureModifiers.includes(key.key) || !(isNavigating || isPressKnown)) return
        isPressKnown = false
        sendBack({ type: 'key.pressed', navigates: isNavigating })
      }
      const focused = (event: Event) => {
        // Taken from `globalThis`, because `FocusEvent` alone means the machine's own events here.
        const { target, relatedTarget } = event as globalThis.FocusEvent
        sendBack({ type: 'focus.moved', target, relatedTarget })
      }
      // Presses and keys are caught on their way down, so they are noted before an element inside
      // handles them or stops them. The removal must pass the same `true`, or these listeners
      // would stay.
      root.addEventListener('pointerdown', pressed, true)
      root.addEventListener('keydown', keyed, true)
      root.addEventListener('focusin', focused)
      return () => {
        root.removeEventListener('pointerdown', pressed, true)
        root.removeEventListener('keydown', keyed, true)
        root.removeEventListener('focusin', focused)
      }
    }),
    selection: fromCallback<FocusEvent, Pick<Input, 'engine'>>(({ sendBack, input: { engine } }) =>
      engine?.block.onSelectionChanged(() => sendBack({ type: 'selection.changed' })),
    ),
  },
  guards: {
    navigates: ({ event }) => event.type === 'key.pressed' && event.navigates,
    /** As when the window is activated again. */
    refocusesTheSame: ({ context, event }) =>
      event.type === 'focus.moved' && !event.relatedTarget && event.target === context.lastFocused,
  },
  actions: {
    notePress: assign(({ context, event }) => {
      if (event.type !== 'pointer.pressed') return {}
      const block = originOfPress(event.target)
      // A press on a block sets the origin at once, even if the selection doesn't change, as when
      // the block is already selected. Elsewhere the former origin stays for now, and the noted
      // press decides at the next selection change.
      return { origin: block ?? context.origin, press: { region: regionOf(event.target), block } }
    }),
    forgetPress: assign({ press: undefined }),
    noteFocused: assign({
      lastFocused: ({ context, event }) => (event.type === 'focus.moved' ? event.target : context.lastFocused),
    }),
    followFocusedBlock: assign({
      // A focus target that belongs to no block leaves the origin as it was, so clicking into a
      // field doesn't lose it.
      origin: ({ context, event }) =>
        (event.type === 'focus.moved' ? originOfFocused(event.target) : undefined) ?? context.origin,
    }),
    followKeyboardFocus: assign({
      // Unlike after a pointer, the origin can be lost here. Going from the timeline to a region
      // that is no origin still finds the timeline through `relatedTarget`; the next step within
      // that region finds neither and gives undefined.
      origin: ({ event }) =>
        event.type === 'focus.moved'
          ? (originRegionOf(event.target) ?? originRegionOf(event.relatedTarget))
          : undefined,
    }),
    takeSelectionOrigin: assign(({ context: { press, origin } }) => {
      // With no press noted, as after a key, the origin stays. The first selection change uses the
      // press up, so a second one without a new press changes nothing.
      if (!press) return {}
      // A press in the canvas menu or inspector bar keeps the origin. Any other press replaces it
      // with its block, which clears the origin where there is none.
      return { press: undefined, origin: toolRegions.includes(press.region) ? origin : press.block }
    }),
  },
}).createMachine({
  id: 'focusOrigin',
  context: ({ input }) => ({ ...input, origin: undefined, lastFocused: null, press: undefined }),
  invoke: [
    { src: 'input', input: ({ context: { root } }) => ({ root }) },
    { src: 'selection', input: ({ context: { engine } }) => ({ engine }) },
  ],
  on: { 'selection.changed': { actions: 'takeSelectionOrigin' } },
  initial: 'noInputYet',
  states: {
    noInputYet: {
      on: {
        'pointer.pressed': { target: 'pointer', actions: 'notePress' },
        'key.pressed': [{ guard: 'navigates', target: 'keyboard', actions: 'forgetPress' }, { actions: 'forgetPress' }],
        'focus.moved': [{ guard: 'refocusesTheSame' }, { actions: 'noteFocused' }],
      },
    },
    pointer: {
      on: {
        'pointer.pressed': { actions: 'notePress' },
        'key.pressed': [{ guard: 'navigates', target: 'keyboard', actions: 'forgetPress' }, { actions: 'forgetPress' }],
        'focus.moved': [{ guard: 'refocusesTheSame' }, { actions: ['noteFocused', 'followFocusedBlock'] }],
      },
    },
    keyboard: {
      on: {
        'pointer.pressed': { target: 'pointer', actions: 'notePress' },
        'key.pressed': { actions: 'forgetPress' },
        'focus.moved': [{ guard: 'refocusesTheSame' }, { actions: ['noteFocused', 'followKeyboardFocus'] }],
      },
    },
  },
})
