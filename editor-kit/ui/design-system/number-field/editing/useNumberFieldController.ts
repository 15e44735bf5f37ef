import {
  type ChangeEvent,
  type ClipboardEvent,
  type FocusEvent,
  type InputHTMLAttributes,
  type KeyboardEvent,
  type PointerEvent,
  type RefObject,
  useCallback,
  useLayoutEffect,
  useMemo,
  useRef,
} from 'react'
import {
  type CommitMode,
  executeFieldRequests,
  type FieldOwner,
  guardHistoryInput,
  type OwnerAnswer,
  useFieldCommitShortcuts,
  useFieldMachine,
  useMachineSelector,
  writeToSlowOwner,
} from '../../field'
import { useKeyboardCommitHandler } from '../../keyboard'
import { useStableCallback } from '../../react/useStableCallback'
import { type NumberFieldRequest, showsPlaceholder } from './numberEdit'
import { numberFieldMachine } from './numberFieldMachine'
import {
  isStepperOff,
  type NumberSpec,
  type ResolvedNumberSpec,
  resolveNumberSpec,
  type StepDirection,
} from './numberSpec'
import { isPartialNumberText, normalizeNumberInput, numberOf, textAfterInsert } from './numberText'

/** Number fields may take their time: the stored number can come as a promise. */
interface NumberFieldOwner extends FieldOwner<number, number | Promise<OwnerAnswer<number>>> {}

