/*
 * Decides, in a machine of four parallel regions, what a text field shows and when its text is
 * written. Each step returns an Outcome: changes to the context, events for the machine itself,
 * and requests that the hook carries out. A write is a request too, and the write region waits for
 * the answer or the error; the pending reason then picks what follows. Leaving the field is
 * finished by a separate continue event, so that the end of a change is told after the commit.
 */
import { or, setup, stateIn } from 'xstate'
import type { FieldRequest, WriteAnswer } from '../field'

interface TextFieldInput {
  /** What is typed is a draft until the person confirms it. */
  readonly confirm: boolean
  /**
   * What the owner last passed in; Escape returns to it.
   */
  readonly value: string
}

/** What makes the owner store a text, which decides what follows. */
type WriteReason =
  | { readonly kind: 'typing' | 'clear' | 'paste' | 'blur' | 'unmount' }
  | { readonly kind: 'keyboard'; readonly key: 'Enter' }

interface TextEdit extends TextFieldInput {
  /** What the field shows. */
  readonly text: string
  /**
   * The last text that was stored or received. It is the owner's answer that counts: "new"
   * answered with "NEW" leaves "NEW" here. A new value from the owner doesn't touch it while a
   * draft waits to be confirmed.
   */
  readonly committed: string
  /**
   * What Enter or leaving would write, which can differ from the text shown. It is empty outside
   * the drafted state.
   */
  readonly draft: string
  /** Something was stored since the last end of a change. */
  readonly wrote: boolean
  /**
   * Set together with entering the awaiting state and removed by the answer or the error. There is
   * room for one: another request before the answer takes its place.
   */
  readonly pending: WriteReason | undefined
}

type TextFieldEvent =
  | (TextFieldInput & { readonly type: 'value.changed'; readonly showValueWhileFocused: boolean })
  | { readonly type: 'text.typed' | 'text.pasted'; readonly text: string }
  | { readonly type: 'text.cleared' | 'field.focused' | 'field.blurred' | 'field.unmounted' }
  | { readonly type: 'enter.pressed' | 'escape.pressed' }
  | WriteAnswer<string>
  // What the machine tells itself.
  | { readonly type: 'write.requested'; readonly value: string; readonly reason: WriteReason }
  | { readonly type: 'draft.cleared' | 'continue.keyboardRelease' | 'continue.blurRelease' }

export type TextFieldRequest = FieldRequest<string, TextFieldEvent> | { readonly type: 'write'; readonly value: string }

/**
 * A step only describes its effects and never carries them out, and act applies them in the order
 * set, raise, ask.
 */
interface Outcome {
  readonly set?: Partial<TextEdit>
  readonly raise?: readonly TextFieldEvent[]
  readonly ask?: readonly TextFieldRequest[]
}

const { createMachine, enqueueActions } = setup({
  types: {
    context: {} as TextEdit,
    events: {} as TextFieldEvent,
    input: {} as TextFieldInput,
    emitted: {} as TextFieldRequest,
  },
  guards: {
    // Read from the context and not from the initial input, because value.changed can switch the
    // mode of a living field.
    confirms: ({ context }) => context.confirm,
    showsValueWhileFocused: ({ event }) => event.type === 'value.changed' && event.showValueWhileFocused,
  },
})

type On<Type extends TextFieldEvent['type']> = Extract<TextFieldEvent, { readonly type: Type }>

/** One step of the edit as the machine's action. */
const act = <Event extends TextFieldEvent>(step: (edit: TextEdit, event: Event) => Outcome) =>
  enqueueActions(({ context, event, enqueue }) => {
    // The cast isn't checked: a step has to declare the event under whose name it is registered.
    // The edit it gets is the context before its own changes.
    const { set, raise = [], ask = [] } = step(context, event as Event)
    if (set) enqueue.assign(set)
    // Raised events are handled after the current transition is complete and before the next one
    // from outside, so a write starts when the draft state is already entered.
    for (const inner of raise) enqueue.raise(inner)
    for (const request of ask) enqueue.emit(request)
  })

/**
 * Raised and not emitted directly, so that the write region notes the reason before the owner can
 * answer.
 */
const requestWrite = (value: string, reason: WriteReason): Outcome => ({
  raise: [{ type: 'write.requested', value, reason }],
})

/**
 * Comes last in a list of requests, so that the event returns only after the ones before it, such
 * as the commit.
 */
