/*
 * Connects a number field's machine with the props of its input and its stepper buttons. The given
 * spec is resolved first and handed to the machine, whose text then decides what the input shows
 * and which stepper is off. Handlers don't change a value themselves: they send events, and the
 * new text comes back with a later render. The caller's own handlers are worked in, and their
 * order matters for keys and pasting.
 */
import { useStableCallback } from 'basics/react'
import { type InputHTMLAttributes, type PointerEvent, useCallback, useMemo } from 'react'
import {
  isStepperOff,
  type NumberSpec,
  type ResolvedNumberSpec,
  resolveNumberSpec,
  type StepDirection,
} from './numberSpec'
import { numberOf } from './numberText'
import { type NumberFieldOwner, useNumberFieldMachine } from './useNumberFieldMachine'
import { guardNumberInput, pasteNumber, useNumberTyping } from './useNumberTyping'

export interface NumberFieldControllerProps extends NumberFieldOwner {
  readonly spec?: NumberSpec
  readonly hasStepper?: boolean
}

type InputHandlers = Pick<InputHTMLAttributes<HTMLInputElement>, 'onFocus' | 'onBlur' | 'onKeyDown' | 'onPaste'>

export interface NumberFieldController {
  readonly text: string
  readonly valueNow: number | undefined
  readonly spec: ResolvedNumberSpec
  readonly showsPlaceholder: boolean
  readonly isDrafted: boolean
  /** The input's handlers, which call the given ones in their turn. */
  readonly getInputProps: (own: InputHandlers) => InputHTMLAttributes<HTMLInputElement>
  readonly listenerRef: (input: HTMLInputElement) => () => void
  readonly getStepperProps: (direction: StepDirection) => {
    readonly isDisabled: boolean
    readonly onPointerDown: (event: PointerEvent) => void
    readonly onClick: (event: { readonly detail: number }) => void
  }
  /** Stores a number that was chosen rather than typed, also beyond the field's limits. */
  readonly pick: (value: number) => void
  readonly discardDraft: () => void
}

const noSpec: NumberSpec = {}
const arrowDirections: Readonly<Record<string, StepDirection>> = { ArrowUp: 1, ArrowDown: -1 }

/** Ties the machine of a number field to its input and its stepper. */
export function useNumberFieldController(props: NumberFieldControllerProps): NumberFieldController {
  const { spec: given = noSpec, hasStepper = false, isDisabled = false } = props
  const { min, max, step, precision, stepFromZero } = given
  // Depends on the single limits rather than on the object, so a caller may write the spec inline
  // without getting a newly resolved one at each render.
  const spec = useMemo(
    () => resolveNumberSpec({ min, max, step, precision, stepFromZero }, hasStepper),
    [min, max, step, precision, stepFromZero, hasStepper],
  )
  const { send, text, ...field } = useNumberFieldMachine(props, spec)
  const typing = useNumberTyping(text, isDisabled, (typed) => send({ type: 'text.typed', text: typed }))

  const getInputProps: NumberFieldController['getInputProps'] = (own) => ({
    ...typing,
    onFocus: (event) => {
      send({ type: 'field.focused' })
      own.onFocus?.(event)
    },
    // The caller's handler is passed on instead of called, as the machine has a callerBlur request
    // that precedes the rest of its blur.
    onBlur: (event) => field.blur(event, own.onBlur),
    onKeyDown: (event) => {
      // Runs first so that the caller can keep an arrow key from stepping by preventing its
      // default.
      own.onKeyDown?.(event)
      const direction = arrowDirections[event.key]
      if (isDisabled || !direction || event.defaultPrevented) return
      event.preventDefault()
      // Ten stops count the next one as the first: with a min of 0 and a step of 1, Shift and
      // ArrowUp lead from 1.3 to 11.
      send({ type: 'step.requested', direction, stops: event.shiftKey ? 10 : 1 })
    },
    onPaste: (event) => {
      own.onPaste?.(event)
      if (!event.defaultPrevented) pasteNumber(event)
    },
  })

  const getStepperProps: NumberFieldController['getStepperProps'] = (direction) => {
    // Each direction is judged for itself: at a max of 10, the text "10" turns off the upward
    // button only.
    const isOff = isStepperOff(direction, { off: isDisabled || field.showsPlaceholder, text, spec })
    return {
      isDisabled: isOff,
      onPointerDown: (event) => {
        if (event.button !== 0) return
        event.preventDefault()
        // A disabled button hears of presses all the same.
        if (!isOff) send({ type: 'stepper.pressed', direction })
      },
      // Without a detail the click comes from the keyboard or a screen reader, not from a press.
      onClick: ({ detail }) => {
        // A pointer's click is ignored because its press has already stepped, and would otherwise
        // count twice.
        if (detail !== 0 || isOff) return
        send({ type: 'stepper.activated', direction })
        // The machine asks for stepShown at the end of a press, which an activation doesn't have.
        field.tellStep()
      },
    }
  }

  return {
    text,
    valueNow: numberOf(text),
    spec,
    showsPlaceholder: field.showsPlaceholder,
    isDrafted: field.isDrafted,
    getInputProps,
    listenerRef: guardNumberInput,
    getStepperProps,
    pick: useStableCallback((picked: number) => send({ type: 'value.picked', value: picked })),
    discardDraft: useCallback(() => send({ type: 'draft.discarded' }), [send]),
  }
}
