/*
 * Runs the editing of a number field as a state machine whose parallel regions hear the same
 * events and share one NumberEdit context. Steps imported from ./numberEdit take that context and
 * return an Outcome, which act turns into context changes, raised events for the regions and
 * emitted requests for listeners outside. A blur or key press that takes several stages goes on
 * through the continue.* events, which pass it from region to region. The write region waits for
 * the answer to a requested write, while the press region repeats a held stepper by timers.
 */
import { and, fromCallback, not, or, setup, stateIn } from 'xstate'
import {
  answerWrite,
  applyWriteAnswer,
  beginNumberEdit,
  canStep,
  draftTyped,
  dropWrite,
  endChange,
  failLate,
  followShownText,
  goOn,
  isEmptiedOverOutside,
  type NumberEdit,
  type NumberFieldEvent,
  type NumberFieldInput,
  type NumberFieldRequest,
  type Outcome,
  receiveValue,
  reformat,
  requestWrite,
  restoreText,
  revert,
  settleLate,
  showsPlaceholder,
  startWrite,
  stepBy,
  storeText,
  syncProps,
  valueTyped,
  writeTyped,
} from './numberEdit'
import { isStepperOff } from './numberSpec'
import { formatNumber, isNumberText } from './numberText'

/** How long a stepper is held before it repeats, and how long then between its steps, in milliseconds. */
const HOLD_DELAY = 400
/**
 * With the step at the press itself, a stepper held for 520 ms takes four steps: at 0, 400, 460
 * and 520 ms. Each repeat re-enters its state, which starts this delay anew.
 */
const HOLD_INTERVAL = 60

/** Ends a press wherever the pointer is let go. */
const pressRelease = fromCallback(({ sendBack }) => {
  const released = new AbortController()
  for (const type of ['pointerup', 'pointercancel', 'blur'])
    window.addEventListener(
      type,
      () => {
        // Removing all three listeners before sending keeps a press to one release, even if a
        // pointerup is followed by a blur of the window.
        released.abort()
        sendBack({ type: 'stepper.released' })
      },
      { signal: released.signal },
    )
  // Also covers a press that ends without a release, as when field.unmounted leads out of stepped.
  // Aborting a second time does nothing.
  return () => released.abort()
})

const { createMachine, enqueueActions } = setup({
  types: {
    context: {} as NumberEdit,
    events: {} as NumberFieldEvent,
    input: {} as NumberFieldInput,
    emitted: {} as NumberFieldRequest,
  },
  actors: { pressRelease },
  delays: { HOLD_DELAY, HOLD_INTERVAL },
  guards: {
    confirms: ({ context }) => context.confirm,
    // Such a field has no drafted state to tell that someone is typing, so whileTyping takes its
    // focus as the sign instead.
    typesThrough: ({ context }) => !context.confirm && !context.spec.hasStepper,
    canGoOn: ({ context }) => canStep(context, context.pressDirection),
    // Applies the rule that also disables the stepper's button, but to the machine's own text.
    // With a max of 10 and a press upwards, the text "10" stops the repeating, while a text that
    // isn't a number doesn't stop it by itself.
    isHeldStepperOff: ({ context }) =>
      !context.spec.hasStepper ||
      isStepperOff(context.pressDirection, {
        off: context.disabled || showsPlaceholder(context),
        text: context.text,
        spec: context.spec,
      }),
    isEmptiedOverOutside: ({ context }) => isEmptiedOverOutside(context),
  },
})

/** One step of the edit as the machine's action. */
const act = <Event extends NumberFieldEvent>(step: (edit: NumberEdit, event: Event) => Outcome) =>
  enqueueActions(({ context, event, enqueue }) => {
    // The cast isn't checked against the transition, so the event type that a step declares has to
    // match the event name it is listed under.
    const { set, raise = [], ask = [] } = step(context, event as Event)
    if (set) enqueue.assign(set)
    // Raised events are handled before the next event from outside, so the regions agree again
    // before anything else comes in.
    for (const inner of raise) enqueue.raise(inner)
    for (const request of ask) enqueue.emit(request)
  })