const goOn = (type: 'continue.keyboardRelease' | 'continue.blurRelease'): TextFieldRequest => ({
  type: 'then',
  event: { type },
})

/** Tells once that what was written belongs together and is over. */
const endChange = ({ wrote }: TextEdit, value: string): Outcome =>
  wrote ? { set: { wrote: false }, ask: [{ type: 'changeEnd', value }] } : {}

function endChangeThen(edit: TextEdit, ...requests: readonly TextFieldRequest[]): Outcome {
  // With "new" written and Enter pressed, the requests become changeEnd "new", blurElement,
  // refocusIfBody. If nothing was written, changeEnd is missing and the rest stays.
  const { set, ask = [] } = endChange(edit, edit.committed)
  return { set, ask: [...ask, ...requests] }
}

/**
 * Finishes a write with the text that the owner really stored. Apart from typing, each reason
 * shows that text and raises draft.cleared, which leaves the drafted state and so empties the
 * draft.
 */
function continueWrite(edit: TextEdit, stored: string): Outcome {
  const reason = edit.pending
  // The reason is set in the same transition that starts the waiting, so an answer without one
  // means that this order was broken.
  if (!reason) throw new Error('A write was answered that was never sent')
  const set = { pending: undefined, committed: stored }
  const raise: readonly TextFieldEvent[] = [{ type: 'draft.cleared' }]
  const commit: TextFieldRequest = { type: 'commit', value: stored }
  switch (reason.kind) {
    // The shown text is left alone under the person's hands: if "ab" is stored as "AB", the field
    // shows "AB" only after the blur.
    case 'typing':
      return { set }
    case 'paste':
      return { set: { ...set, text: stored }, raise }
    // Commits, but asks for no release, because the person goes on in the field.
    case 'clear':
      return { set: { ...set, text: stored }, raise, ask: [commit] }
    // The caller's blur handler and the end of the edit wait for the release, and so run after the
    // commit.
    case 'blur':
      return { set: { ...set, text: stored }, raise, ask: [commit, goOn('continue.blurRelease')] }
    case 'keyboard':
      return {
        set: { ...set, text: stored },
        raise,
        ask: [commit, { type: 'keyboardCommit', key: reason.key }, goOn('continue.keyboardRelease')],
      }
    // The field is going away, so the end of the change is asked for right here and not through a
    // continue event. It takes the stored text, because the edit still holds the old committed
    // one.
    case 'unmount': {
      const end = endChange(edit, stored)
      return { set: { ...set, ...end.set }, raise, ask: [commit, ...(end.ask ?? [])] }
    }
    // Fails to compile when a new kind of reason has no case above.
    default:
      return reason satisfies never
  }
}

/**
 * The owner couldn't store it. What was typed stays for another try as long as the person is in the field; otherwise the field
 * shows again what the owner has.
 */
function dropWrite({ value, pending }: TextEdit): Outcome {
  // After a refused Enter, "new" stays as the draft over "old", and Enter or leaving can send it
  // again.
  if (pending?.kind !== 'blur' && pending?.kind !== 'clear') return { set: { pending: undefined } }
  // A blur has to be finished even though the write failed, or the caller would never hear of it.
  // Clearing has no blur to finish.
  return {
    set: { pending: undefined, text: value, committed: value },
    raise: [{ type: 'draft.cleared' }],
    ask: pending.kind === 'blur' ? [goOn('continue.blurRelease')] : [],
  }
}

/**
 * Leaves the text out on purpose: whether the new value may be shown now depends on focus and
 * draft, which the calling transitions know.
 */
const receiveValue = ({ value, confirm }: On<'value.changed'>): Partial<TextEdit> => ({
  value,
  confirm,
  committed: value,
})

/**
 * Without a draft, Enter and Escape write nothing; the blur asked for here comes back as
 * field.blurred and closes the change.
 */
const leaveAndReturn = act(() => ({ ask: [{ type: 'blurElement' }, { type: 'refocusIfBody' }] }))
/** What the owner has made of it meanwhile waited for the person to leave. */
const continueBlur = act(({ committed }) => ({ set: { text: committed }, ask: [goOn('continue.blurRelease')] }))
/**
 * Sends the draft and not the text shown: an input emptied over "newer" writes "newer".
 */
const writeDraft = (reason: WriteReason) => act((edit) => requestWrite(edit.draft, reason))
const endUnmounted = act((edit) => endChange(edit, edit.committed))