export interface NumberFieldControllerProps extends NumberFieldOwner {
  readonly value?: number | null
  readonly spec?: NumberSpec
  readonly commitMode?: CommitMode
  readonly hasStepper?: boolean
  readonly inputRef: RefObject<HTMLInputElement | null>
  readonly isDisabled?: boolean
  readonly placeholder?: string
  readonly onStepped?: (text: string) => void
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
const isNumber = (answer: unknown): answer is number => Number.isFinite(answer)

/** Ties the machine of a number field to its input and its owner. */
export function useNumberFieldController(props: NumberFieldControllerProps): NumberFieldController {
  const { spec: given = noSpec, commitMode = 'confirm', hasStepper = false, inputRef, isDisabled = false } = props
  const { min, max, step, precision, stepFromZero } = given
  const spec = useMemo(
    () => resolveNumberSpec({ min, max, step, precision, stepFromZero }, hasStepper),
    [min, max, step, precision, stepFromZero, hasStepper],
  )
  const value = props.value ?? undefined
  const confirm = commitMode === 'confirm'
  const hasPlaceholder = props.placeholder !== undefined
  const state = { spec, confirm, value, disabled: isDisabled, hasPlaceholder }
  const onKeyboardCommit = useKeyboardCommitHandler(props.onKeyboardCommit)
  const lastBlur = useRef<{ readonly event: FocusEvent<HTMLInputElement>; readonly onBlur: InputHandlers['onBlur'] }>(
    undefined,
  )

  const { actorRef, send } = useFieldMachine(numberFieldMachine, {
    input: state,
    settled: { type: 'requests.settled' },
    onUnmount: (sendLast) => sendLast({ type: 'field.unmounted' }),
    perform: (request: NumberFieldRequest) => {
      if (request.type === 'stepShown') props.onStepped?.(actorRef.getSnapshot().context.text)
      else if (request.type === 'write')
        writeToSlowOwner(request.value, props.onWrite, isNumber, send, () => actorRef.getSnapshot().context.edits)
      else
        executeFieldRequests(request, {
          owner: { ...props, onKeyboardCommit, onBlur: lastBlur.current?.onBlur },
          element: inputRef.current,
          blurEvent: lastBlur.current?.event,
          send,
        })
    },
  })

  useLayoutEffect(
    () => send({ type: 'props.synced', ...state }),
    [send, value, spec, confirm, isDisabled, hasPlaceholder],
  )
  const text = useMachineSelector(actorRef, (snapshot) => snapshot?.context.text ?? '')
  const isDrafted = useMachineSelector(actorRef, (snapshot) => snapshot?.matches({ draft: 'drafted' }) ?? false)
  const isBlank = showsPlaceholder({ hasPlaceholder, value, text })

  useFieldCommitShortcuts({
    enabled: confirm,
    elementRef: inputRef,
    isDrafted: () => actorRef.getSnapshot().matches({ draft: 'drafted' }),
    send,
    what: 'value',
  })

  const textBeforeComposition = useRef<string>(undefined)
  const accept = (typed: string) => {
    const normalized = normalizeNumberInput(typed)
    const accepted = isPartialNumberText(normalized) ? normalized : textBeforeComposition.current
    textBeforeComposition.current = undefined
    if (accepted !== undefined) send({ type: 'text.typed', text: accepted })
  }

  const getInputProps = (own: InputHandlers): InputHTMLAttributes<HTMLInputElement> => ({
    onFocus: (event) => {
      send({ type: 'field.focused' })
      own.onFocus?.(event)
    },
    onBlur: (event) => {
      lastBlur.current = { event, onBlur: own.onBlur }
      send({ type: 'field.blurred', text: event.currentTarget.value })
    },
    onCompositionStart: () => {
      textBeforeComposition.current = text
    },
    onCompositionEnd: (event) => accept(event.currentTarget.value),
    onChange: ({ currentTarget }: ChangeEvent<HTMLInputElement>) => {
      if (isDisabled) return
      if (textBeforeComposition.current === undefined) accept(currentTarget.value)
      else send({ type: 'text.typed', text: currentTarget.value })
    },
    onKeyDown: (event: KeyboardEvent<HTMLInputElement>) => {
      own.onKeyDown?.(event)
      const direction = arrowDirections[event.key]
      if (isDisabled || !direction || event.defaultPrevented) return
      event.preventDefault()
      send({ type: 'step.requested', direction, stops: event.shiftKey ? 10 : 1 })
    },
    onPaste: (event: ClipboardEvent<HTMLInputElement>) => {
      own.onPaste?.(event)
      if (event.defaultPrevented) return
      const pasted = event.clipboardData.getData('text/plain')
      const clean = normalizeNumberInput(pasted).trim()
      const fits = isPartialNumberText(textAfterInsert(event.currentTarget, clean))
      if (fits && clean === pasted) return
      event.preventDefault()
      // As a person's own input, so that it can be taken back like one.
      if (fits) document.execCommand('insertText', false, clean)
    },
  })

  const getStepperProps: NumberFieldController['getStepperProps'] = (direction) => {
    const isOff = isStepperOff(direction, { off: isDisabled || isBlank, text, spec })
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
        if (detail !== 0 || isOff) return
        send({ type: 'stepper.activated', direction })
        props.onStepped?.(actorRef.getSnapshot().context.text)
      },
    }
  }

  return {
    text,
    valueNow: numberOf(text),
    spec,
    showsPlaceholder: isBlank,
    isDrafted,
    getInputProps,
    listenerRef,
    getStepperProps,
    pick: useStableCallback((picked: number) => send({ type: 'value.picked', value: picked })),
    discardDraft: useCallback(() => send({ type: 'draft.discarded' }), [send]),
  }
}

/** Keeps out of the input what can't become a number, before it is ever seen there. */
function listenerRef(input: HTMLInputElement): () => void {
  const refuse = (event: InputEvent) => {
    const inserts = event.inputType === 'insertText' || event.inputType === 'insertReplacementText'
    if (!inserts || event.isComposing) return
    const text = event.data ?? event.dataTransfer?.getData('text/plain') ?? ''
    if (!isPartialNumberText(normalizeNumberInput(textAfterInsert(input, text)))) event.preventDefault()
  }
  input.addEventListener('beforeinput', refuse as EventListener)
  const removeGuard = guardHistoryInput(input)
  return () => {
    input.removeEventListener('beforeinput', refuse as EventListener)
    removeGuard()
  }
}