type On<Type extends NumberFieldEvent['type']> = Extract<NumberFieldEvent, { readonly type: Type }>

/**
 * The timer's event carries no direction, so the step relies on the one that the press stored in
 * the context.
 */
const holdStep = act((edit) => stepBy(edit, edit.pressDirection, 1))
/**
 * Sent in this order when Enter finds nothing to commit, and as the last stage of
 * continue.keyboardLeave.
 */
const leaveAndReturn: readonly NumberFieldRequest[] = [{ type: 'blurElement' }, { type: 'refocusIfBody' }]
/**
 * The raised event takes the edit region back to untouched along with the draft. Escape uses
 * revert alone, since it gets there later through continue.keyboardLeave. On the way out of
 * drafted, that state's exit has already cleared the draft when this runs, which is why
 * transitions that still write edit.draft name no target.
 */
const dropUnfinished = (edit: NumberEdit): Outcome => ({ set: revert(edit), raise: [{ type: 'edit.untouched' }] })
/**
 * Keeps text.invalidated from rewriting the text under the caret. A focused field that has a
 * stepper and doesn't confirm isn't covered unless it is drafted, so its text is reformatted at
 * once.
 */
const whileTyping = and([stateIn({ focus: 'focused' }), or([stateIn({ draft: 'drafted' }), 'typesThrough'])])