/** Everything that a text field decides: what it shows, what it writes, and when. */
export const textFieldMachine = createMachine({
  id: 'textField',
  // The input is read only once, when the machine starts; later values arrive through
  // value.changed.
  context: ({ input: { confirm, value } }) => ({
    confirm,
    value,
    text: value,
    committed: value,
    draft: '',
    wrote: false,
    pending: undefined,
  }),
  type: 'parallel',
  states: {
    release: {
      on: {
        'continue.keyboardRelease': {
          actions: act((edit) => endChangeThen(edit, { type: 'blurElement' }, { type: 'refocusIfBody' })),
        },
        'continue.blurRelease': {
          actions: act((edit) => endChangeThen(edit, { type: 'callerBlur' }, { type: 'editEnd' })),
        },
      },
    },

    focus: {
      initial: 'blurred',
      on: { 'field.focused': '.focused', 'field.blurred': '.blurred' },
      states: { blurred: {}, focused: {} },
    },

    draft: {
      initial: 'none',
      on: {
        'text.typed': [
          {
            guard: 'confirms',
            target: '.drafted',
            actions: act(({ committed }, { text }: On<'text.typed'>) => {
              // Emptying by hand isn't clearing: the text stays what it was.
              const draft = text || committed
              // Over a committed "old", typing "new" drafts "new", and emptying the input shows ""
              // but drafts "old". Each letter leaves and enters the drafted state anew, and its
              // exit empties the draft before this step fills it.
              return { set: { text, draft }, ask: [{ type: 'draftChange', value: draft }] }
            }),
          },
          {
            actions: act((_, { text }: On<'text.typed'>) => ({
              set: { text },
              ...requestWrite(text, { kind: 'typing' }),
            })),
          },
        ],
        'text.cleared': [
          {
            guard: 'confirms',
            target: '.drafted',
            actions: act(() => ({
              set: { draft: '' },
              ask: [{ type: 'draftChange', value: '' }],
              ...requestWrite('', { kind: 'clear' }),
            })),
          },
          { actions: act(() => ({ set: { text: '' }, ...requestWrite('', { kind: 'typing' }) })) },
        ],
        'text.pasted': { actions: act((_, { text }: On<'text.pasted'>) => requestWrite(text, { kind: 'paste' })) },
        'draft.cleared': '.none',
      },
      states: {
        none: {
          on: {
            'enter.pressed': { actions: leaveAndReturn },
            'escape.pressed': { actions: leaveAndReturn },
            'field.blurred': { actions: continueBlur },
            'value.changed': [
              {
                guard: or([stateIn({ focus: 'blurred' }), 'showsValueWhileFocused']),
                actions: act((_, event: On<'value.changed'>) => ({
                  set: { ...receiveValue(event), text: event.value },
                })),
              },
              { actions: act((_, event: On<'value.changed'>) => ({ set: receiveValue(event) })) },
            ],
            'field.unmounted': { actions: endUnmounted },
          },
        },
        drafted: {
          exit: act(() => ({ set: { draft: '' } })),
          on: {
            'enter.pressed': { actions: writeDraft({ kind: 'keyboard', key: 'Enter' }) },
            'escape.pressed': {
              actions: act(({ value }) => ({
                set: { text: value, committed: value },
                raise: [{ type: 'draft.cleared' }],
                ask: [{ type: 'keyboardCommit', key: 'Escape' }, goOn('continue.keyboardRelease')],
              })),
            },
            'field.blurred': [{ guard: 'confirms', actions: writeDraft({ kind: 'blur' }) }, { actions: continueBlur }],
            'value.changed': {
              actions: act(({ committed }, event: On<'value.changed'>) => ({
                set: { ...receiveValue(event), ...(event.confirm && { committed }) },
              })),
            },
            'field.unmounted': [
              { guard: 'confirms', actions: writeDraft({ kind: 'unmount' }) },
              { actions: endUnmounted },
            ],
          },
        },
      },
    },

    write: {
      initial: 'idle',
      on: {
        'write.requested': {
          target: '.awaiting',
          actions: act((_, { value, reason }: On<'write.requested'>) => ({
            set: { wrote: true, pending: reason },
            ask: [{ type: 'write', value }],
          })),
        },
      },
      states: {
        idle: {},
        awaiting: {
          on: {
            'write.answered': {
              target: 'idle',
              actions: act((edit, { stored }: On<'write.answered'>) => continueWrite(edit, stored)),
            },
            'write.threw': { target: 'idle', actions: act(dropWrite) },
          },
        },
      },
    },
  },
})