/** Everything that a number field decides: what it shows, what it writes, and when. */
export const numberFieldMachine = createMachine({
  id: 'numberField',
  // The input is read just once, when the machine starts. Later changes have to come in as
  // props.synced and spec.changed.
  context: ({ input }) => beginNumberEdit(input),
  type: 'parallel',
  states: {
    // What holds whatever the other regions do with the same event.
    field: {
      on: {
        'props.synced': { actions: act(syncProps) },
        'spec.changed': { actions: act((_, { spec, confirm }: On<'spec.changed'>) => ({ set: { spec, confirm } })) },
        'text.invalidated': { guard: not(whileTyping), actions: act((edit) => ({ set: reformat(edit) })) },
        'requests.settled': {
          // The press region hears the same event and may stop a held stepper on it, so the two
          // reactions must not depend on each other's changes.
          guard: ({ context }) => context.text !== context.shown,
          actions: act((edit) => ({ set: followShownText(edit) })),
        },
        'step.requested': {
          actions: act((edit, { direction, stops }: On<'step.requested'>) => stepBy(edit, direction, stops)),
        },
        'stepper.activated': {
          actions: act((edit, { direction }: On<'stepper.activated'>) => stepBy(edit, direction, 1, true)),
        },
        'value.picked': {
          actions: act((_, { value }: On<'value.picked'>) => requestWrite(value, { kind: 'pick', value }, false)),
        },
        'write.settled': { actions: act((edit, late: On<'write.settled'>) => ({ set: settleLate(edit, late) })) },
        'write.failed': { actions: act((edit, late: On<'write.failed'>) => ({ set: failLate(edit, late) })) },
        'continue.blurFinish': {
          actions: act((edit) => {
            const { set, ask = [] } = endChange(edit, edit.latest)
            // Comes last, behind whatever endChange asks for. A blur gets here from the focus
            // region by way of continue.blurRelease in the draft region, or without that stage's
            // write if there is nothing to write.
            return { set, ask: [...ask, { type: 'editEnd' }] }
          }),
        },
      },
    },

    focus: {
      initial: 'blurred',
      states: {
        blurred: { on: { 'field.focused': 'focused' } },
        focused: {
          on: {
            'field.blurred': {
              target: 'blurred',
              actions: act((_, { text }: On<'field.blurred'>) => ({
                ask: [{ type: 'callerBlur' }, goOn({ type: 'continue.blurRelease', text })],
              })),
            },
          },
        },
      },
    },

    draft: {
      initial: 'none',
      on: {
        'text.typed': [
          {
            // Typing that leaves the drafted value as it is, such as "12." after "12" where both
            // are read as 12, stores the text and neither drafts nor writes again.
            guard: ({ context, event }) => {
              const typed = valueTyped(context, event.text)
              // Without the check for undefined, a text that gives no value would equal a missing
              // draft and never reach the cases below.
              return typed !== undefined && typed === context.draft
            },
            actions: act((edit, { text }: On<'text.typed'>) => ({ set: storeText(edit, text) })),
          },
          { guard: 'confirms', target: '.drafted', actions: act(draftTyped) },
          { actions: act(writeTyped) },
        ],
        'continue.blurRelease': [
          {
            // Has to come before the drafted case, which would otherwise ask for a write although
            // the field was left with something like "-" or nothing in it. It tests the text sent
            // along with the blur, not the one in the context.
            guard: ({ context, event }) => context.confirm && !isNumberText(event.text),
            target: '.none',
            actions: act((edit) => ({ ...dropUnfinished(edit), ask: [goOn({ type: 'continue.blurFinish' })] })),
          },
          {
            guard: and(['confirms', stateIn({ draft: 'drafted' })]),
            actions: act((edit) => requestWrite(edit.draft, { kind: 'blur' })),
          },
          { guard: 'confirms', actions: act(() => ({ ask: [goOn({ type: 'continue.blurFinish' })] })) },
          {
            actions: act((edit, { text }: On<'continue.blurRelease'>) => ({
              set: restoreText(edit, text),
              ask: [goOn({ type: 'continue.blurFinish' })],
            })),
          },
        ],
        'draft.discarded': { target: '.none', actions: act(dropUnfinished) },
        'draft.cleared': '.none',
        'value.changed': {
          actions: act((edit, { value }: On<'value.changed'>) => ({ set: receiveValue(edit, value, false) })),
        },
        'field.unmounted': { actions: act((edit) => endChange(edit, edit.latest)) },
      },
      states: {
        none: {
          on: {
            'enter.pressed': [
              {
                guard: stateIn({ edit: 'touched' }),
                actions: act((edit) => ({
                  set: { text: formatNumber(edit.committed, edit.spec) },
                  ask: [
                    ...(edit.committed === undefined ? [] : [{ type: 'commit', value: edit.committed } as const]),
                    { type: 'keyboardCommit', key: 'Enter' },
                    goOn({ type: 'continue.keyboardLeave' }),
                  ],
                })),
              },
              { actions: act(() => ({ ask: leaveAndReturn })) },
            ],
          },
        },
        drafted: {
          exit: act(() => ({ set: { draft: undefined } })),
          on: {
            'enter.pressed': [
              {
                guard: 'isEmptiedOverOutside',
                target: 'none',
                actions: act((edit) => ({
                  ...dropUnfinished(edit),
                  ask: [{ type: 'keyboardCommit', key: 'Enter' }, goOn({ type: 'continue.keyboardLeave' })],
                })),
              },
              { actions: act((edit) => requestWrite(edit.draft, { kind: 'keyboard', key: 'Enter' })) },
            ],
            'escape.pressed': {
              target: 'none',
              actions: act((edit) => ({
                set: revert(edit),
                ask: [{ type: 'keyboardCommit', key: 'Escape' }, goOn({ type: 'continue.keyboardRelease' })],
              })),
            },
            'value.changed': {
              actions: act((edit, { value }: On<'value.changed'>) => ({ set: receiveValue(edit, value, true) })),
            },
            'field.unmounted': [
              {
                guard: and(['confirms', not('isEmptiedOverOutside')]),
                actions: act((edit) => requestWrite(edit.draft, { kind: 'unmount' })),
              },
              { actions: act((edit) => endChange(edit, edit.latest)) },
            ],
          },
        },
      },
    },

    edit: {
      initial: 'untouched',
      on: {
        'edit.touched': '.touched',
        'edit.untouched': '.untouched',
        'continue.keyboardRelease': {
          actions: act((edit) => {
            // Second stage of Escape: the draft region has already reverted the edit, and the
            // change is closed here before the field is left.
            const { set, ask = [] } = endChange(edit, edit.latest)
            // Leaving goes behind the requests of endChange, as continue.keyboardLeave marks the
            // edit untouched and asks for the blur.
            return { set, ask: [...ask, goOn({ type: 'continue.keyboardLeave' })] }
          }),
        },
        'continue.keyboardLeave': { target: '.untouched', actions: act(() => ({ ask: leaveAndReturn })) },
      },
      states: {
        untouched: {},
        touched: {
          on: { 'field.focused': { guard: and(['confirms', stateIn({ focus: 'blurred' })]), target: 'untouched' } },
        },
      },
    },

    write: {
      initial: 'idle',
      on: {
        'write.requested': { target: '.awaiting', actions: act(startWrite) },
        'write.skipped': {
          actions: act((edit, { reason }: On<'write.skipped'>) => applyWriteAnswer(edit, undefined, reason)),
        },
      },
      states: {
        idle: {},
        awaiting: {
          on: {
            'write.answered': {
              target: 'idle',
              actions: act((edit, { stored }: On<'write.answered'>) => answerWrite(edit, stored)),
            },
            'write.deferred': { target: 'idle', actions: act((edit) => answerWrite(edit, undefined)) },
            'write.threw': { target: 'idle', actions: act(dropWrite) },
          },
        },
      },
    },

    press: {
      initial: 'up',
      states: {
        up: {
          on: {
            'stepper.pressed': [
              {
                // A press that can't step still goes to unstepped, where it waits for its release
                // and then asks for stepShown, without repeating or ending a change.
                guard: ({ context, event }) => canStep(context, event.direction),
                target: 'stepped',
                actions: act((edit, { direction }: On<'stepper.pressed'>) => {
                  // Splits off the context changes so that the direction can be added to them,
                  // while the raised events and requests pass through untouched.
                  const { set, ...led } = stepBy(edit, direction, 1)
                  // The direction must be kept for the whole press, because canGoOn,
                  // isHeldStepperOff and holdStep all read it after this event is gone.
                  return { set: { ...set, pressDirection: direction }, ...led }
                }),
              },
              { target: 'unstepped' },
            ],
          },
        },
        unstepped: {
          invoke: { src: 'pressRelease' },
          on: { 'stepper.released': { target: 'up', actions: act(() => ({ ask: [{ type: 'stepShown' }] })) } },
        },
        stepped: {
          invoke: { src: 'pressRelease' },
          initial: 'waiting',
          on: {
            'stepper.released': {
              target: 'up',
              actions: act((edit) => {
                // The change is ended once, at the release, and not after each repeated step. It
                // ends with edit.cursor, where a blur or Escape passes edit.latest. If the field
                // unmounts during the press, this is skipped and the draft region deals with the
                // change.
                const { set, ask = [] } = endChange(edit, edit.cursor)
                return { set, ask: [...ask, { type: 'stepShown' }] }
              }),
            },
            'field.unmounted': 'up',
            'press.refused': '.stopped',
            'requests.settled': { guard: 'isHeldStepperOff', target: '.stopped' },
          },
          states: {
            waiting: {
              after: {
                HOLD_DELAY: [{ guard: 'canGoOn', target: 'repeating', actions: holdStep }, { target: 'stopped' }],
              },
            },
            repeating: {
              after: {
                HOLD_INTERVAL: [
                  { guard: 'canGoOn', target: 'repeating', reenter: true, actions: holdStep },
                  { target: 'stopped' },
                ],
              },
            },
            stopped: {},
          },
        },
      },
    },
  },
})
